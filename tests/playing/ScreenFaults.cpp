/*
 * Walks the active objects under the given roots and notes what a player would find broken: texts,
 * pictures, touch areas and layers. On the way down a View carries what the ancestors leave
 * visible and the picture on which texts lie. Texts that can be seen are also collected in
 * _writings, and when the walk is over these are compared with each other. That comparison has to
 * come last, since it needs the complete list.
 */
#include "tests/playing/ScreenFaults.h"

#include "client/app/language/LanguageUtility.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/app/Screen.h"
#include "engine/core/Text.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/Selectable.h"
#include "tests/playing/Sight.h"

#include <regex>

using namespace Sight;

namespace {

constexpr int SmallestFont = 12;
constexpr float Tolerance = 10; // pixels; lists show a little of what goes beyond them

// Either the text has the form of a key, such as title_msg_login_retry (a lower-case start and at
// least one underscore), or the language table gives another text for it. The second test finds
// keys without an underscore.
bool IsBareKey(const std::string& text) {
    static const std::regex key("[a-z][a-z0-9]*(_[A-Za-z0-9]+)+");
    return std::regex_match(text, key) || (!text.empty() && LanguageUtility::GetDescription(text) != text);
}

bool HasHole(const std::string& text) {
    // Matches {0} and {0:n0}, which a format should have filled, but not {name} or {}.
    static const std::regex hole("\\{[0-9]+(:[^}]*)?\\}");
    return std::regex_search(text, hole);
}

Rect InkOf(const TextLabel& label) { // as the label sees it
    const Rect box = label.GetObject().GetRect().GetRectangle();
    // The bounds start inside out, so the first glyph sets both. With no glyph at all high stays
    // below low, which gives the empty rectangle further down.
    Vector2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
    for (const TextLayout::Glyph& glyph : label.Layout().glyphs) {
        low = {std::min(low.x, glyph.rect.x), std::min(low.y, glyph.rect.y)};
        high = {std::max(high.x, glyph.rect.XMax()), std::max(high.y, glyph.rect.YMax())};
    }
    if (high.x < low.x) return {};
    // Glyphs count y from the top edge of the box: with the top at 50, a glyph at -20 lies at 30.
    return {box.x + low.x, box.YMax() + low.y, high.x - low.x, high.y - low.y};
}

// Between two letters without a hyphen, since the word has no room.
bool BreaksWord(const TextLabel& label) {
    const std::u16string text = Text::ToUtf16(label.Text());
    // The limit of 128 keeps isalpha within its range. It also means that scripts outside ASCII,
    // some of which may break between any two characters, are never reported.
    const auto isLetter = [&](int place) { return text[place] < 128 && std::isalpha(text[place]); };
    return std::ranges::any_of(label.Layout().lines, [&](const TextLayout::Line& line) {
        // In "dancefloor" a line that starts at 5 stands between "e" and "f" and is a fault. After
        // a space or a hyphen the character before it is no letter, and the break is fine.
        return line.start > 0 && line.start < std::ssize(text) && isLetter(line.start - 1) && isLetter(line.start);
    });
}

// The canvas of what stands on a stage, or none for the screen.
const Canvas* SignOn(const SceneObject& root, const SceneObject& object) {
    // A root with a rectangle belongs to the screen itself. For others the outermost canvas
    // decides, so that texts of nested canvases on one sign share the same pointer and can be
    // compared.
    const Ref<Canvas> canvas = root.HasRect() ? nullptr : Canvas::Of(object);
    return canvas && canvas->Outermost().GetMode() == Canvas::Mode::World ? &canvas->Outermost() : nullptr;
}

// In hundredths of its units, for a sign leans as the camera does.
Rect ToSign(const Canvas& sign, const RectTransform& rect, Rect area) {
    // Two opposite corners are enough as long as the text isn't turned against its sign.
    const Vector2 low = sign.GetTransform().ToLocal(rect.ToWorld({area.x, area.y})).XY() * 100;
    const Vector2 high = sign.GetTransform().ToLocal(rect.ToWorld({area.XMax(), area.YMax()})).XY() * 100;
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// Without the check, two negative sides would multiply to a positive area.
float Area(Rect rect) { return IsEmpty(rect) ? 0 : rect.width * rect.height; }

bool LiesIn(Rect inner, Rect outer) {
    // The tolerance holds on each side: an outer range of 0 to 100 admits an inner one of -10 to
    // 110.
    return inner.x >= outer.x - Tolerance && inner.XMax() <= outer.XMax() + Tolerance &&
           inner.y >= outer.y - Tolerance && inner.YMax() <= outer.YMax() + Tolerance;
}

// Beside the text's own place, but below what is too long for it.
const SceneObject* PictureBelow(const TextLabel& label, Rect ink) {
    const SceneObject& object = label.GetObject();
    const Rect place = ToScreen(object.GetRect(), object.GetRect().GetRectangle());
    // Ink that keeps to its own place can't have strayed onto a neighbour, so the siblings needn't
    // be looked at.
    if (!object.Parent() || LiesIn(ink, place)) return nullptr;
    for (const SceneObject* other : object.Parent()->Children()) {
        const Ref<Image> image = other->IsActive() ? other->GetComponent<Image>() : nullptr;
        if (!image || !image->IsEnabled() || image->GetColor().a < Faint) continue;
        const Rect picture = ToScreen(other->GetRect(), other->GetRect().GetRectangle());
        constexpr float Much = 0.1f;
        // For a picture of 100 by 100, the ink has to cover more than 1000 square pixels and the
        // text's own place less than 1000. The second condition spares texts that were laid over a
        // picture from the start, such as the caption of a button.
        if (Area(Overlap(ink, picture)) > Much * Area(picture) && Area(Overlap(place, picture)) < Much * Area(picture))
            return other;
    }
    return nullptr;
}

} // namespace

ScreenFaults::ScreenFaults(const std::vector<Ref<SceneObject>>& roots) {
    for (const Ref<SceneObject>& root : roots)
        Check(*root, {.root = root.Get(), .area = {0, 0, Screen::Size().x, Screen::Size().y}});
    CheckOverlaps();
}

// The view is a copy, so what a mask or group takes away here holds for this object and those
// below it, but not for its siblings.
void ScreenFaults::Check(const SceneObject& object, View view) {
    if (!object.IsActive()) return;
    // Comes before the test for a rectangle, since things with a renderer may have none.
    CheckCamera(object);
    if (object.HasRect()) {
        const Rect whole = ToScreen(object.GetRect(), object.GetRect().GetRectangle());
        // Groups multiply: 0.5 within 0.5 leaves 0.25.
        if (Ref<CanvasGroup> group = object.GetComponent<CanvasGroup>()) view.alpha *= group->Alpha();
        if (Ref<RectMask> mask = object.GetComponent<RectMask>(); mask && mask->IsEnabled())
            view.area = Overlap(view.area, ToScreen(object.GetRect(), mask->Area()));
        // Children can't become more visible than this, so the whole branch ends here.
        if (view.alpha < Faint || IsEmpty(view.area)) return;

        const Ref<Graphic> graphic = object.GetComponent<Graphic>();
        // An object outside the area is skipped itself, but its children are still visited, for
        // they may reach into it.
        if (!IsEmpty(Overlap(whole, view.area))) {
            if (graphic && graphic->IsEnabled() && graphic->GetColor().a >= Faint) {
                CheckPicture(*graphic);
                if (Ref<TextLabel> label = graphic.As<TextLabel>()) CheckText(*label, view);
                if (graphic.As<Image>()) {
                    // Set after the object's own checks, so it counts for the children. A nearer
                    // picture replaces one further up.
                    view.surface = &object;
                    view.surfaceArea = whole;
                }
            }
            // Stands outside the test of the graphic, since a widget may be touched without
            // showing anything itself.
            if (Ref<Selectable> widget = object.GetComponent<Selectable>()) CheckTouch(*widget, whole, view);
        }
    }
    for (const SceneObject* child : object.Children()) Check(*child, view);
}

void ScreenFaults::Add(const SceneObject& object, const std::string& fault) {
    _found.push_back(PathOf(object) + " " + fault);
}

void ScreenFaults::CheckText(const TextLabel& label, const View& view) {
    const SceneObject& object = label.GetObject();
    const std::string& text = label.Text();
    // Has to come before the return for blank texts: a translated text that is blank is a fault,
    // while any other may be empty.
    if (auto* translated = dynamic_cast<const CommonText*>(&label); translated && !translated->Language().empty()) {
        if (Text::IsEmptyOrBlank(text)) Add(object, "has no text for " + translated->Language());
        // Dots at the end are a fault only when the original text differs, so one that was written
        // with them passes.
        if (text.ends_with("...") && text != translated->OriginalText())
            Add(object, "has no room for \"" + translated->OriginalText() + "\"");
    }
    if (Text::IsEmptyOrBlank(text)) return;
    if (IsBareKey(text)) Add(object, "shows the key " + text);
    if (HasHole(text)) Add(object, "shows a hole: " + text);
    // The size comes from the layout, not from the label's settings: 12 passes, 11 doesn't.
    if (label.Layout().fontSize < SmallestFont) Add(object, "is too small to be read: " + text);

    if (BreaksWord(label)) Add(object, "breaks a word: " + text);

    // Cut to what the masks leave, so that a text scrolled out of a list is neither compared nor
    // blamed for leaving its surface.
    const Rect ink = Overlap(ToScreen(object.GetRect(), InkOf(label)), view.area);
    if (IsEmpty(ink)) return;
    const Canvas* sign = SignOn(*view.root, object);
    // On a sign the ink is kept in the sign's own units and uncut, otherwise in pixels. The two
    // can't be compared with each other, which is why CheckOverlaps pairs only texts with the same
    // sign.
    _writings.push_back({view.root, sign, &object, text, sign ? ToSign(*sign, object.GetRect(), InkOf(label)) : ink});
    if (view.surface && !LiesIn(ink, view.surfaceArea))
        Add(object, "goes beyond " + view.surface->Name() + ": " + text);
    if (const SceneObject* picture = PictureBelow(label, ink))
        Add(object, "leaves its place and lies on " + picture->Name() + ": " + text);
}

// Sparks and figures that code has put into a screen, but not on its layer, run and are never seen.
void ScreenFaults::CheckCamera(const SceneObject& object) {
    const Ref<Canvas> canvas = object.GetComponent<Renderer>() ? Canvas::Of(object) : nullptr;
    const bool isScreen = canvas && canvas->Outermost().GetMode() == Canvas::Mode::Camera;
    // The camera is asked for only on canvases in camera mode; in all other cases it stays null
    // and nothing is reported.
    const Ref<Camera> camera = isScreen ? canvas->GetCamera() : nullptr;
    if (camera && !camera->SeesLayer(object.Layer())) Add(object, "isn't seen by the camera of its screen");
}

// A sprite that wasn't found.
void ScreenFaults::CheckPicture(const Graphic& graphic) {
    // Texts aren't expected to have a texture, so only the two kinds of pictures go on from here.
    if (graphic.GetTexture() || !(dynamic_cast<const Image*>(&graphic) || dynamic_cast<const RawImage*>(&graphic)))
        return;
    const Color color = graphic.GetColor();
    // Without a texture a picture is a plain area in its colour. One of (1, 1, 0.5) may be meant
    // as such, so only an almost pure white that is more than half opaque counts.
    if (std::min({color.r, color.g, color.b}) > 0.97f && color.a > 0.5f) Add(graphic.GetObject(), "is a white square");
}

// What catches all touches is as large as the screen, and lies under the notch, too.
void ScreenFaults::CheckTouch(const Selectable& widget, Rect whole, const View& view) {
    if (!widget.IsInteractable() || LiesIn({0, 0, Screen::Size().x, Screen::Size().y}, whole)) return;
    const Rect seen = Overlap(whole, view.area);
    // Measured against the visible part, not the whole, so that a button half hidden by its list
    // isn't blamed for that half. Of 10000 visible square pixels at least 7500 must lie in the
    // safe area.
    if (Area(Overlap(seen, Screen::SafeArea())) < 0.75f * Area(seen))
        Add(widget.GetObject(), "can't be touched: a part of the screen ends there");
}

// A popup may well lie over its scene, and the names over the heads of dancers meet as these move.
void ScreenFaults::CheckOverlaps() {
    // The inner loop starts behind the outer one, so each pair is met once and no text meets
    // itself. The limit is a tenth of the smaller text: one of 20 by 10 pixels may be covered by
    // up to 20 square pixels, however large the other is.
    for (auto one = _writings.begin(); one != _writings.end(); ++one)
        for (auto other = one + 1; other != _writings.end(); ++other)
            if (one->root == other->root && one->sign == other->sign &&
                Area(Overlap(one->ink, other->ink)) > 0.1f * std::min(Area(one->ink), Area(other->ink)))
                Add(*one->object, "lies over " + PathOf(*other->object) + ": " + one->text + " / " + other->text);
}
