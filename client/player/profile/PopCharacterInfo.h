/*
 * A popup that is also a receiver of packet results, declared for the SetProfileImage packet. It
 * is opened with the number of a user, and Load is a coroutine that takes the same number. The Set
 * methods take no arguments, so what they show has to come from members, among which _curUserInfo
 * holds a user's data by value as one message.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/Player.h"

class AvatarWindow;
class CharacterInfoActions;
class CharacterInfoContentsListPanelItem_Base;
class Image;
class InputField;
class Selectable;
class Slider;
class TextLabel;
class UserProfileUI;

// The profile of any user. On his own one the player changes his picture and his comment.
//
//     if (Ref<PopCharacterInfo> popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(userSeq);
class PopCharacterInfo : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCharacterInfo, PopUpBase)
    PACKET_CALLBACK(PLAYER_MINOR::SetProfileImage)
public:
    // The reference can be empty, so test it before calling OpenPopup, as the example above does.
    static Ref<PopCharacterInfo> CreatePopup();
    void OpenPopup(int64_t userSeq);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    Task<> Load(int64_t userSeq);
    void SetUser();
    void SetAvatar();
    void SetTexts();
    void SetLevel();
    void SetProfile();
    void SetPanels();
    void RefreshFollow();
    void OnClickFollow();
    Task<> FollowOrNot();
    void OnClickFam();
    void OnClickCouple();
    void OnClickProfileChange();
    void OnEndEditComment(const std::string& text);
    // The text is taken by value because a coroutine can outlive its caller: a reference such as
    // the one OnEndEditComment receives could dangle after the first suspension.
    Task<> SendComment(std::string comment);

    Ref<SceneObject> _uiGroup;
    Ref<AvatarWindow> _avatar;
    Ref<UserProfileUI> _profile;
    Ref<Image> _gradeImage;
    Ref<TextLabel> _nicknameText, _connectText, _coupleText, _famText, _levelText, _expText;
    Ref<Selectable> _coupleButton, _famButton;
    Ref<Slider> _expGauge;
    Ref<InputField> _commentField;
    std::vector<Ref<CharacterInfoContentsListPanelItem_Base>> _panelList;
    Ref<SceneObject> _profileChangeButton; // on the player's own profile
    Ref<CharacterInfoActions> _actions;    // on any other
    Ref<SceneObject> _followButton, _followingIcon, _notFollowingIcon;

    Messages::GetTargetUserDataRes _curUserInfo;
    TaskHandle _following;
};
