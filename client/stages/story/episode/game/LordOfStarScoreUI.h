#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"

class Animator;
class Image;
class Sprite;
class TeamBalanceUI;
class TextCountAnimation;
class TextLabel;
class UserProfileUI;
struct TeamMadiResult;

// What shows of one team: its dancers, its points on a flag, what the last bar brought, and its way into a fever.
struct LordOfStarTeamUI {
    RECORD(LordOfStarTeamUI)
    ::TeamColor TeamColor{};
    std::vector<Ref<UserProfileUI>> ProfileList; // in the order of the dancers
    Ref<TextLabel> TeamScoreText;
    Ref<TextCountAnimation> TeamScoreText2; // of the last bar
    Ref<Animator> FlagAnimator;
    std::string FlagCounting; // its state for a new point
    Ref<Image> Flag;
    Shared<Sprite> FlagSprite;
    Ref<Transform> Scale; // grows in a fever
    Ref<SceneObject> NormalGaugeGroup;
    std::vector<Ref<SceneObject>> FeverGaugeGroup; // in its place, and all that shines in a fever
    Ref<Image> NormalGaugeImage, FeverGaugeImage;

    int Point = 0;
    TweenHandle NormalGaugeTween, FeverGaugeTween, ScoreTween;
};

// Both teams of a star episode. A team's bars fill its gauge; when that is full, its fever begins.
class LordOfStarScoreUI : public CommonBehaviour {
    COMPONENT(LordOfStarScoreUI, CommonBehaviour)
public:
    void EnableUI(bool enable);
    void SetController(const std::vector<GameModeAvatarController::GameModeAvatarInfo>& avatarList, float oncebeattime);
    void UpdateScore(TeamColor targetTeam, const TeamMadiResult& result);

protected:
    void Wake() override;

private:
    void ShowScore(LordOfStarTeamUI& team, int64_t score);
    void UpdateFeverGauge(LordOfStarTeamUI& team, LordOfStarFeverState state, int feverPoint);
    void SetFever(const LordOfStarTeamUI& team, bool isFever) const;
    void FillNormalGauge(LordOfStarTeamUI& team, int feverPoint);
    TweenHandle Fill(const Ref<Image>& gauge, float amount, Action<void()> onEnd = {});

    Ref<SceneObject> _uiGroup;
    std::vector<LordOfStarTeamUI> _teamScoreUI;
    Shared<Sprite> _feverFlagSprite;
    Ref<TeamBalanceUI> _balance;

    float _tweenTime = 0; // half a bar
};
