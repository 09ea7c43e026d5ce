/*
 * Draws one applicant and sends the player's decision about him. The row does not change itself
 * after a click: PopFamWaitUserList listens for both answers and reloads its list from the store.
 */
#include "client/fam/members/FamWaitUserScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FamWaitUserScrollController)
DESCRIBE(FamWaitUserScrollItem, _userProfileUI, _userDancerGradeImage, _userNickText, OnClickAccept, OnClickReject)

void FamWaitUserScrollItem::UpdateContent(int64_t userSeq) {
    _curUserSeq = userSeq;
    const UserInfo* user = NetDataManager::FamJoinNetData().GetWaitUserInfo(userSeq);
    // An applicant may be gone from the store by the time the row is refreshed; nothing is drawn
    // then.
    if (!user) return;
    _userProfileUI->SetProfile(user->UserSimpleNetData(), /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_userDancerGradeImage, user->DancerGrade);
    _userNickText->SetText(user->NickName);
}

void FamWaitUserScrollItem::OnClickAccept() {
    const FamInfo& fam = NetDataManager::FamJoinNetData().Fam;
    // A full fam gets a message and no request: with 30 of 30 the click stops here, with 29 of 30
    // it goes out. Rejecting needs no such check.
    if (fam.CurrUser >= fam.MaxUser)
        return SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("fam_we_full"));
    PacketManager::GetPacketProc<FamPacket>().RequestFamJoinAccept(_curUserSeq);
}
void FamWaitUserScrollItem::OnClickReject() {
    PacketManager::GetPacketProc<FamPacket>().RequestFamJoinReject(_curUserSeq);
}
