/*
 * Keeps the player's ready-made lines, with a second set of values for editing. MacroTempInit()
 * copies the kept values to the second set, the Change methods touch only that, and MacroConfirm()
 * copies all of it back, so editing has to begin with MacroTempInit(). SetDefaultMacroChat()
 * creates missing places and renews untouched lines.
 */
#include "client/social/chat/MacroChatData.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/SupportLanguageInfo.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(MacroChatData::MacroData, MacroIndex, MacroText, MotionIndex)
DESCRIBE(MacroChatData, _macroChatList)

MacroChatData::MacroData* MacroChatData::GetMacroChatInfo(int macroIndex) {
    // The pointer leads into the vector, and may no longer be valid once SetDefault adds a place.
    auto found = std::ranges::find(_macroChatList, macroIndex, &MacroData::MacroIndex);
    return found == _macroChatList.end() ? nullptr : &*found;
}

void MacroChatData::ChangeMacroChatData(int macroIndex, const std::string& macroText) {
    if (MacroData* macro = GetMacroChatInfo(macroIndex)) macro->TempMacroText = macroText;
}
void MacroChatData::ChangeMacroChatMotionData(int macroIndex, int64_t motionIndex) {
    if (MacroData* macro = GetMacroChatInfo(macroIndex)) macro->TempMotionIndex = motionIndex;
}

void MacroChatData::MacroTempInit() {
    for (MacroData& macro : _macroChatList) {
        macro.TempMacroText = macro.MacroText;
        macro.TempMotionIndex = macro.MotionIndex;
    }
}
void MacroChatData::MacroConfirm() {
    for (MacroData& macro : _macroChatList) {
        macro.MacroText = macro.TempMacroText;
        macro.MotionIndex = macro.TempMotionIndex;
    }
}

void MacroChatData::SetDefaultMacroChat() {
    bool hasChanged = false;
    // |= doesn't cut the call short, so all ten places are handled before the one save.
    for (int i = 0; i < MacroChatMaxCount; ++i) hasChanged |= SetDefault(i);
    if (hasChanged) Save();
}

bool MacroChatData::SetDefault(int macroIndex) {
    // The keys count from 1: place 0 uses chat_macro_default1, place 9 chat_macro_default10.
    const std::string key = "chat_macro_default" + std::to_string(macroIndex + 1);
    MacroData* macro = GetMacroChatInfo(macroIndex);
    if (!macro) macro = &_macroChatList.emplace_back(MacroData{.MacroIndex = macroIndex});
    const MacroData before = *macro;

    macro->DefaultMacroText = LanguageUtility::GetDescription(key);
    // A line equal to the default of any supported language counts as untouched, and so follows a
    // change of language.
    auto isDefault = [&](LanguageType type) { return macro->MacroText == LanguageUtility::GetDescription(key, type); };
    if (macro->MacroText.empty() || std::ranges::any_of(SupportLanguageInfo::SupportLanguageTypeList(), isDefault))
        macro->MacroText = macro->TempMacroText = macro->DefaultMacroText;
    // Asks the copy, as the text itself has been filled by now. A motion that the player doesn't
    // own goes too.
    if (before.MacroText.empty() || !NetDataManager::PlayerData().CostumeInventoryInfo().Contains(macro->MotionIndex))
        macro->MotionIndex = macro->TempMotionIndex = -1;
    return macro->MacroText != before.MacroText || macro->MotionIndex != before.MotionIndex;
}
