#pragma once

#include "client/data/tables/ChatTables.h"
#include "engine/ui/InputField.h"

// The field of the game's screens. It can keep what is typed free of banned words and certain characters: what its
// template forbids is gone when the player has finished. Other rules for texts are up to the screen.
class CommonInputField : public InputField {
    COMPONENT(CommonInputField, InputField)
public:
    Action<void()> OnSelectInputField; // each time it gets the focus

    void OnSelect() override;

    void SlangFilter(std::string& inputText) const; // hearts instead of banned words
    void RemoveSlang(std::string& inputText) const;
    static void RemoveSpecialCharacter(std::string& inputText); // letters, digits and white space stay
    static void RemoveSpace(std::string& inputText);
    static void RemoveEmoji(std::string& inputText);

protected:
    std::string Finish(std::string text) const override;

private:
    SlangType _slangType = SlangType::None; // which words are banned: those of chats or of names
    bool _useSlangFilter = false;
    bool _useRemoveSlang = false;
    bool _useRemoveSpecialCharacter = false;
    bool _useRemoveSpace = false;
    bool _useEmoji = true;
};
