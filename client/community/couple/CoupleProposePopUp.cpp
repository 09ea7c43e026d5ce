/*
 * Shows a proposal with both people side by side and sends the player's answer. OpenPop stores the
 * proposal, and both answers later read the proposer's number from that copy. Accepting closes the
 * pop-up, while an answered rejection turns it into a notice with a single button. It also closes
 * itself when a packet it listens for finds the player in a couple.
 */
#include "client/community/couple/CoupleProposePopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/couple/CouplePacket.h"
#include "client/community/couple/CoupleUserUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CoupleProposePopUp, _titleText, _descriptionText_1, _descriptionText_2, _maleCoupleUserUI, _feMaleCoupleUserUI,
         _confirmButton, _rejectButton, _acceptButton, OnClickAccept, OnClickReject)

using LanguageUtility::GetDescription;

static CouplePacket& Service() { return PacketManager::GetPacketProc<CouplePacket>(); }

void CoupleProposePopUp::OpenPop(const Messages::UserCoupleRequestInfo& coupleRequestInfo) {
    PopUpBase::OpenPop();
    // Must come before SetProposeUI, which puts the nickname from this copy into the text.
    _receiveCoupleRequestInfo = coupleRequestInfo;
    const PlayerInfo& player = NetDataManager::PlayerData();
    // The player takes the side of his own gender and the proposer gets the other one: for a male
    // player, the proposer goes to _feMaleCoupleUserUI.
    const bool isMale = player.Gender == GenderType::M;
    (isMale ? _maleCoupleUserUI : _feMaleCoupleUserUI)->SetUser(player.UserSimpleNetData());
    (isMale ? _feMaleCoupleUserUI : _maleCoupleUserUI)->SetUser(coupleRequestInfo);
    SetProposeUI(ProposeUIState::Propose);
}

void CoupleProposePopUp::SetProposeUI(ProposeUIState state) {
    // Whatever isn't Propose, None included, shows the rejection notice.
    const bool isProposal = state == ProposeUIState::Propose;
    _titleText->SetText(GetDescription(isProposal ? "couple_request_get" : "msg_notice_title"));
    _descriptionText_1->SetText(
        GetDescription(isProposal ? "couple_request_get_des1" : "couple_request_result_reject_des1"));
    _descriptionText_2->SetText(isProposal ? LanguageUtility::GetDescriptionFormat("couple_request_get_des2",
                                                                                   _receiveCoupleRequestInfo.UserNick)
                                           : GetDescription("couple_request_result_reject_des2"));
    _acceptButton->SetActive(isProposal);
    _rejectButton->SetActive(isProposal);
    _confirmButton->SetActive(!isProposal);
}

void CoupleProposePopUp::OnClickAccept() {
    // Both buttons share _answering, so a second touch, or a touch on the other button, does
    // nothing while an answer is under way.
    if (!_answering.IsRunning()) _answering = StartTask(Accept());
}
void CoupleProposePopUp::OnClickReject() {
    if (!_answering.IsRunning()) _answering = StartTask(Reject());
}

Task<> CoupleProposePopUp::Accept() {
    (co_await Service().RequestAcceptCoupleRequestInRoom(_receiveCoupleRequestInfo.UserSeq)).ShowLoss();
    // Closes whether or not the request got through; a loss has been shown by then.
    ClosePop();
}
Task<> CoupleProposePopUp::Reject() {
    const RequestResult result = co_await Service().RequestRejectCoupleRequest(_receiveCoupleRequestInfo.UserSeq);
    // Stays open here, as the player still has to read the notice. Without an answer there is
    // nothing to confirm, so the loss is shown and the pop-up closes.
    if (result.IsAnswered()) co_return SetProposeUI(ProposeUIState::Reject);
    result.ShowLoss();
    ClosePop();
}

// Whoever has said yes to whom: who is taken isn't asked any more.
void CoupleProposePopUp::PacketResultCallback(PacketHeader, int) {
    if (NetDataManager::PlayerData().Couple.IsCouple()) ClosePop();
}
