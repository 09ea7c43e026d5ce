#pragma once

#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/ui/PopUpBase.h"

class Animator;
class AvatarWindow;
class TextLabel;

// The end of a star episode: both teams with their points, and then the stars that were won, or none. A touch leads
// back to the episode, at any moment.
class LordOfStarResult : public PopUpBase {
    COMPONENT(LordOfStarResult, PopUpBase)
public:
    static Ref<LordOfStarResult> CreatePopup() { return CreateFrom<LordOfStarResult>(_RESOURCE_PATH); }
    // `starMission` has a flag for each star.
    void Show(bool isWin, int playerPoint, int npcPoint, LordOfStarStageRewardState starMission,
              const std::vector<GameModeAvatarController::GameModeAvatarInfo>& avatarList);
    void ClosePopUp(bool isUnconditional) override;

private:
    static constexpr const char* _RESOURCE_PATH = "Popup/InGameResult/Pop_LordOfStarSuccessResultUI";

    void OnClickTouchToScreen() { ClosePopUp(/*isUnconditional=*/false); }
    void PlayResultMotions(bool isWin);
    Task<> StarPhase2(bool isWin, int starCount);

    Ref<TextLabel> playerPointText, npcPointText;
    std::vector<Ref<AvatarWindow>> _playerTeamAvatars, _npcTeamAvatars;
    std::vector<Ref<SceneObject>> _successGroups, _loseGroups; // in the second phase
    Ref<SceneObject> _phase1Group;
    float _waitTime = 5; // seconds of the first phase
    Ref<Animator> _animator;
};
