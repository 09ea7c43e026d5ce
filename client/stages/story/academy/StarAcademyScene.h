#pragma once

#include "client/app/scenes/SceneBase.h"

class AppearDisappearMoveObject;
class StarAcademy_SelectStageUI;
class StarAcademy_StageUI;

// The academy: the player chooses a stage, or goes on in the one that is under way.
class StarAcademyScene : public SceneBase {
    COMPONENT(StarAcademyScene, SceneBase)
    SCENE_INFO(StarAcademyScene, StarAcademy)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override;

private:
    Task<> StartScene();
    Task<> FadeIn_Before();
    Task<> FadeIn_After();
    void SetStatusBar();
    void LoadNpcProfileTable();
    void OpenPanel();

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    Ref<StarAcademy_SelectStageUI> _selectStageUI;
    Ref<StarAcademy_StageUI> _stageUI;
};
