#pragma once

#include "client/app/scenes/SceneBase.h"

class AppearDisappearMoveObject;
class WardrobeScreen;

// A scene in which the player dresses up: his way back leads through the question whether he keeps what he has on.
class WardrobeScene : public SceneBase {
    COMPONENT(WardrobeScene, SceneBase)
public:
    explicit WardrobeScene(SceneType sceneType = SceneType::None) : SceneBase(sceneType) {}
    void SceneExit() override;
    void FoldoutActionBtnGroup(bool appear, bool action); // its small menu; without `action` at once

protected:
    void Start() override;
    void EscapeInput() override;
    void OnNetworkError(PacketHeader header, const std::string& errorMsg) override;

    virtual Task<> Prepare() { co_return; } // while it is still dark
    virtual void Greet() {}                 // once everything has slid in

private:
    Task<> Begin();
    void PrepareStatusBar();

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    Ref<WardrobeScreen> _screen;
    std::string _titleKey;
};
