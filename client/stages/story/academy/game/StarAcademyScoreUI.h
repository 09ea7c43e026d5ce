/*
 * A score display that keeps the totals itself: callers hand in single scores, and Initialize has
 * to come first, as it makes the profiles and sets both counters to zero.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"

class TeamBalanceUI;
class TextCountAnimation;
class UserProfileUI;

// Both teams of an academy round, and how their totals grow.
class StarAcademyScoreUI : public CommonBehaviour {
    COMPONENT(StarAcademyScoreUI, CommonBehaviour)
public:
    void Initialize(const std::vector<GameModeAvatarController::GameModeAvatarInfo>& dancers);
    void SetEnableUI(bool active);
    void UpdateScore(TeamColor teamColor, int64_t score); // of one bar

protected:
    void Wake() override;

private:
    Ref<SceneObject> _uiGroup;
    Ref<Transform> _redTeamParent, _blueTeamParent;
    // A template that stays hidden; each dancer gets a copy under his team's parent.
    Ref<UserProfileUI> _instantiateProfile;
    Ref<TextCountAnimation> _scoreRedText, _scoreBlueText;
    Ref<TeamBalanceUI> _balance;

    int64_t _currTotalRedScore = 0, _currTotalBlueScore = 0;
    // Kept so that the next slide can cancel this one.
    TweenHandle _moveTween;
};
