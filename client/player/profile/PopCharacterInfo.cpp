#include "client/player/profile/PopCharacterInfo.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/TimeUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/UserProfileUI.h"
#include "client/avatar/profile/PopProfileChange.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/player/grade/LevelUtility.h"
#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/UserChatRoomInfo.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/social/friends/InviteUserData.h"
#include "client/social/friends/PopReport.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopCharacterInfo, _uiGroup, _avatar, _profile, _gradeImage, _nicknameText, _connectText, _coupleText, _famText,
         _levelText, _expText, _expGauge, _commentField, _panelList, _profileChangeButton, _bottomGroup,
         _friendSendIcon, _friendSentIcon, _friendIcon, _blockButton, _unblockButton, _followButton, _followingIcon,
         _notFollowingIcon, _foldOutBackground, _foldOutArrow, _foldOutGroup, _foldOutAlpha, OnEndEditComment,
         OnClickProfileChange, OnClickAddFriend, OnClickChat, OnClickAddBlockUser, OnClickRemoveBlockUser,
         OnClickReport, OnClickFoldOutBtn, OnClickFollow)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

static PlayerPacket& Service() { return PacketManager::GetPacketProc<PlayerPacket>(); }

static bool IsFirstCharacterInfoPopEnter() { // in this run: then the player sees what is folded away later
    static bool isFirst = true;
    return std::exchange(isFirst, false);
}

Ref<PopCharacterInfo> PopCharacterInfo::CreatePopup() {
    return CreateFrom<PopCharacterInfo>("Popup/CharacterInfo/PopCharacterInfo");
}

void PopCharacterInfo::OpenPopup(int64_t userSeq) {
    OpenPop();
    _uiGroup->SetActive(false);
    StartTask(Load(userSeq));
}

Task<> PopCharacterInfo::Load(int64_t userSeq) {
    if (!co_await Service().RequestTargetUserData(userSeq).Succeeds()) co_return ClosePop();
    _curUserInfo = NetDataManager::AnotherUserInfo();
    _uiGroup->SetActive(true);
    SetUser();
}

void PopCharacterInfo::SetUser() {
    const bool isMe = _curUserInfo.UserInfo.UserSeq == NetDataManager::PlayerData().UserSeq;
    EquipAvatarInfo outfit(_curUserInfo.AvatarInfo);
    outfit.Gender = static_cast<GenderType>(_curUserInfo.Gender);
    _avatar->Show(outfit);
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, _curUserInfo.UserInfo.DancerGrade);
    _profileChangeButton->SetActive(isMe);
    _bottomGroup->SetActive(!isMe);
    if (!isMe && !IsFirstCharacterInfoPopEnter()) Fold(/*isOpen=*/false, 0);
    _commentField->SetInteractable(isMe);
    SetPanels();
    RefreshFriendAndBlock();
    RefreshFollow();
    SetTexts();
    SetLevel();
    SetProfile();
}

void PopCharacterInfo::SetTexts() {
    const Messages::GetTargetUserDataRes& user = _curUserInfo;
    _commentField->SetTextWithoutNotify(user.UserInfo.Comment);
    _nicknameText->SetText(user.UserInfo.Nick);
    _connectText->SetText(
        TimeUtility::GetLanguage_ConnectState(user.Location, NetworkUtility::ToDateTime(user.ConnectTime)));
    _coupleText->SetText(user.HasCoupleUser ? user.OtherCoupleUserNick : "-");
    _famText->SetText(FamSimpleInfo(user.FamInfo).IsJoined ? user.FamInfo.FamName : "-");
}

void PopCharacterInfo::SetLevel() {
    const Messages::UserInfo& user = _curUserInfo.UserInfo;
    _levelText->SetText(GetDescriptionFormat("result_lv", user.Level));
    _expGauge->SetValue(LevelUtility::GetExpRatio(user.Level, user.LevelExp));
    _expText->SetText(GetDescriptionFormat("result_exp", LevelUtility::GetExpPercent(user.Level, user.LevelExp)));
}

void PopCharacterInfo::SetProfile() {
    _profile->SetProfile(_curUserInfo.UserInfo.ProfileInfo, _curUserInfo.UserInfo.UserSeq,
                         static_cast<GenderType>(_curUserInfo.Gender));
}

void PopCharacterInfo::SetPanels() {
    for (const Ref<CharacterInfoContentsListPanelItem_Base>& panel : _panelList) {
        bool isShown = panel->CheckActiveItem(_curUserInfo);
        panel->GetObject().SetActive(isShown);
        if (isShown) panel->SetBaseData(_curUserInfo);
    }
}

void PopCharacterInfo::RefreshFriendAndBlock() {
    const int64_t user = _curUserInfo.UserInfo.UserSeq;
    const FriendNetData& friends = NetDataManager::FriendNetData();
    const bool isBlocked = NetDataManager::PlayerData().IsBlockUser(user);
    const bool isFriend = friends.IsFriend(user), isAsked = !isFriend && !isBlocked && friends.IsFriendRequest(user);
    _blockButton->SetActive(!isBlocked);
    _unblockButton->SetActive(isBlocked);
    _friendIcon->SetActive(isFriend);
    _friendSentIcon->SetActive(isAsked);
    _friendSendIcon->SetActive(!isFriend && !isAsked);
}

void PopCharacterInfo::RefreshFollow() {
    auto state = static_cast<FollowIconState>(_curUserInfo.FollowIconState);
    _followButton->SetActive(state != FollowIconState::Mine);
    _followingIcon->SetActive(state == FollowIconState::AlreadyFollow);
    _notFollowingIcon->SetActive(state == FollowIconState::NotFollow);
}

void PopCharacterInfo::ShowFollow(const char* snackKey) {
    _curUserInfo.FollowCount = NetDataManager::AnotherUserInfo().FollowCount;
    _curUserInfo.FollowIconState = NetDataManager::AnotherUserInfo().FollowIconState;
    SnackMessageUtility::SetSnackMessage(GetDescriptionFormat(snackKey, _curUserInfo.UserInfo.Nick));
    SetPanels();
    RefreshFollow();
}

void PopCharacterInfo::PacketResultCallback(PacketHeader header, int result) {
    using Messages::AddFriendRequestResult;
    if (header == FRIENDSHIPS_MINOR::AddFriendRequest && IsResult(result, AddFriendRequestResult::Blocked))
        return OnClickRemoveBlockUser();
    if (!Succeeded(result)) return;
    if (header == PLAYER_MINOR::SetProfileImage) {
        _curUserInfo.UserInfo.ProfileInfo = NetDataManager::PlayerData().ProfileInfo;
        SetProfile();
    } else if (header == PLAYER_MINOR::FollowUser) {
        ShowFollow("msg_snack_Follow_success");
    } else if (header == PLAYER_MINOR::UnFollowUser) {
        ShowFollow("msg_snack_Follow_cancel");
    } else {
        RefreshFriendAndBlock();
    }
}

void PopCharacterInfo::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
}

// The comment

void PopCharacterInfo::OnEndEditComment(const std::string& text) {
    std::string comment;
    if (StringFilterUtility::IsValidString(StringFilterUtility::FilterType::BoardMessageCannotNewLine, text, comment,
                                           {.useErrorMsg = true}) &&
        _commentField->WasSubmitted())
        StartTask(SendComment(comment));
}

Task<> PopCharacterInfo::SendComment(std::string comment) {
    if (!co_await Service().RequestSetComment(comment).Succeeds()) co_return;
    NetDataManager::PlayerData().Comment = comment;
    _commentField->SetTextWithoutNotify(comment);
}

// What the player can do with the user

void PopCharacterInfo::OnClickProfileChange() {
    if (Ref<PopProfileChange> popup = PopProfileChange::CreatePopup()) popup->OpenPopup();
}

void PopCharacterInfo::OnClickAddFriend() {
    PacketManager::GetPacketProc<FriendshipsPacket>().RequestAddFriendRequest(_curUserInfo.UserInfo.UserSeq);
}

void PopCharacterInfo::OnClickChat() {
    const Messages::UserInfo& user = _curUserInfo.UserInfo;
    const ChatNetData& chat = NetDataManager::ChatNetData();
    const Ref<PopChatRoom>& popup = ChatManager::Instance()->PopChatRoom();
    for (const auto& room : chat.GetUserChatRoomInfo()) {
        const std::vector<Messages::ChatUser> others = room->GetOtherUserList();
        if (others.size() != 1 || others.front().Data.UserSeq != user.UserSeq) continue;
        popup->OpenPop(room->ChatRoomSeq());
        return ClosePop();
    }
    popup->OpenPop(chat.WorldChatRoomSeq());
    popup->ChatRoomWindow().OpenTempChatRoom(
        {{user.UserSeq, user.Nick, user.ProfileInfo, user.Level, _curUserInfo.Gender}});
    ClosePop();
}

void PopCharacterInfo::OnClickAddBlockUser() {
    std::string text = GetDescriptionFormat("block_confirm", _curUserInfo.UserInfo.Nick) + "\n\n" +
                       GetDescription("msg_block_notice1") + "\n" + GetDescription("msg_block_notice2");
    MessageBoxUtility::MessageBoxConfirmCancel(text, {this, &PopCharacterInfo::AddBlockUser});
}

void PopCharacterInfo::OnClickRemoveBlockUser() {
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescriptionFormat("msg_unblock", _curUserInfo.UserInfo.Nick),
                                               {this, &PopCharacterInfo::RemoveBlockUser});
}

void PopCharacterInfo::AddBlockUser() { Service().RequestAddBlockUser(_curUserInfo.UserInfo.UserSeq); }
void PopCharacterInfo::RemoveBlockUser() { Service().RequestRemoveBlockUser(_curUserInfo.UserInfo.UserSeq); }

void PopCharacterInfo::OnClickReport() {
    if (Ref<PopReport> popup = PopReport::CreatePopup())
        popup->OpenPopup({.UserSeq = _curUserInfo.UserInfo.UserSeq, .NickName = _curUserInfo.UserInfo.Nick});
}

void PopCharacterInfo::OnClickFollow() {
    const int64_t user = _curUserInfo.UserInfo.UserSeq;
    if (static_cast<FollowIconState>(_curUserInfo.FollowIconState) == FollowIconState::AlreadyFollow)
        Service().RequestUnFollowUser(user);
    else
        Service().RequestFollowUser(user);
}

// The buttons fold out

void PopCharacterInfo::OnClickFoldOutBtn() { Fold(!_isFoldedOut, 0.3f); }

void PopCharacterInfo::Fold(bool isOpen, float seconds) {
    constexpr float Small = 72, Large = 408;
    _isFoldedOut = isOpen;
    _foldTween.Cancel();
    _foldOutGroup->GetObject().SetActive(true);
    _foldTween = Tween::Value(this, {isOpen ? 0.0f : 1.0f, isOpen ? 1.0f : 0.0f}, seconds, [this](float part) {
        _foldOutBackground->SetWidth(Small + (Large - Small) * part);
        _foldOutArrow->SetLocalEulerAngles({0, 0, 180 * (part - 1)});
        _foldOutAlpha->SetAlpha(part);
        _foldOutGroup->GetObject().SetActive(part > 0);
    });
}
