#pragma once

#include "client/statusbar/StatusBarScene.h"

class SponsorChanceUI;

// The sponsorships: their list, the room of one of them, and how it ended.
class SponsorChanceScene : public StatusBarScene {
    COMPONENT(SponsorChanceScene, StatusBarScene)
    SCENE_INFO(SponsorChanceScene, SponsorChance)
public:
    SceneType SceneAnew() const override; // nobody comes back into the room of a sponsor
    void SceneExit() override;

protected:
    void EscapeInput() override;
    void OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType) override;
    Task<> Prepare() override;
    Task<> Greet() override;
    void Leave() override;

private:
    Ref<SponsorChanceUI> _sponsorChanceUI;
};
