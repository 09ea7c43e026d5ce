/*
 * Lists the people whose proposals wait for the player, with the time left to each. The list holds
 * just user numbers, and a row looks up the proposal behind its number when it is filled. Buttons
 * send requests and leave the list as it is; it changes when UpdateProposals is called, by a
 * packet or by a countdown that ends.
 */
#include "client/community/couple/ReceiveCoupleScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/couple/CouplePacket.h"
#include "client/community/couple/CoupleUserUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ReceiveCoupleScrollController, _emptyText)
DESCRIBE(ReceiveCoupleScrollItem, _userUI, _remainTimeText, OnClickAccept, OnClickReject, OnClickBG)

void ReceiveCoupleScrollController::LoadProposals() {
    UpdateProposals();
    // Comes after the new data is in, and sets this apart from UpdateProposals, which leaves the
    // position alone.
    ResetScrollPosition();
}

void ReceiveCoupleScrollController::UpdateProposals() {
    const std::vector<int64_t> users = NetDataManager::PlayerData().Couple.ReceiveCoupleRequestInfoUserSeqList();
    _emptyText->SetActive(users.empty());
    LoadDataInPlace(users);
    RefreshContentList();
}

static std::string TextOf(TimeSpan left) {
    // Both are in ticks, like the time they divide.
    constexpr int64_t Minute = 60 * TimeSpan::TicksPerSecond, Hour = 60 * Minute;
    // Division drops the remainder: 90 minutes gives 1 in the hour text, 59 minutes and 59 seconds
    // gives 59 in the minute text. Time already past is raised to 0, so no negative number
    // appears.
    if (left.ticks >= Hour)
        return LanguageUtility::GetDescriptionFormat("couple_solo_couple_request_list_time_h", left.ticks / Hour);
    return LanguageUtility::GetDescriptionFormat("couple_solo_couple_request_list_time_m",
                                                 std::max<int64_t>(left.ticks, 0) / Minute);
}

void ReceiveCoupleScrollItem::UpdateContent(int64_t receiveCoupleRequestUserSeq) {
    // Stored before the lookup, as the buttons and RefreshContent work with this number.
    _currentReceiveCoupleRequestUserSeq = receiveCoupleRequestUserSeq;
    const CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    const Messages::UserCoupleRequestInfo* request = couple.GetReceiveCoupleRequestInfo(receiveCoupleRequestUserSeq);
    // The proposal may be gone by now; the row then keeps what it showed.
    if (!request) return;
    _userUI->SetUser(*request);
    // RemainTicks counts from when the proposals were received, so the time since then is taken
    // off. With 10 minutes left at receipt and 3 gone by, the end lies 7 minutes after the present
    // server time. Without this, each refill of the row would start the countdown over. At the end
    // the whole list is updated, not just this row.
    Countdown::Show(
        *_remainTimeText,
        {.end = NetDataManager::ServerTime() + (TimeSpan{request->RemainTicks} - couple.AfterReceiveTime()),
         .format = &TextOf,
         .onEnd = {this, [this] { GetComponentInParent<ReceiveCoupleScrollController>()->UpdateProposals(); }}});
}

static CouplePacket& Service() { return PacketManager::GetPacketProc<CouplePacket>(); }
void ReceiveCoupleScrollItem::OnClickAccept() {
    // The result isn't awaited; CoupleScene redraws the page when AcceptCoupleRequest succeeds.
    Service().RequestAcceptCoupleRequest(_currentReceiveCoupleRequestUserSeq);
}
void ReceiveCoupleScrollItem::OnClickReject() {
    // The row stays until the RemoveCoupleRequest packet makes CoupleSceneSoloUI update the list.
    Service().RequestRemoveCoupleRequest(_currentReceiveCoupleRequestUserSeq);
}
void ReceiveCoupleScrollItem::OnClickBG() {
    PopCharacterInfo::CreatePopup()->OpenPopup(_currentReceiveCoupleRequestUserSeq);
}
