#pragma once

#include "engine/core/Binding.h"
#include "engine/input/Input.h"
#include "engine/text/TextEditor.h"
#include "engine/ui/Selectable.h"

class TextCaret;
class TextLabel;

// Takes a text from the player. A tap gives it the focus; the keyboard, or a touch elsewhere, ends that. The text moves
// within its label's rectangle to keep the caret in sight: a RectMask around the label cuts off the rest.
class InputField : public Selectable, public IPointerClickHandler {
    COMPONENT(InputField, Selectable)
public:
    enum class ContentType {
        Standard,
        Integer,
        Email,
        Password, // is shown as dots
    };

    BindableEvent<const std::string&> onValueChanged;
    BindableEvent<const std::string&> onSubmit;  // Return or Done; the end of editing follows
    BindableEvent<const std::string&> onEndEdit; // each time it loses the focus

    // Whatever sets the text, it holds only what could be typed.
    const std::string& Text() const { return _text; }
    void SetText(const std::string& text);
    void SetTextWithoutNotify(const std::string& text);
    void SetCharacterLimit(int limit) { _characterLimit = limit; }

    bool IsFocused() const;
    void Focus();
    void EndEdit(bool isSubmitted = false);
    // Whether the last edit ended with Return or Done, not with the back key or a touch elsewhere.
    bool WasSubmitted() const { return _wasSubmitted; }

    void OnPointerDown(PointerEventData& data) override;
    void OnPointerClick(PointerEventData& data) override;
    virtual void OnSelect() {} // it got the focus

protected:
    // What becomes of a character that shall follow this text: itself, another one, or 0 for none.
    virtual char32_t Validate(std::u16string_view before, char32_t c) const;
    // What becomes of the text when the player has finished it, before anybody hears of that.
    virtual std::string Finish(std::string text) const { return text; }

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;
    void Update() override;

private:
    std::u16string Allowed(std::u16string_view before, std::string_view text, size_t taken) const;
    void Take(const Input::Event& event);
    void Press(const Input::Event& event);
    void LeadOn(int way);
    bool IsInReach() const;
    void PressWithControl(KeyCode key);
    void Insert(std::string_view text);
    void TakeOver(bool notifies = true);
    int PlaceBeside(int lines, float way) const;
    void SelectTo(Vector2 screen);
    int PlaceAt(Vector2 screen) const;
    bool IsTouchedElsewhere() const;

    void PrepareLabel();
    void ShowText();
    void MakeCaret();
    void ShowCaret();
    void KeepInSight(const Rect& caret);
    void MoveLabel(Vector2 scrolled);
    Rect OnScreen(const Rect& place) const;

    std::string _text;
    ContentType _contentType = ContentType::Standard;
    bool _isMultiLine = false;   // Return begins a new line,
    bool _returnSubmits = false; // or ends the edit all the same: the lines are for what doesn't fit into one
    int _characterLimit = 0;     // in UTF-16 units; 0: none
    Ref<TextLabel> _label;
    Ref<Graphic> _placeholder; // is seen while there is no text
    Ref<Graphic> _focusMark;   // is seen while it has the focus

    TextEditor _editor;
    std::string _undecided; // what the keyboard still composes; it stands at the caret
    Ref<TextCaret> _caret;  // while it has the focus
    Vector2 _scrolled;      // how far the label was moved
    int64_t _focusFrame = 0;
    double _changeTime = 0; // the caret is seen right after a change
    bool _wasSubmitted = false;
};
DESCRIBED_ENUM(InputField::ContentType)
