#pragma once

#include "client/net/PacketCallbackBase.h"
#include "engine/tween/TweenHandle.h"

// The button on the status bar that is there while a buff works.
class StatusBarBuffInfoUI : public PacketCallbackBase {
    COMPONENT(StatusBarBuffInfoUI, PacketCallbackBase)
    PACKET_CALLBACK(PLAYER_MINOR::GetUserBuffInfo)
public:
    StatusBarBuffInfoUI() { _state = RegistState::Awake_OnDestroy; }
    void SetBuffInfo(); // asks the servers what works
    void AppearAction() { GetObject().SetActive(true); }
    void DisappearAction() { GetObject().SetActive(false); }
    void OnClickBuffList();
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

protected:
    void Wake() override;

private:
    void UpdateUI_BuffIcon();

    Ref<SceneObject> _buffButtonGroup;
    TweenHandle _nextCheck;
};
