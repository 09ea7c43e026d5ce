/*
 * Reports a player, a chat line or a board post through one popup. OpenPopup stores the target and
 * shows the group that fits it, the toggles set the report type, and confirming sends everything
 * through the packet class that belongs to the target. A successful answer is confirmed to the
 * player before the popup closes.
 */
#include "client/social/friends/PopReport.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/MacBoardPacket.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

using LanguageUtility::GetDescription;

DESCRIBE(PopReport, _boardDescGroup, _nicknameGroup, _titleText, _nicknameText, _reasonInputField, OnClickToggle,
         OnClickConfirmButton)

void PopReport::OpenPopup(ReportTarget target) {
    OpenPop();
    _target = std::move(target);
    const bool isPost = _target.GroupType == UserReportGroupType::Bbs;
    _boardDescGroup->SetActive(isPost);
    _nicknameGroup->SetActive(!isPost);
    _titleText->SetText(GetDescription(isPost ? "board_pop_prohibited_title" : "report_pop_title"));
    _nicknameText->SetText(_target.NickName);
    _reasonInputField->SetCharacterLimit(Limits::ReportReason);
    _reasonInputField->SetText(_target.ChatMessage);
    _reasonInputField->SetInteractable(_target.ChatMessage.empty());
}

// The toggles have to stand in the order of UserReportType, as the index is cast straight to it.
void PopReport::OnClickToggle(int index) { _reportType = static_cast<UserReportType>(index); }

void PopReport::OnClickConfirmButton() {
    // For a chat line this is the line itself, which OpenPopup has put into the locked field.
    const std::string& reason = _reasonInputField->Text();
    if (_target.GroupType == UserReportGroupType::Bbs)
        PacketManager::GetPacketProc<MacBoardPacket>().RequestReportBbsDocument(
            _target.GroupType, _reportType, _target.BbsType, _target.BbsDocSeq, _target.UserSeq, reason);
    else
        PacketManager::GetPacketProc<PlayerPacket>().RequestReportUser(
            _target.UserSeq, _target.GroupType, _reportType, reason, _target.ChatRoomSeq, _target.ChatMessageSeq);
}

void PopReport::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result)) return ClosePop(); // the service has said why
    // Both callbacks of the box close the popup, so it goes whichever of them is called.
    MessageBoxUtility::MessageBoxConfirm(GetDescription("report_pop_success"), {this, &PopReport::ClosePop},
                                         {this, &PopReport::ClosePop});
}

// Passes the error on and, unlike a refused result, doesn't close the popup itself.
void PopReport::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
}
