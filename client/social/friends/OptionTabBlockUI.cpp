/*
 * Shows the users whom the player has blocked and lets him end a block. The tab hands their
 * numbers to the list, and a row looks up the details by number in the player's data.
 */
#include "client/social/friends/OptionTabBlockUI.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(BlockUserUI, _userProfileUI, _gradeImage, _nickNameText, OnClickRemoveBlock)
DESCRIBE(BlockUserList)
DESCRIBE(OptionTabBlockUI, _blockUserList, _emptyUIGroup)

void BlockUserUI::UpdateContent(int64_t blockUserSeq) {
    _currentblockUserSeq = blockUserSeq;
    const Messages::UserBlock* block = NetDataManager::PlayerData().GetBlockUserInfo(blockUserSeq);
    // If the block has ended meanwhile, the row keeps its former look, though it already holds the
    // new number.
    if (!block) return;
    _userProfileUI->SetProfileAnonymous(block->UserSimple.AvatarGender); // not his own picture
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, block->UserSimple.UserGrade);
    _nickNameText->SetText(block->UserSimple.UserNick);
}

void BlockUserUI::OnClickRemoveBlock() {
    // Asked again at the click, since the block may have ended while the row was still on screen.
    if (NetDataManager::PlayerData().IsBlockUser(_currentblockUserSeq))
        PacketManager::GetPacketProc<PlayerPacket>().RequestRemoveBlockUser(_currentblockUserSeq);
}

void OptionTabBlockUI::SetOptionTabUI() {
    const std::vector<int64_t> users = NetDataManager::PlayerData().GetBlockUserSeqList();
    _emptyUIGroup->SetActive(users.empty());
    _blockUserList->LoadData(users);
}
