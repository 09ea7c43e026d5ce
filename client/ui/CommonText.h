#pragma once

#include "engine/ui/TextLabel.h"

// The label of the game's screens. With a key it shows that text of the language tables, also when the player has
// chosen another language.
class CommonText : public TextLabel {
    COMPONENT(CommonText, TextLabel)
public:
    const std::string& Language() const { return _language; }
    void SetLanguage(std::string key) { _language = std::move(key); } // shows with the next change of the language

protected:
    void Wake() override;

private:
    void ChangeLanguageCallback();

    std::string _language;
};
