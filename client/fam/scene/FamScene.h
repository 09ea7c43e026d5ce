#pragma once

#include "client/player/FollowsPlayer.h"
#include "client/statusbar/StatusBarScene.h"

class FamSceneFindFamPanel;
class FamSceneJoinFamPanel;

// Who has no fam finds one here, and everybody else is at home. Whatever may have changed that asks the servers again.
class FamScene : public FollowsPlayer<StatusBarScene> {
    COMPONENT(FamScene, FollowsPlayer<StatusBarScene>)
    SCENE_INFO(FamScene, Fam)
public:
    void SceneExit() override;

protected:
    Task<> Prepare() override;
    void OnPlayerChanged(const PlayerChanges& news) override;
    void OnPacketResult(PacketHeader header, int result) override;
    void OnNetworkError(PacketHeader header, const std::string& errorMsg) override;

private:
    enum class ViewModeType { None, FindFam, JoinFam };

    Task<> FollowDays(); // the points of the day begin anew with each
    Task<> EnterAnew();
    void UpdateViewMode();
    void CloseView();

    Ref<FamSceneFindFamPanel> _findFamPanel;
    Ref<FamSceneJoinFamPanel> _joinFamPanel;

    ViewModeType _curViewMode = ViewModeType::None;
};
