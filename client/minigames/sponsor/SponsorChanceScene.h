#pragma once

#include "client/app/scenes/SceneBase.h"

class AppearDisappearMoveObject;
class SponsorChanceUI;

// The sponsorships: their list, the room of one of them, and how it ended.
class SponsorChanceScene : public SceneBase {
    COMPONENT(SponsorChanceScene, SceneBase)
    SCENE_INFO(SponsorChanceScene, SponsorChance)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override;

private:
    Task<> StartScene();
    void SetStatusBar();
    Task<> FadeIn_After();

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    Ref<SponsorChanceUI> _sponsorChanceUI;
};
