#pragma once

#include "client/statusbar/StatusBarScene.h"

class StarAcademy_SelectStageUI;
class StarAcademy_StageUI;

// The academy: the player chooses a stage, or goes on in the one that is under way.
class StarAcademyScene : public StatusBarScene {
    COMPONENT(StarAcademyScene, StatusBarScene)
    SCENE_INFO(StarAcademyScene, StarAcademy)
public:
    void SceneExit() override;

protected:
    Task<> Prepare() override;
    Task<> Greet() override;

private:
    void LoadNpcProfileTable();
    void OpenPanel();

    Ref<StarAcademy_SelectStageUI> _selectStageUI;
    Ref<StarAcademy_StageUI> _stageUI;
};
