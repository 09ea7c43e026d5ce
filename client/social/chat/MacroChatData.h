#pragma once

#include "client/storage/local/BaseLocalData.h"

// Ten ready-made lines for the chat, each with a motion if the player likes.
class MacroChatData : public BaseLocalData {
public:
    static constexpr int MacroChatMaxCount = 10;
    struct MacroData {
        RECORD(MacroData)
        int MacroIndex = 0;
        std::string MacroText;
        int64_t MotionIndex = -1; // -1: none

        std::string TempMacroText, DefaultMacroText; // being edited; of the current language
        int64_t TempMotionIndex = -1;
    };

    RECORD(MacroChatData)
    MacroChatData() : BaseLocalData("MacroChatData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override { _macroChatList.clear(); }
    const std::vector<MacroData>& MacroChatList() const { return _macroChatList; }
    MacroData* GetMacroChatInfo(int macroIndex); // none when there is none

    // While the player edits them. Whoever confirms saves afterwards.
    void ChangeMacroChatData(int macroIndex, const std::string& macroText);
    void ChangeMacroChatMotionData(int macroIndex, int64_t motionIndex);
    void MacroTempInit(); // back to what is saved
    void MacroConfirm();

    // Fills empty places, and keeps the lines that nobody changed in the player's language.
    void SetDefaultMacroChat();

private:
    bool SetDefault(int macroIndex); // whether it changed
    std::vector<MacroData> _macroChatList;
};
