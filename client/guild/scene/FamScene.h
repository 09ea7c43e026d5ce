#pragma once

#include "client/app/scenes/SceneBase.h"

class AppearDisappearMoveObject;
class FamSceneFindFamPanel;
class FamSceneJoinFamPanel;

// Who has no fam finds one here, and everybody else is at home. Whatever may have changed that asks the servers again.
class FamScene : public SceneBase {
    COMPONENT(FamScene, SceneBase)
    SCENE_INFO(FamScene, Fam)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override;
    void OnPacketResult(PacketHeader header, int result) override;
    void OnNetworkError(PacketHeader header, const std::string& errorMsg) override;

private:
    enum class ViewModeType { None, FindFam, JoinFam };

    Task<> Begin();
    void SetStatusBar();
    void UpdateViewMode();
    void CloseView();

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    Ref<FamSceneFindFamPanel> _findFamPanel;
    Ref<FamSceneJoinFamPanel> _joinFamPanel;

    ViewModeType _curViewMode = ViewModeType::None;
};
