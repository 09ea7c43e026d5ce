#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "protocol/Room.h"

class Image;
class RankBadge;
class ReverseBadge;
class Sprite;
class TextCountAnimation;
class TextLabel;

// A dancer on the scoreboard.
class PlayerScoreUI : public CommonBehaviour {
    COMPONENT(PlayerScoreUI, CommonBehaviour)
public:
    void Initialize(); // nobody's
    void SetScoreUI(const Messages::RoomUserDancer& dancer, bool isMe, TeamSetting teamSetting, int rank);
    void SetDefaultScoreUI(); // holds the place of who would make his team as big as the largest one
    void SetScore(int64_t totalScore);
    void SetAddScore(int64_t addScore);
    void SetRank(int rank);
    void SetRankAnimaion();
    void SetScoreColor(Color color);
    void Remove() { Initialize(); }

    int64_t UserSeq() const { return _userSeq; } // 0 when it is nobody's
    int SlotIndex() const { return _slotIndex; } // then -1
    int64_t CurrentScore() const { return _currentScore; }
    int CurrentRank() const { return _currentRank; } // then 0

private:
    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _nickNameText;
    Ref<RankBadge> _rank;
    Ref<Image> _privateBGImage; // in teams there is that of the team
    Shared<Sprite> _meBgSprite, _defaultBgSprite;
    Ref<TextCountAnimation> _scoreTextCountAnimation;
    Ref<ReverseBadge> _reverse;

    int64_t _userSeq = 0, _currentScore = 0;
    int _slotIndex = -1, _currentRank = 0;
};
