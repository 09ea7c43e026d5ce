#pragma once

#include "client/statusbar/StatusBarScene.h"

class WardrobeScreen;

// A scene in which the player dresses up: every way out leads through the question whether he keeps what he has on.
class WardrobeScene : public StatusBarScene {
    COMPONENT(WardrobeScene, StatusBarScene)
public:
    explicit WardrobeScene(SceneType sceneType = SceneType::None) : StatusBarScene(sceneType) {}
    TaskHandle LeaveFor(SceneType target) override;
    void SceneExit() override;
    void FoldoutActionBtnGroup(bool appear, bool action); // its small menu; without `action` at once

protected:
    Task<> Prepare() override;
    void Leave() override;
    void OnNetworkError(PacketHeader header, const std::string& errorMsg) override;

private:
    Ref<WardrobeScreen> _screen;
};
