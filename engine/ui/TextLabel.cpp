/*
 * Sets a text into a rectangle and turns its glyphs into quads. The setters end in OnFieldsSet,
 * which drops the layout; Layout makes it anew when next asked, and also when the box, the version
 * of the glyph pages or the colour of a text with mark-up has changed. Fill and Textures read the
 * same layout and go through it in the same page order, on which the texture ranges depend.
 */
#include "engine/ui/TextLabel.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(TextLabel, (_text, Key("text")), (_style, Embedded))

void TextLabel::SetText(std::string text) {
    if (_text == text) return;
    _text = std::move(text);
    OnFieldsSet();
}

void TextLabel::SetStyle(const TextStyle& style) {
    if (_style == style) return;
    _style = style;
    OnFieldsSet();
}

void TextLabel::SetFont(Shared<Font> font) {
    TextStyle style = _style;
    style.font = std::move(font);
    SetStyle(style);
}

void TextLabel::SetFontSize(int size) {
    TextStyle style = _style;
    style.fontSize = size;
    SetStyle(style);
}

void TextLabel::OnFieldsSet() {
    _layoutVersion = 0;
    MarkChanged();
}

const TextLayout& TextLabel::Layout() const {
    Vector2 box = GetRect().Size();
    // Only mark-up has colours of its own; everywhere else a text that fades isn't set anew.
    Color color = _style.hasMarkup ? GetColor() : Color();
    if (_layoutVersion != TextSetting::Version() || _layoutBox != box || _style.color != color) {
        _style.color = color;
        _layout = TextSetting::LayOut(TextFor(box), _style, box);
        _layoutBox = box;
        // Read again after LayOut, so that a change of the version during the setting itself
        // doesn't make the new layout look old.
        _layoutVersion = TextSetting::Version();
    }
    return _layout;
}

float TextLabel::PreferredWidth() const { return TextSetting::PreferredWidth(_text, _style); }
float TextLabel::PreferredHeight() const { return TextSetting::PreferredHeight(_text, _style, GetRect().Size().x); }

static int CountPages(const TextLayout& layout) {
    int pages = 0;
    // Pages count from 0, so a highest page of 2 gives 3; without glyphs there are none.
    for (const TextLayout::Glyph& glyph : layout.glyphs) pages = std::max(pages, glyph.page + 1);
    return pages;
}

// Page by page, because each is a texture.
void TextLabel::Fill(Geometry& geometry) const {
    const TextLayout& layout = Layout();
    Rect box = GetRect().GetRectangle();
    for (int page = 0, pages = CountPages(layout); page < pages; ++page)
        for (const TextLayout::Glyph& glyph : layout.glyphs) {
            if (glyph.page != page) continue;
            Color color = _style.hasMarkup ? glyph.color : GetColor();
            // Such a glyph takes only the alpha of the label, so it still fades with it.
            if (glyph.hasOwnColor) color = Color().WithAlpha(color.a);
            geometry.AddQuad({box.x + glyph.rect.x, box.YMax() + glyph.rect.y, glyph.rect.width, glyph.rect.height},
                             glyph.texture, Color32(color));
        }
}

std::vector<Graphic::TextureRange> TextLabel::Textures() const {
    std::vector<TextureRange> ranges;
    const TextLayout& layout = Layout();
    uint32_t index = 0;
    for (int page = 0, pages = CountPages(layout); page < pages; ++page) {
        ranges.push_back({TextSetting::Page(page), index});
        // Six indices for each quad: three glyphs on page 0 and two on page 1 give ranges that
        // start at 0 and 18.
        for (const TextLayout::Glyph& glyph : layout.glyphs) index += glyph.page == page ? 6 : 0;
    }
    return ranges;
}
