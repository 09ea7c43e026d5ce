#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Player.h"

class AvatarWindow;
class CanvasGroup;
class CharacterInfoContentsListPanelItem_Base;
class Image;
class InputField;
class Slider;
class TextLabel;
class UserProfileUI;

// The profile of any user, and what the player can do with him. On his own one he changes his picture and his comment.
//
//     if (Ref<PopCharacterInfo> popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(userSeq);
class PopCharacterInfo : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCharacterInfo, PopUpBase)
    PACKET_CALLBACK(PLAYER_MINOR::SetProfileImage, PLAYER_MINOR::AddBlockUser, PLAYER_MINOR::RemoveBlockUser,
                    PLAYER_MINOR::FollowUser, PLAYER_MINOR::UnFollowUser, FRIENDSHIPS_MINOR::AddFriendRequest,
                    FRIENDSHIPS_MINOR::NTFAcceptFriendRequest)
public:
    static Ref<PopCharacterInfo> CreatePopup();
    void OpenPopup(int64_t userSeq);
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

private:
    Task<> Load(int64_t userSeq);
    void SetUser();
    void SetTexts();
    void SetLevel();
    void SetProfile();
    void SetPanels();
    void RefreshFriendAndBlock();
    void RefreshFollow();
    void ShowFollow(const char* snackKey);
    Task<> SendComment(std::string comment);
    void Fold(bool isOpen, float seconds);

    void OnEndEditComment(const std::string& text);
    void OnClickProfileChange();
    void OnClickAddFriend();
    void OnClickChat();
    void OnClickAddBlockUser();
    void OnClickRemoveBlockUser();
    void OnClickReport();
    void OnClickFoldOutBtn();
    void OnClickFollow();
    void AddBlockUser();
    void RemoveBlockUser();

    Ref<SceneObject> _uiGroup;
    Ref<AvatarWindow> _avatar;
    Ref<UserProfileUI> _profile;
    Ref<Image> _gradeImage;
    Ref<TextLabel> _nicknameText, _connectText, _coupleText, _famText, _levelText, _expText;
    Ref<Slider> _expGauge;
    Ref<InputField> _commentField;
    std::vector<Ref<CharacterInfoContentsListPanelItem_Base>> _panelList;

    Ref<SceneObject> _profileChangeButton, _bottomGroup;
    Ref<SceneObject> _friendSendIcon, _friendSentIcon, _friendIcon, _blockButton, _unblockButton;
    Ref<SceneObject> _followButton, _followingIcon, _notFollowingIcon;
    Ref<RectTransform> _foldOutBackground, _foldOutArrow, _foldOutGroup;
    Ref<CanvasGroup> _foldOutAlpha;
    bool _isFoldedOut = true;
    TweenHandle _foldTween;

    Messages::GetTargetUserDataRes _curUserInfo;
};
