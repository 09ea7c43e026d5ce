#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/DateTime.h"
#include "engine/task/Task.h"
#include "protocol/Ingame.h"

class Animator;
class AppearDisappearMoveUIObject;
class AvatarWindow;
class ParticleSystem;
class ResultLevelUI;
class ResultRewardUI;
class ShowPuzzleAIChat;
class ShowPuzzleGoodIconUI;
class TextLabel;

struct ShowPuzzleResultData {
    Messages::ShowPuzzleResultRes Result;
    DateTime PlayTime; // since when
};

// The end of a puzzle, as a show: the likes, how the experience fills the level, and the money that flies in.
class ShowPuzzleResult : public CommonBehaviour {
    COMPONENT(ShowPuzzleResult, CommonBehaviour)
public:
    void Show(const ShowPuzzleResultData& data); // behind a fade

protected:
    void Wake() override;

private:
    void SetEnableUI(bool enable) { _uiGroup->SetActive(enable); }
    void Begin();
    void ShowPlayer();
    Task<> Play();
    Task<> ShowPart(Ref<AppearDisappearMoveUIObject> part);
    void CountDen();
    void OnClickOkay();
    void OnClickBuffList();

    Ref<SceneObject> _uiGroup;
    Ref<AppearDisappearMoveUIObject> _topGroup, _ingameInfoGroup, _rewardGroup, _buttonGroup;
    float _appearDecreasTime = 0.3f;                      // by which the next part begins earlier
    float _denAniDuration = 0.6f, _denTxtAniDuration = 2; // of a count; of the money's flight and count
    std::vector<Ref<ParticleSystem>> _fireWorkParticle;
    Ref<TextLabel> _txtTitle, _txtTotalScore, _txtBroadTime;
    Ref<ResultLevelUI> _level;
    Ref<ResultRewardUI> _exp, _den;
    Ref<Transform> _goldParentTransform; // beats when the money arrives
    Ref<ShowPuzzleAIChat> _aiChat;
    Ref<AvatarWindow> _avatar;
    std::vector<Ref<Transform>> _goodIconStartPoints;
    Ref<ShowPuzzleGoodIconUI> _puzzleGoodIcon;
    int _goodsCount = 10;
    Ref<Animator> _titleBgAnimator;
    std::string _titleBgAnimState = "Show";
    Ref<SceneObject> _buffButton; // shows while buffs are at work

    ShowPuzzleResultData _data;
};
