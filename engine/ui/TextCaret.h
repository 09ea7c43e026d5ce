#pragma once

#include "engine/ui/EventSystem.h"
#include "engine/ui/Graphic.h"

// Shows where a text is edited, as long as it is; it lies over the label. An input field makes it, places it and hears
// from it where a finger goes.
class TextCaret : public Graphic, public IDragHandler {
    COMPONENT(TextCaret, Graphic)
public:
    // Seen from the upper left corner of the label, y up.
    struct Marks {
        Rect caret; // is hidden without a height
        std::vector<Rect> selection;
        std::vector<Rect> underlined; // what the keyboard hasn't decided yet
        Vector2 scrolled;             // how far the label was moved from where touches count
        friend bool operator==(const Marks&, const Marks&) = default;
    };
    static constexpr float Width = 2;

    void Show(Marks marks);
    Action<void(Vector2 screen)> onDrag;

    void OnDrag(PointerEventData& data) override { onDrag(data.position); }
    bool IsHit(Vector2 local) const override;
    void Fill(Geometry& geometry) const override;

private:
    Marks _marks;
};
