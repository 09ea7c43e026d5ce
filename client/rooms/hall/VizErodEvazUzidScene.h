#pragma once

#include "client/app/scenes/SceneBase.h"
#include "client/rooms/IGameRoomHall.h"
#include "client/rooms/hall/ChannelConnector.h"

class AppearDisappearMoveUIObject;
class AvatarWindow;
class RoomPassWordPopUp;
class VizErodEvazUzidUI;

// The dance hall: the channels, the rooms of the one where the player is, and all ways into a room.
class VizErodEvazUzidScene : public SceneBase, public IGameRoomHall {
    COMPONENT(VizErodEvazUzidScene, SceneBase)
    SCENE_INFO(VizErodEvazUzidScene, VizErodEvazUzid)
public:
    void ConnectChannel(int channelID);
    // A room of the present channel. Without a password it asks for that of a private one.
    void GameRoomJoin(int joinRoomID, std::string password);
    void SearchRoom(int channelIndex, int roomIndex, std::string password); // by the numbers that players see
    bool IsEntered() const override { return _isEntered; }
    void FollowFriendRoom(int64_t friendUserSeq) override;
    TaskHandle InviteGameRoom(int channelIndex, int roomIndex, int64_t host) override;

    void BackMove(bool checkChannelInfo); // to the lobby
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override { BackMove(/*checkChannelInfo=*/false); }
    void OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType) override;

private:
    // The way in, step by step.
    Task<> StartVizErodEvazUzidScene();
    void FadeIn_Before();
    void ForgetTutorialOfRoom();
    Task<> FadeIn_After();
    void SetStatusBar();
    void DisConnectSocketAndClearNetData();
    Task<> EnterHall();
    void BeginTutorial();
    void TellWhyPlayerIsBack();
    void CheckAddSequencePopUpGroup();

    Task<> ChannelSocketConnectProcess(int channelID);
    Task<> ChannelConnectAndJoinRoomProcess(int channelID, int roomID, std::string password, int64_t host = 0);
    Task<> FollowFriendRoomProcess(int64_t friendUserSeq);
    Task<> GameRoomJoinProcess(int roomID, std::string accessSecurityCode);

    std::vector<Ref<AppearDisappearMoveUIObject>> _appearDisappearUIObjectList;
    Ref<VizErodEvazUzidUI> _vizErodEvazUzidUI;
    Ref<RoomPassWordPopUp> _roomPassWordPopUp;
    Ref<AvatarWindow> _avatar;

    ChannelConnector _connector;
    TaskHandle _joining, _following;
    bool _isEntered = false;
};
