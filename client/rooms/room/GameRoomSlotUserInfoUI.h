/*
 * Describes a menu whose state is a slot number and an open flag, both set by SetEnableUI; the
 * dancer himself is not stored, as the slot may change hands while the menu is open.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/net/IPacketCallbackBase.h"
#include "protocol/Room.h"

class Button;
class Image;
class ObjectPositionTracker;
class Sprite;

// What a menu beside a dancer offers.
enum class SlotUserInfoButtonType : int { None, MasterDelegate, UserInfo, FriendAdd, ForcedExitRoom, VoiceChatMute };
DESCRIBED_ENUM(SlotUserInfoButtonType)

struct SlotUserInfoButton {
    // Ties a button to its meaning, so visibility goes by type and the order of the list doesn't
    // matter.
    RECORD(SlotUserInfoButton)
    SlotUserInfoButtonType _slotUserInfoButtonType{};
    Ref<Button> _button;
};

// The menu that a touch on another dancer opens beside him. There is one for all slots.
class GameRoomSlotUserInfoUI : public CommonBehaviour, public IPacketCallbackBase {
    COMPONENT(GameRoomSlotUserInfoUI, CommonBehaviour)
    PACKET_CALLBACK(FRIENDSHIPS_MINOR::AddFriendRequest)
public:
    bool IsOpen() const { return _isOpen; }
    // The defaults serve for closing. After a call to open, IsOpen() tells whether the menu really
    // appeared.
    void SetEnableUI(bool enable, int selectSlotIndex = -1, const Ref<Transform>& rootPositionObject = nullptr);

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void Wake() override;
    void OnDestroyed() override;

private:
    const Messages::RoomUserDancer* Dancer() const; // none when he has gone
    void ShowButtons(const Messages::RoomUserDancer& dancer);
    void OnClickMasterDelegate();
    void OnClickUserInfo();
    void OnClickFriendAdd();
    void OnClickForcedExitRoom();
    void OnClickVoiceChatMute();
    void OnClickClose();

    Ref<SceneObject> _uiGroup;
    std::vector<SlotUserInfoButton> _userInfoButtonList;
    Ref<ObjectPositionTracker> _objectPositionTracker;
    Ref<Image> _voiceChatMuteImage;
    // The first is shown while the dancer is muted, the second while he can be heard.
    Shared<Sprite> _voiceChatMuteOnSprite, _voiceChatMuteOffSprite;
    bool _isOpen = false;
    // Written by closing too: it is -1 after OnClickClose.
    int _currentSlotIndex = 1;
};
