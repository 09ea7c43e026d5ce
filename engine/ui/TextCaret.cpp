/*
 * Draws the marks of text editing as plain quads and takes touches for them. Show stores the marks
 * and asks for a redraw only when they differ; Fill then builds the quads from them.
 */
#include "engine/ui/TextCaret.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(TextCaret)

void TextCaret::Show(Marks marks) {
    if (_marks == marks) return;
    _marks = std::move(marks);
    MarkChanged();
}

// Adding scrolled makes up for the label's shift, so the touch area stays where it was.
bool TextCaret::IsHit(Vector2 local) const { return GetRect().GetRectangle().Contains(local + _marks.scrolled); }

void TextCaret::Fill(Geometry& geometry) const {
    Rect box = GetRect().GetRectangle();
    // Moves a mark from the upper left corner into the box: with the top at 20, one at y = -12
    // starts at 8.
    auto add = [&](const Rect& rect, Color color) {
        if (rect.width > 0 && rect.height > 0)
            geometry.AddQuad({box.x + rect.x, box.YMax() + rect.y, rect.width, rect.height}, {0, 0, 1, 1},
                             Color32(color));
    };
    Color color = GetColor();
    for (const Rect& rect : _marks.selection) add(rect, color.WithAlpha(color.a * 0.3f));
    for (const Rect& rect : _marks.underlined) add({rect.x, rect.y, rect.width, Width}, color);
    add({_marks.caret.x, _marks.caret.y, Width, _marks.caret.height}, color);
}
