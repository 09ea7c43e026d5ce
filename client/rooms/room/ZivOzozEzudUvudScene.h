#pragma once

#include "client/app/scenes/SceneBase.h"
#include "client/social/chat/IChatBubbles.h"

class AppearDisappearMoveUIObject;
class GameRoomBGController;
class GameRoomInfoUI;
class GameRoomPacketReceiver;
class GameRoomPlayerSlotController;

// A dance room, before a dance and after it. What happens there while it is open is drawn by GameRoomPacketReceiver.
class ZivOzozEzudUvudScene : public SceneBase, public IChatBubbles {
    COMPONENT(ZivOzozEzudUvudScene, SceneBase)
    SCENE_INFO(ZivOzozEzudUvudScene, ZivOzozEzudUvud)
public:
    const Ref<GameRoomPlayerSlotController>& PlayUserSlotController() const { return _playUserSlotController; }
    const Ref<::GameRoomInfoUI>& GameRoomInfoUI() const { return _gameroomInfoUI; }

    void PushChatMessage(int slotIndex, const std::string& message) override;
    void PushChatEmoticon(int slotIndex, int64_t emoticonIndex) override;
    void PushChatMotion(int slotIndex, const std::string& message, int64_t motionIndex) override;
    SceneType SceneAnew() const override;
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override {} // the way out is its button alone
    void OnPacketResult(PacketHeader header, int result) override;
    void OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType) override;

private:
    // The way in, step by step.
    Task<> EnterProcess();
    void RequestRoomData();
    void FadeIn_Before();
    void SetStatusBar();
    void SetSlots();
    Task<> FadeIn_After();
    void AddEntryPopUps();

    void BackMove();
    Task<> LeaveRoom();

    std::vector<Ref<AppearDisappearMoveUIObject>> _appearDisappearUIObjectList;
    Ref<GameRoomPlayerSlotController> _playUserSlotController;
    Ref<::GameRoomInfoUI> _gameroomInfoUI;
    Ref<GameRoomBGController> _gameRoomBGController;
    Ref<GameRoomPacketReceiver> _gameRoomPacketReceiver;
    TaskHandle _leaving;
    bool _hasGreeted = false; // from now on a proposal shows at once
};
