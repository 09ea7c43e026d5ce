#include "engine/ui/InputField.h"

#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/OperatingSystem.h"
#include "engine/text/TextPlaces.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TextCaret.h"
#include "engine/ui/TextLabel.h"

DESCRIBE_ENUM(InputField::ContentType, Standard, Integer, Email, Password)
DESCRIBE(InputField, (_text, Key("text")), (_contentType, Key("contentType")), (_isMultiLine, Key("multiLine")),
         (_returnSubmits, Key("returnSubmits")), (_characterLimit, Key("characterLimit")), (_label, Key("label")),
         (_placeholder, Key("placeholder")), (_focusMark, Key("focusMark")), onValueChanged, onSubmit, onEndEdit)

namespace {

Ref<InputField> focused;

constexpr float Far = 1e6f; // beyond the end of any line
constexpr double BlinkTime = 1;

// How far a text has to be moved on an axis so that a part of it is seen in the room that there is. Text that fits
// isn't moved.
float Follow(float moved, float begin, float end, float partBegin, float partEnd, float room) {
    if (end - begin <= room) return 0;
    moved = std::clamp(moved, room - end, -begin);
    return std::clamp(moved, -partBegin, std::max(room - partEnd, -partBegin));
}

} // namespace

bool InputField::IsFocused() const { return focused.Get() == this; }

void InputField::SetText(const std::string& text) {
    _editor.SetText(Allowed({}, text, 0));
    TakeOver();
}

void InputField::SetTextWithoutNotify(const std::string& text) {
    _editor.SetText(Allowed({}, text, 0));
    TakeOver(/*notifies=*/false);
}

char32_t InputField::Validate(std::u16string_view before, char32_t c) const {
    const bool breaksLine = c == '\n' || c == 0x85 || c == 0x2028 || c == 0x2029; // as they come from documents
    if (breaksLine) return _isMultiLine ? '\n' : 0;
    if (c < ' ' || c == 0x7F) return 0;
    if (_contentType == ContentType::Integer) return (c >= '0' && c <= '9') || (c == '-' && before.empty()) ? c : 0;
    if (_contentType == ContentType::Email && Text::ClassOf(c) == Text::CharacterClass::Space) return 0;
    return c;
}

// As much of the text as may follow `before` and has room beside what is `taken`. No character is divided, and words
// stay apart without the line breaks and tabs that stood between them.
std::u16string InputField::Allowed(std::u16string_view before, std::string_view text, size_t taken) const {
    auto isSpace = [](char32_t c) { return Text::ClassOf(c) == Text::CharacterClass::Space; };
    std::u16string all(before);
    bool isApart = false;
    for (char32_t c : Text::ToCodePoints(text)) {
        const char32_t valid = Validate(all, c);
        if (!valid) {
            isApart |= isSpace(c) && _contentType == ContentType::Standard;
            continue;
        }
        if (std::exchange(isApart, false) && !all.empty() && !isSpace(all.back()) && !isSpace(valid)) all += u' ';
        all += Text::ToUtf16(Text::FromCodePoint(valid));
    }
    std::u16string allowed = all.substr(before.size());
    int room = std::max<int>(_characterLimit - taken, 0);
    if (_characterLimit > 0 && static_cast<int>(allowed.size()) > room)
        allowed.resize(Text::LastBoundary(allowed, room));
    return allowed;
}

void InputField::TakeOver(bool notifies) {
    std::string text = Text::FromUtf16(_editor.Text()); // a listener may set another
    bool isNew = text != _text;
    _text = text;
    ShowText();
    if (isNew && notifies) onValueChanged(text);
}

void InputField::Focus() {
    if (IsFocused() || !IsActiveAndEnabled() || !IsInteractable()) return;
    if (focused) focused->EndEdit();
    focused = this;
    _focusFrame = Clock::FrameCount();
    _editor.MoveTo(static_cast<int>(_editor.Text().size()));
    MakeCaret();
    ShowText();
    OnSelect();
}

// What the keyboard was still composing belongs to the text: a player who taps "Send" sees it there.
void InputField::EndEdit(bool isSubmitted) {
    if (!IsFocused()) return;
    focused = nullptr;
    Input::StopTyping();
    if (_caret) DestroyNow(_caret->GetObject());
    MoveLabel({});
    _wasSubmitted = isSubmitted;
    Insert(std::exchange(_undecided, ""));
    SetText(Finish(_text));
    ShowText();
    if (isSubmitted) onSubmit(std::string(_text));
    onEndEdit(std::string(_text));
}

void InputField::OnEnabled() {
    Base::OnEnabled();
    ShowText();
}

void InputField::OnDisabled() {
    EndEdit();
    Base::OnDisabled();
}

void InputField::OnFieldsSet() {
    Base::OnFieldsSet();
    PrepareLabel();
    SetTextWithoutNotify(std::string(_text));
}

void InputField::OnPointerDown(PointerEventData& data) {
    Base::OnPointerDown(data);
    if (!IsFocused() || !_undecided.empty()) return;
    _editor.MoveTo(PlaceAt(data.position), Input::KeyHeld(KeyCode::LeftShift));
    _changeTime = Clock::RealTime();
}

// Not when the finger comes down: it may be about to scroll the list that the field is in.
void InputField::OnPointerClick(PointerEventData& data) {
    if (IsFocused()) return;
    Focus();
    if (IsFocused()) _editor.MoveTo(PlaceAt(data.position));
}

void InputField::SelectTo(Vector2 screen) {
    if (_undecided.empty()) _editor.MoveTo(PlaceAt(screen), /*selects=*/true);
}

// In the frame in which it gets the focus it doesn't take anything yet: what was typed is another field's, and the
// system's keyboard has to see the end of one text before the next one begins.
void InputField::Update() {
    if (!IsFocused() || _focusFrame == Clock::FrameCount()) return;
    if (!IsInteractable()) return EndEdit();
    for (const Input::Event& event : Input::TypedText())
        if (focused) focused->Take(event); // a key may have led on to the next field
    if (IsFocused() && IsTouchedElsewhere()) EndEdit();
    if (IsFocused()) ShowCaret();
}

bool InputField::IsTouchedElsewhere() const {
    for (const Touch& touch : Input::Touches()) {
        if (touch.phase != TouchPhase::Began) continue;
        std::vector<Ref<SceneObject>> hits = EventSystem::HitTest(touch.position);
        if (hits.empty() || !hits.front()->IsChildOf(GetObject())) return true;
    }
    return false;
}

// While the keyboard composes something, keys belong to it.
void InputField::Take(const Input::Event& event) {
    using Kind = Input::Event::Kind;
    if (event.kind == Kind::KeyDown && _undecided.empty()) return Press(event);
    if (event.kind != Kind::Text && event.kind != Kind::Editing) return;
    _undecided = event.kind == Kind::Editing ? event.text : "";
    if (event.kind == Kind::Text) Insert(event.text);
    ShowText();
}

void InputField::Insert(std::string_view text) {
    std::u16string before = _editor.Text().substr(0, _editor.SelectionStart());
    std::u16string allowed = Allowed(before, text, _editor.Text().size() - _editor.Selection().size());
    if (allowed.empty()) return;
    _editor.Insert(allowed);
    TakeOver();
}

void InputField::Press(const Input::Event& event) {
    const bool selects = event.withShift;
    _changeTime = Clock::RealTime();
    if (event.withControl) return PressWithControl(event.key);
    switch (event.key) {
    case KeyCode::Tab: return LeadOn(event.withShift ? -1 : 1);
    case KeyCode::Return: return _isMultiLine && !_returnSubmits ? Insert("\n") : EndEdit(/*isSubmitted=*/true);
    case KeyCode::Escape: return EndEdit();
    case KeyCode::Backspace: _editor.EraseBefore(); return TakeOver();
    case KeyCode::Delete: _editor.EraseAfter(); return TakeOver();
    case KeyCode::Left: return _editor.Step(-1, selects);
    case KeyCode::Right: return _editor.Step(1, selects);
    case KeyCode::Home: return _editor.MoveTo(PlaceBeside(0, -Far), selects);
    case KeyCode::End: return _editor.MoveTo(PlaceBeside(0, Far), selects);
    case KeyCode::Up: return _editor.MoveTo(PlaceBeside(-1, 0), selects);
    case KeyCode::Down: return _editor.MoveTo(PlaceBeside(1, 0), selects);
    default: return;
    }
}

bool InputField::IsInReach() const {
    const RectTransform& rect = GetRect();
    const Vector2 middle = Canvas::WorldToScreen(rect, rect.ToWorld(rect.GetRectangle().Center()));
    const std::vector<Ref<SceneObject>> hits = EventSystem::HitTest(middle);
    return IsInteractable() && !hits.empty() && hits.front()->IsChildOf(GetObject());
}

// To the next field of the screen that a finger could reach, or back to the one before.
void InputField::LeadOn(int way) {
    std::vector<Ref<InputField>> fields =
        Canvas::Of(GetObject())->Outermost().GetObject().GetComponentsInChildren<InputField>();
    std::erase_if(fields, [this](const Ref<InputField>& field) { return field.Get() != this && !field->IsInReach(); });
    const int count = static_cast<int>(fields.size());
    const auto own = std::ranges::find(fields, this, [](const Ref<InputField>& field) { return field.Get(); });
    fields[(own - fields.begin() + way + count) % count]->Focus();
}

void InputField::PressWithControl(KeyCode key) {
    if (key == KeyCode::A) _editor.SelectAll();
    if (key == KeyCode::V) Insert(Device::System().Clipboard());
    bool isCopied = (key == KeyCode::C || key == KeyCode::X) && _contentType != ContentType::Password &&
                    !_editor.Selection().empty();
    if (!isCopied) return;
    Device::System().SetClipboard(Text::FromUtf16(_editor.Selection()));
    if (key == KeyCode::X) {
        _editor.EraseBefore();
        TakeOver();
    }
}

// The place so many lines further down, and so far to the right of the caret.
int InputField::PlaceBeside(int lines, float way) const {
    if (!_label) return _editor.Caret();
    const TextLayout& layout = _label->Layout();
    int line = TextPlaces::LineOf(layout, _editor.Caret()) + lines;
    if (line < 0) return 0;
    if (line >= static_cast<int>(layout.lines.size())) return static_cast<int>(_editor.Text().size());
    return TextPlaces::NearestInLine(layout, _editor.Text(), line, TextPlaces::Caret(layout, _editor.Caret()).x + way);
}

int InputField::PlaceAt(Vector2 screen) const {
    std::optional<Vector2> point = _label ? Canvas::ScreenToLocal(_label->GetRect(), screen) : std::nullopt;
    if (!point) return _editor.Caret();
    Rect box = _label->GetRect().GetRectangle();
    return TextPlaces::Nearest(_label->Layout(), _editor.Text(), *point - Vector2{box.x, box.YMax()});
}

// What players type is shown as it is, and lines follow from the kind of field.
void InputField::PrepareLabel() {
    if (!_label) return;
    TextStyle style = _label->Style();
    style.wraps = _isMultiLine;
    style.hasMarkup = style.cutsLines = false;
    _label->SetStyle(style);
}

void InputField::ShowText() {
    std::u16string text = _editor.Text();
    if (_contentType == ContentType::Password) std::ranges::fill(text, u'•');
    if (!_undecided.empty())
        text.replace(_editor.SelectionStart(), _editor.Selection().size(), Text::ToUtf16(_undecided));
    if (_label) _label->SetText(Text::FromUtf16(text));
    if (_placeholder) _placeholder->SetEnabled(text.empty());
    if (_focusMark) _focusMark->SetEnabled(IsFocused());
    _changeTime = Clock::RealTime();
}

void InputField::MakeCaret() {
    if (!_label) return;
    SceneObject& object = SceneObject::CreateRect("Caret", &_label->GetObject());
    object.GetRect().SetAnchorMin({0, 0});
    object.GetRect().SetAnchorMax({1, 1});
    object.GetRect().SetSizeDelta({0, 0});
    _caret = object.AddComponent<TextCaret>();
    _caret->onDrag = {this, &InputField::SelectTo};
}

void InputField::ShowCaret() {
    if (!_caret || !_label) return;
    const TextLayout& layout = _label->Layout();
    int from = _editor.SelectionStart(), composed = from + Text::Length(_undecided);
    TextCaret::Marks marks{.caret = TextPlaces::Caret(layout, _undecided.empty() ? _editor.Caret() : composed)};
    if (_isMultiLine) // spaces at the end of a line hang over the edge, but it doesn't
        marks.caret.x = std::min(marks.caret.x, _label->GetRect().Size().x - TextCaret::Width);
    KeepInSight(marks.caret);
    Input::StartTyping(OnScreen(marks.caret));

    if (_undecided.empty())
        marks.selection = TextPlaces::Between(layout, from, _editor.SelectionEnd());
    else
        marks.underlined = TextPlaces::Between(layout, from, composed);
    if (std::fmod(Clock::RealTime() - _changeTime, BlinkTime) >= BlinkTime / 2) marks.caret = {};
    marks.scrolled = _scrolled;
    _caret->SetColor(_label->GetColor());
    _caret->Show(std::move(marks));
}

void InputField::KeepInSight(const Rect& caret) {
    const TextLayout& layout = _label->Layout();
    if (layout.lines.empty()) return;
    Vector2 room = _label->GetRect().Size(), moved = _scrolled;
    float top = -layout.lines.front().top, left = layout.characters.empty() ? 0 : layout.characters.front().position.x;
    if (!_isMultiLine)
        moved.x =
            Follow(_scrolled.x, left, layout.end.x + TextCaret::Width, caret.x, caret.x + TextCaret::Width, room.x);
    moved.y = -Follow(-_scrolled.y, top, top + layout.size.y, -caret.YMax(), -caret.y, room.y);
    MoveLabel(moved);
}

void InputField::MoveLabel(Vector2 scrolled) {
    if (!_label || scrolled == _scrolled) return;
    RectTransform& rect = _label->GetRect();
    rect.SetAnchoredPosition(rect.AnchoredPosition() + scrolled - std::exchange(_scrolled, scrolled));
}

// From the upper left corner of the label to pixels of the screen.
Rect InputField::OnScreen(const Rect& place) const {
    const RectTransform& rect = _label->GetRect();
    Vector2 corner{rect.GetRectangle().x, rect.GetRectangle().YMax()};
    auto point = [&](Vector2 local) { return Canvas::WorldToScreen(rect, rect.ToWorld(corner + local)); };
    Vector2 low = point(place.Position()), high = point({place.XMax(), place.YMax()});
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}
