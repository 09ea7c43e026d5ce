#pragma once

#include "engine/text/TextLayout.h"
#include "engine/ui/Graphic.h"

// Shows a text in its rectangle.
class TextLabel : public Graphic {
    COMPONENT(TextLabel, Graphic)
public:
    virtual const std::string& Text() const { return _text; }
    virtual void SetText(std::string text);
    // Everything but the colour, which is that of the graphic. Templates set each field by its name.
    const TextStyle& Style() const { return _style; }
    void SetStyle(const TextStyle& style);
    void SetFont(Shared<Font> font);
    void SetFontSize(int size);

    // The text as it is set into the rectangle now.
    const TextLayout& Layout() const;
    float PreferredWidth() const override;  // in one line, but for its own line breaks
    float PreferredHeight() const override; // at the present width

    bool StandsOnPixels() const override { return true; }
    void Fill(Geometry& geometry) const override;
    std::vector<TextureRange> Textures() const override;

protected:
    // What stands in a box of that size.
    virtual std::string TextFor(Vector2 box) const { return _text; }

    void OnFieldsSet() override;

private:
    std::string _text;
    mutable TextStyle _style; // its colour is the one that the layout was made with
    mutable TextLayout _layout;
    mutable Vector2 _layoutBox;
    mutable uint32_t _layoutVersion = 0; // of the glyph pages; 0: the layout isn't valid
};
