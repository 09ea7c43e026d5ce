/*
 * Keeps the confirm button locked until the typed text matches the localised phrase, then asks the
 * server to delete the couple. The pop-up closes when that request succeeds or when a notice finds
 * the player without a couple.
 */
#include "client/community/couple/CoupleBreakPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/couple/CouplePacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/Button.h"

DESCRIBE(CoupleBreakPopUp, _confirmButton, OnChangeCoupleBreakText, OnClickConfirm)

void CoupleBreakPopUp::OpenPop() {
    PopUpBase::OpenPop();
    _confirmButton->SetInteractable(false);
}

void CoupleBreakPopUp::OnChangeCoupleBreakText(const std::string& msg) {
    _confirmButton->SetInteractable(!msg.empty() &&
                                    msg == LanguageUtility::GetDescription("couple_break_pop_conditiontext"));
}

void CoupleBreakPopUp::OnClickConfirm() {
    // A second click while the request is running is ignored, so one deletion is sent at a time.
    if (!_break.IsRunning()) _break = StartTask(Break());
}

Task<> CoupleBreakPopUp::Break() {
    const int64_t couple = NetDataManager::PlayerData().Couple.CoupleUserSeq();
    // A failed request leaves the pop-up open for another try.
    if (co_await PacketManager::GetPacketProc<CouplePacket>().RequestDeleteCouple(couple).Succeeds()) ClosePop();
}

// The partner was faster.
void CoupleBreakPopUp::PacketResultCallback(PacketHeader, int) {
    if (!NetDataManager::PlayerData().Couple.IsCouple()) ClosePop();
}
