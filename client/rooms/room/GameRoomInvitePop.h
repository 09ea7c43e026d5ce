#pragma once

#include "client/rooms/room/GameRoomInviteItem.h"
#include "client/ui/PopUpBase.h"

// Whom the master of a room can ask to come: his partner, his fam and his friends.
class GameRoomInvitePop : public PopUpBase {
    COMPONENT(GameRoomInvitePop, PopUpBase)
public:
    enum class TabType : int { None, Couple, Fam, Friend, All };

    void OpenPop(std::string message); // which goes with every invitation
    void SetTab(TabType tabType);
    bool IsOpen() const { return GetObject().IsActive(); }
    void Invite(GameRoomInvitee& user);

private:
    Task<> LoadList();

    Ref<GameRoomInviteList> _inviteList;
    Ref<SceneObject> _emptyInvite;
    TabType _curTab = TabType::None;
    std::string _message;
    TaskHandle _loading;
};
DESCRIBED_ENUM(GameRoomInvitePop::TabType)
