#pragma once

#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/GameType.h"

class StageLoader;

// What a show consists of.
struct StageShowPlan {
    int stageIndex = 1, musicIndex = 3, dancers = 6;
    GameCategory category = GameCategory::DanceBattle;
    ::TeamSetting TeamSetting = TeamSetting::Private;
    TeamFormationType formation{};
    int finishMadi = 20, endMadi = 28;
};

// A whole battle on a real stage without a room, keys or servers: every two bars each dancer gets a grade, as good as
// he is, and dances after it.
class StageShow : public GameSystemBase {
    COMPONENT(StageShow, GameSystemBase)
public:
    inline static StageShowPlan plan;

    bool IsOver() const { return _isOver; }

protected:
    void Start() override;
    void ChangeMadi(int currentMadi) override;

private:
    void BringDancers();
    void DanceOn(bool isFinish);
    void PlayExtreme(int madi); // after the finish
    int Leader() const;
    Task<> Begin();
    Task<> End();

    Ref<StageLoader> _stageLoader;
    Ref<::StageCameraController> _cameras;
    Ref<::GameModeAvatarController> _dancers;
    std::vector<int> _scores, _runs;
    bool _isOver = false;
};
