/*
 * Shows one post of the fam board in a scroll item and handles the clicks on it. UpdateContent
 * stores the post and sets the icons by authorship, permission and pin; the click methods check
 * the same conditions again before they act. Deleting and pinning go out through FamPacket,
 * editing through the writing popup. The stored post isn't altered by a click, so the icons change
 * only when UpdateContent runs again.
 */
#include "client/fam/board/FamSceneBoardScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/fam/FamBoardNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/fam/board/PopFamBoardWritePost.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Text.h"
#include "engine/ui/TextLabel.h"

using FamUtility::CheckPermission;
using FamUtility::ManagementType;
using LanguageUtility::GetDescription;

DESCRIBE(FamSceneBoardScrollController)
DESCRIBE(FamSceneBoardScrollItem, _msgText, _nameText, _msgBtn, _pinOnIconObject, _pinOffIconObject, _deleteIconObject,
         _meIconObject, _userProfile, OnClickBoardDelete, OnClickBoardModify, OnClickAlarmOffIcon, OnClickAlarmOnIcon)

bool FamSceneBoardScrollItem::IsMe() const { return _curItem.Author.UserSeq == NetDataManager::PlayerData().UserSeq; }

void FamSceneBoardScrollItem::UpdateContent(const Messages::FamDocData& item) {
    // Has to come before the icons are set, because IsMe reads the author from _curItem.
    _curItem = item;
    _nameText->SetText(item.Author.UserNick);
    _msgText->SetText(Text::Replace(item.Content, "\n", " ")); // or it would leave its bubble
    _meIconObject->SetActive(IsMe());
    _msgBtn->SetActive(IsMe());
    _deleteIconObject->SetActive(IsMe() || CheckPermission(ManagementType::FamBoardDelete));
    _pinOnIconObject->SetActive(item.IsAlarm);
    // The pinned icon is shown to all members, the unpinned one just to those who may pin.
    _pinOffIconObject->SetActive(!item.IsAlarm && CheckPermission(ManagementType::FamBoardAlarmSetting));
    _userProfile->SetProfile(item.Author, /*useLevel=*/true);
    _userProfile->SetActiveProfileBtn(!IsMe());
}

void FamSceneBoardScrollItem::OnClickBoardDelete() {
    if (!IsMe() && !CheckPermission(ManagementType::FamBoardDelete)) return;
    // The pin is looked at first, so even the author of a pinned post gets the question about the
    // notice.
    const char* question = _curItem.IsAlarm ? "fam_board_notice_delete"
                           : IsMe()         ? "fam_board_delete"
                                            : "fam_board_delete_master";
    // The number is copied when the question is asked. Should the item be given another post
    // meanwhile, the answer still deletes the one asked about.
    MessageBoxUtility::MessageBoxConfirmCancel(
        GetDescription(question),
        {this, [post = _curItem.DocSeq] { PacketManager::GetPacketProc<FamPacket>().RequestDeleteFamDocument(post); }});
}

void FamSceneBoardScrollItem::OnClickBoardModify() {
    // No permission stands in for authorship here: even the Master can't edit another member's
    // post.
    if (!IsMe()) return;
    if (auto popup = PopFamBoardWritePost::CreatePopup()) popup->Open(_curItem.DocSeq, _curItem.Content);
}

void FamSceneBoardScrollItem::SetPinned(bool isPinned) {
    PacketManager::GetPacketProc<FamPacket>().RequesetSetDocumentAlarm(_curItem.DocSeq, isPinned);
}

void FamSceneBoardScrollItem::OnClickAlarmOffIcon() {
    if (!CheckPermission(ManagementType::FamBoardAlarmSetting) || _curItem.IsAlarm) return;
    // Without a pinned post there is nothing to replace, so the pin is set without a question.
    if (!NetDataManager::FamBoardNetData().CheckFamDocumentAlarm()) return SetPinned(true);
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("fam_board_notice_change_pop"),
                                               {this, [post = _curItem.DocSeq] {
                                                    // Doesn't go through SetPinned, which would read
                                                    // _curItem at the time of the answer instead of the
                                                    // post that was clicked.
                                                    PacketManager::GetPacketProc<FamPacket>().RequesetSetDocumentAlarm(
                                                        post, /*setOnAlarm=*/true);
                                                }});
}

void FamSceneBoardScrollItem::OnClickAlarmOnIcon() {
    // Taking a pin off needs the same permission as setting it, but no confirmation.
    if (CheckPermission(ManagementType::FamBoardAlarmSetting) && _curItem.IsAlarm) SetPinned(false);
}
