/*
 * Shows the profile of a user, the player himself or another. OpenPopup starts Load, which asks
 * the server for the data, keeps a copy in _curUserInfo and lets SetUser fill the parts from it.
 * Later changes, such as following or a new profile picture, are written into that copy first, and
 * then only the parts concerned are drawn again. The player's own profile can be edited, while
 * another user's has the action buttons.
 */
#include "client/player/profile/PopCharacterInfo.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/TimeUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/profile/PopProfileChange.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/community/couple/CoupleInfoPopUp.h"
#include "client/data/StringFilterUtility.h"
#include "client/fam/find/PopFamInfo.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/player/grade/LevelUtility.h"
#include "client/player/profile/CharacterInfoActions.h"
#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(PopCharacterInfo, _uiGroup, _avatar, _profile, _gradeImage, _nicknameText, _connectText, _coupleText, _famText,
         _coupleButton, _famButton, _levelText, _expText, _expGauge, _commentField, _panelList, _profileChangeButton,
         _actions, _followButton, _followingIcon, _notFollowingIcon, OnEndEditComment, OnClickProfileChange,
         OnClickFollow, OnClickFam, OnClickCouple)

using LanguageUtility::GetDescriptionFormat;

static PlayerPacket& Service() { return PacketManager::GetPacketProc<PlayerPacket>(); }

// Gathers the few fields that CharacterInfoActions needs for its requests and messages.
static Messages::UserSimple SimpleOf(const Messages::GetTargetUserDataRes& user) {
    Messages::UserSimple simple;
    simple.UserSeq = user.UserInfo.UserSeq;
    simple.UserNick = user.UserInfo.Nick;
    simple.ProfileInfo = user.UserInfo.ProfileInfo;
    simple.AvatarGender = user.Gender;
    simple.Level = user.UserInfo.Level;
    return simple;
}

Ref<PopCharacterInfo> PopCharacterInfo::CreatePopup() {
    return CreateFrom<PopCharacterInfo>("Popup/CharacterInfo/PopCharacterInfo");
}

void PopCharacterInfo::OpenPopup(int64_t userSeq) {
    OpenPop();
    // Hidden until the answer is there, so that the popup doesn't show blank or old contents
    // meanwhile.
    _uiGroup->SetActive(false);
    StartTask(Load(userSeq));
}

Task<> PopCharacterInfo::Load(int64_t userSeq) {
    // Without data there is nothing to show, so a failed request closes the popup.
    if (!co_await Service().RequestTargetUserData(userSeq).Succeeds()) co_return ClosePop();
    // The request leaves its answer in NetDataManager. From here on the popup works with its own
    // copy.
    _curUserInfo = NetDataManager::AnotherUserInfo();
    _uiGroup->SetActive(true);
    SetUser();
}

void PopCharacterInfo::SetUser() {
    // Decides between the two forms of the popup: the profile button and an editable comment for
    // the player, the actions for others.
    const bool isMe = _curUserInfo.UserInfo.UserSeq == NetDataManager::PlayerData().UserSeq;
    _profileChangeButton->SetActive(isMe);
    _commentField->SetInteractable(isMe);
    _commentField->SetCharacterLimit(Limits::Comment);
    const std::string& comment = _curUserInfo.UserInfo.Comment;
    _commentField->SetTextWithoutNotify(comment.empty() && !isMe ? "-" : comment); // the hint is for who may write
    _actions->GetObject().SetActive(!isMe);
    // CharacterInfoActions is only given users other than the player, as its SetUser requires.
    if (!isMe) _actions->SetUser(SimpleOf(_curUserInfo));
    SetAvatar();
    SetPanels();
    RefreshFollow();
    SetTexts();
    SetLevel();
    SetProfile();
}

void PopCharacterInfo::SetAvatar() {
    EquipAvatarInfo outfit(_curUserInfo.AvatarInfo);
    // The gender comes from the user's data and is set on the outfit before it is shown.
    outfit.Gender = _curUserInfo.Gender;
    const PlayerInfo& player = NetDataManager::PlayerData();
    // On his own profile the player sees the skin of the avatar he has equipped now.
    if (_curUserInfo.UserInfo.UserSeq == player.UserSeq) outfit.SetSkinOf(player.EquipAvatar);
    _avatar->Show(outfit);
}

void PopCharacterInfo::SetTexts() {
    const Messages::GetTargetUserDataRes& user = _curUserInfo;
    _nicknameText->SetText(user.UserInfo.Nick);
    _connectText->SetText(
        TimeUtility::GetLanguage_ConnectState(user.Location, NetworkUtility::ToDateTime(user.ConnectTime)));
    const bool isInFam = FamSimpleInfo(user.FamInfo).IsJoined;
    _coupleText->SetText(user.HasCoupleUser ? user.OtherCoupleUserNick : "-");
    // The button works only with a partner, so OnClickCouple can use CoupleInfo without a check of
    // its own. The fam button is guarded in the same way.
    _coupleButton->SetInteractable(user.HasCoupleUser);
    _famText->SetText(isInFam ? user.FamInfo.FamName : "-");
    _famButton->SetInteractable(isInFam);
}

void PopCharacterInfo::OnClickCouple() {
    if (auto popup = CoupleInfoPopUp::CreatePopup())
        popup->OpenPop(_curUserInfo.CoupleInfo.CoupleSeq, /*isPreview=*/false, {});
}

void PopCharacterInfo::OnClickFam() {
    if (auto popup = PopFamInfo::CreatePopup()) popup->Open(FamInfo(_curUserInfo.FamInfo));
}

void PopCharacterInfo::SetLevel() {
    const Messages::UserInfo& user = _curUserInfo.UserInfo;
    _levelText->SetText(GetDescriptionFormat("result_lv", user.Level));
    _expGauge->SetValue(LevelUtility::GetExpRatio(user.Level, user.LevelExp));
    _expText->SetText(GetDescriptionFormat("result_exp", LevelUtility::GetExpPercent(user.Level, user.LevelExp)));
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, user.DancerGrade);
}

void PopCharacterInfo::SetProfile() {
    _profile->SetProfile(_curUserInfo.UserInfo.ProfileInfo, _curUserInfo.UserInfo.UserSeq, _curUserInfo.Gender);
}

void PopCharacterInfo::SetPanels() {
    for (const Ref<CharacterInfoContentsListPanelItem_Base>& panel : _panelList) {
        // Each panel decides by the user's data whether it shows. A hidden one isn't given the
        // data, so it may still hold older values.
        bool isShown = panel->CheckActiveItem(_curUserInfo);
        panel->GetObject().SetActive(isShown);
        if (isShown) panel->SetBaseData(_curUserInfo);
    }
}

// For Mine the whole button is hidden; otherwise the icon tells whether the player already follows
// the user.
void PopCharacterInfo::RefreshFollow() {
    FollowIconState state = _curUserInfo.FollowIconState;
    _followButton->SetActive(state != FollowIconState::Mine);
    _followingIcon->SetActive(state == FollowIconState::AlreadyFollow);
    _notFollowingIcon->SetActive(state == FollowIconState::NotFollow);
}

void PopCharacterInfo::PacketResultCallback(PacketHeader, int result) {
    // The new ProfileInfo is the player's, so it must not be put on another user's profile.
    if (!Succeeded(result) || _curUserInfo.UserInfo.UserSeq != NetDataManager::PlayerData().UserSeq) return;
    _curUserInfo.UserInfo.ProfileInfo = NetDataManager::PlayerData().ProfileInfo;
    SetProfile();
}

// Editing can end without being submitted; the stored comment then comes back. Only submitted text
// goes to the filter.
void PopCharacterInfo::OnEndEditComment(const std::string& text) {
    if (!_commentField->WasSubmitted()) // what isn't kept doesn't stay in sight, either
        return _commentField->SetTextWithoutNotify(NetDataManager::PlayerData().Comment);
    std::string comment;
    // The filter writes its result into comment, and that is what is sent, not the raw text.
    if (StringFilterUtility::IsValidString(StringFilterUtility::FilterType::BoardMessageCannotNewLine, text, comment,
                                           {.useErrorMsg = true}))
        StartTask(SendComment(comment));
}

Task<> PopCharacterInfo::SendComment(std::string comment) {
    if (!co_await Service().RequestSetComment(comment).Succeeds()) co_return;
    // Stored only after success, since OnEndEditComment takes the text to restore from here.
    NetDataManager::PlayerData().Comment = comment;
    _commentField->SetTextWithoutNotify(comment);
}

void PopCharacterInfo::OnClickProfileChange() {
    if (Ref<PopProfileChange> popup = PopProfileChange::CreatePopup()) popup->OpenPopup();
}

void PopCharacterInfo::OnClickFollow() {
    // Quick clicks don't send a second request while the first one is running.
    if (!_following.IsRunning()) _following = StartTask(FollowOrNot());
}

Task<> PopCharacterInfo::FollowOrNot() {
    const int64_t user = _curUserInfo.UserInfo.UserSeq;
    // Taken before the request, because FollowIconState is overwritten below and the message must
    // still tell what was done: true means that the player has just stopped following.
    const bool follows = _curUserInfo.FollowIconState == FollowIconState::AlreadyFollow;
    PendingRequest request = follows ? Service().RequestUnFollowUser(user) : Service().RequestFollowUser(user);
    if (!co_await std::move(request).Succeeds()) co_return;
    _curUserInfo.FollowCount = NetDataManager::AnotherUserInfo().FollowCount; // as the answer has told just now
    _curUserInfo.FollowIconState = NetDataManager::AnotherUserInfo().FollowIconState;
    SnackMessageUtility::SetSnackMessage(GetDescriptionFormat(
        follows ? "msg_snack_Follow_cancel" : "msg_snack_Follow_success", _curUserInfo.UserInfo.Nick));
    // The panels hold copies of the user's data, so they must be given the new FollowCount.
    SetPanels();
    RefreshFollow();
}
