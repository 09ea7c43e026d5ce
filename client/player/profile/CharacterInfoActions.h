#pragma once

#include "client/net/PacketCallbackBase.h"
#include "client/net/PendingRequest.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Player.h"

class CanvasGroup;
class RectTransform;

// What the player can do with the user of a profile: a row of buttons that folds away. The first one that he sees in a
// run is open, so that he knows of it.
class CharacterInfoActions : public PacketCallbackBase {
    COMPONENT(CharacterInfoActions, PacketCallbackBase)
    PACKET_CALLBACK(PLAYER_MINOR::AddBlockUser, PLAYER_MINOR::RemoveBlockUser, FRIENDSHIPS_MINOR::AddFriendRequest,
                    FRIENDSHIPS_MINOR::NTFAcceptFriendRequest, FRIENDSHIPS_MINOR::NTFRejectFriendRequest,
                    FRIENDSHIPS_MINOR::NTFDeleteFriend)
public:
    void SetUser(const Messages::UserSimple& user); // he isn't the player
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void RefreshFriendAndBlock();
    void Fold(bool isOpen, float seconds);
    void OnClickFoldOutBtn() { Fold(!_isFoldedOut, 0.3f); }
    void OnClickAddFriend();
    Task<> AskForFriendship();
    void OnClickChat();
    void OnClickLetter();
    void OnClickAddBlockUser();
    void OnClickRemoveBlockUser();
    void OnClickReport();
    Task<> RefreshAfter(PendingRequest change);

    Ref<SceneObject> _friendSendIcon, _friendSentIcon, _friendIcon, _blockButton, _unblockButton;
    Ref<RectTransform> _foldOutBackground, _foldOutArrow;
    Ref<CanvasGroup> _foldOutGroup;
    float _foldedWidth = 72, _openWidth = 488;
    bool _isFoldedOut = true;
    TweenHandle _foldTween;
    TaskHandle _asking;
    Messages::UserSimple _user;
};
