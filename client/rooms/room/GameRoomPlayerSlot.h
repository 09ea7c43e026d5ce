#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Room.h"

class AvatarCanvas;
class AvatarController;
class AvatarWindow;
class Button;
class GameRoomPlayerPartsChangeAction;
class GameRoomSlotUserInfoUI;
class Graphic;

// What is seen of a slot when its dancer belongs to a team.
struct TeamColorSlotObject {
    RECORD(TeamColorSlotObject)
    ::TeamColor TeamColorType{};
    Ref<SceneObject> SlotObject;
};

// The place of one dancer in a room. It keeps nothing of the room: every call draws a part of it as the room now is.
class GameRoomPlayerSlot : public CommonBehaviour {
    COMPONENT(GameRoomPlayerSlot, CommonBehaviour)
public:
    int SlotIndex() const { return _slotIndex; }
    Ref<AvatarController> AvatarWrapper() const; // none while nobody is seen there
    bool IsPlayMotion() const { return _isPlayMotion; }

    void UpdateSlotData(); // all of it
    void UpdateReadyState();
    void UpdateSlotState(); // taken or free, locked, the team
    void UpdateMaster();
    void UpdateCoupleInfo();
    void UpdateFamInfo();
    void UpdateUserInfo();
    void DoChangeSkinDirection(); // the dancer changes clothes; the newest ones count
    void RemoveAvatar();

    static void ShowNamePlate(AvatarController& avatar, const Messages::RoomUserDancer& dancer, int side = 0);

    void PushChatMessage(const std::string& message);
    void PushChatMotion(const std::string& message, int64_t motionIndex);
    void PushChatEmoticon(int64_t emoticonIndex);

private:
    const Messages::RoomUserDancer* Slot() const;   // none when the room has no such slot
    const Messages::RoomUserDancer* Dancer() const; // none when nobody stands there
    void ShowAvatar();
    void OnClickSlot();
    void OnClickCharacter();
    void OnClickObserverPlayerTarget(); // in a room in three dimensions its camera follows him

    int _slotIndex = 0;
    Ref<AvatarWindow> _avatarWindow;
    Ref<Transform> _slotUserInfoUITargetTransform;
    Ref<SceneObject> _hasUserGroup, _emptyGroup, _emptySlotLockImage, _emptySlotOpenImage;
    std::vector<TeamColorSlotObject> _teamColorSlotObjectList;
    Ref<Button> _slotOpenCloseButton, _slotUserInfoButton;
    Ref<Graphic> _slotUserInfoTouch;
    Ref<SceneObject> _readyImage, _masterObject;
    Ref<GameRoomSlotUserInfoUI> _gameRoomSlotUserInfoUI;
    Ref<GameRoomPlayerPartsChangeAction> _gameRoomPlayerPartsChangeAction;

    bool _isPlayMotion = false;
};
