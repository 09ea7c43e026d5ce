/*
 * Lists the offered languages with one row each, remembers the row the player picks, and sends the
 * pick only when he confirms it.
 */
#include "client/lobby/options/LanguageSettingPopUp.h"

#include "client/lobby/options/LanguageSettingUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"

DESCRIBE(LanguageSettingPopUp, _languageSettingOrigin, OnClickConfirm)

void LanguageSettingPopUp::Open(const std::vector<LanguageType>& supportLanguageTypeList,
                                LanguageType currentLanguageType) {
    OpenPop();
    // Both start out equal, so confirming without a pick sends nothing.
    _currentLanguageType = _selectLanguageType = currentLanguageType;
    std::span rows = _rows.Take(_languageSettingOrigin, supportLanguageTypeList.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->SetLanguageType(supportLanguageTypeList[i]);
        // The language in use is marked here without counting as a pick.
        rows[i]->SetSelect(supportLanguageTypeList[i] == currentLanguageType);
    }
}

void LanguageSettingPopUp::OnClickConfirm() {
    const Messages::PlayerOptions& options = NetDataManager::PlayerOption();
    using SharedDefine_Option::GameReceiveOptionType;
    // The request carries all three options together, so chat invites and mail go along as they
    // stand, or the change of language would overwrite them.
    if (_selectLanguageType != _currentLanguageType)
        PacketManager::GetPacketProc<PlayerPacket>().RequestSetPlayerOptions(_selectLanguageType, options.ChatInvite,
                                                                             options.Mail);
    ClosePop();
}
