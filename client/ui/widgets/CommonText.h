#pragma once

#include "engine/ui/TextLabel.h"

// The label of the game's screens. With a key it shows that text of the language tables, also when the player has
// chosen another language.
class CommonText : public TextLabel {
    COMPONENT(CommonText, TextLabel)
public:
    const std::string& Language() const { return _language; }
    void SetLanguage(std::string key); // from now on; an empty one leaves the text as it is

    const std::string& Text() const override; // as it is shown
    const std::string& OriginalText() const { return _originalText ? *_originalText : Base::Text(); }
    void SetText(std::string text) override;

protected:
    std::string TextFor(Vector2 box) const override;
    void Wake() override;

private:
    void FollowLanguage();
    void ChangeLanguageCallback();
    bool EndsWithEllipsis(std::string_view text) const;
    std::string WordEllipsis(const std::string& text, Vector2 box) const;

    bool _useCurrentFont = false; // keeps the font of its template; all others have that of the game
    std::string _language;
    bool _wrapMode = false;     // a line may end after any character, not only after a word
    bool _ellipsisMode = false; // a text that is too long for its lines ends with "..."; it needs `cutsLines`
    std::optional<std::string> _originalText; // none before anybody gave it one
    mutable std::string _shownText;
};
