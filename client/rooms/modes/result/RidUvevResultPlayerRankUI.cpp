/*
 * Shows one dancer's row in the result list. Initialize empties the row, SetRankInfo puts a dancer
 * in it, and the two Enable methods then count up his numbers from the stored copy. SetRankInfo
 * therefore has to come before they are called with true. A row that gets no dancer keeps its info
 * group hidden.
 */
#include "client/rooms/modes/result/RidUvevResultPlayerRankUI.h"

#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/score/ReverseBadge.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "client/ui/widgets/ImageUtility.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(RidUvevResultPlayerRankUI, _uiGroup, _resultInfoGroup, _bgImage, _rankIconImage, _rankText, _nickNameText,
         _totalScoreCountAniText, _judgementCountAniTexts, _friendAddButton, _isMineObject, _maxPerfectMaxComboImage,
         _maxPerfectSprite, _maxComboSprite, _reverse, OnClickFriendAdd)

void RidUvevResultPlayerRankUI::Initialize(const Shared<Sprite>& bgSprite) {
    _resultInfoGroup->SetActive(false);
    _bgImage->SetSprite(bgSprite);
    EnableTotalScore(false);
    EnableJudgeMentInfo(false);
    _reverse->SetLevel(0);
    _uiGroup->SetActive(true);
}

void RidUvevResultPlayerRankUI::SetRankInfo(const RidUvevResultPlayerData& playerResultInfo,
                                            const Shared<Sprite>& rankSprite, const Shared<Sprite>& bgSprite) {
    // Kept as a copy, because the numbers are counted long after this call, when the caller's
    // sorted list is gone.
    _player = playerResultInfo;
    _rankText->SetText(std::to_string(_player.Rank));
    ImageUtility::ShowSprite(_rankIconImage, rankSprite);
    _bgImage->SetSprite(bgSprite);
    _nickNameText->SetText(_player.NickName);
    _maxPerfectMaxComboImage->GetObject().SetActive(_player.IsMaxPerfect || _player.IsMaxCombo);
    // If both flags are set, the perfect one wins. With neither, the combo sprite is set but its
    // object is already hidden.
    _maxPerfectMaxComboImage->SetSprite(_player.IsMaxPerfect ? _maxPerfectSprite : _maxComboSprite);

    bool isMe = _player.UserSeq == NetDataManager::PlayerData().UserSeq;
    const FriendNetData& friends = NetDataManager::FriendNetData();
    bool canAsk = friends.FrienduserList.Count() <= Limits::Friends && !friends.IsFriend(_player.UserSeq);
    _friendAddButton->SetInteractable(canAsk);
    seq = _player.UserSeq;
    _isMineObject->SetActive(isMe);
    // The player's own row and those of the crew have no button at all. For a friend it is there
    // but can't be pressed.
    _friendAddButton->GetObject().SetActive(!isMe && !_player.IsCrew);
    _resultInfoGroup->SetActive(true);
    // The first slot with this user gives the level for the badge, and the search ends there.
    // Whoever has no slot keeps the level 0 from Initialize.
    for (const auto& [slot, dancer] : NetDataManager::GameRoomNetData().PlaySlotData)
        if (dancer.HasUser() && dancer.GetUserSeq() == _player.UserSeq)
            return DelayReverseUI(dancer.UserSlotData.ReverseNoteLevel);
}

void RidUvevResultPlayerRankUI::EnableTotalScore(bool enable) {
    _totalScoreCountAniText->GetObject().SetActive(enable);
    // Back to 0 each time, so that the score always counts up from the start.
    _totalScoreCountAniText->Initialize(0);
    if (enable) _totalScoreCountAniText->SetCount(_player.TotalScore);
}

void RidUvevResultPlayerRankUI::EnableJudgeMentInfo(bool enable) {
    // The order has to match that of _judgementCountAniTexts, as the two are paired by index. If
    // their lengths differ, the shorter one sets the limit.
    const int counts[] = {_player.XPerfectOrComboCount,
                          _player.PerfectCount,
                          _player.GreatCount,
                          _player.CoolCount,
                          _player.BadCount,
                          _player.MissCount};
    for (size_t i = 0; i < std::min(std::size(counts), _judgementCountAniTexts.size()); ++i) {
        _judgementCountAniTexts[i]->GetObject().SetActive(enable);
        _judgementCountAniTexts[i]->Initialize(0);
        if (enable) _judgementCountAniTexts[i]->SetCount(counts[i]);
    }
}

void RidUvevResultPlayerRankUI::DelayReverseUI(int level) {
    // The level is captured by value, so later changes to the room's slots don't alter what the
    // badge shows.
    Tween::DelayedCall(this, 1.5f, [this, level] { _reverse->SetLevel(level); });
}

void RidUvevResultPlayerRankUI::OnClickFriendAdd() {
    // With -1 there is nobody to ask, so nothing is sent.
    if (seq == -1) return;
    PacketManager::GetPacketProc<FriendshipsPacket>().RequestAddFriendRequest(seq);
    // Locked at once, without waiting for an answer, so that a second tap sends no second request.
    _friendAddButton->SetInteractable(false);
}
