/*
 * Draws a post, in the list of a board or in a popup, and handles the taps on it. SetItem keeps a
 * copy in _curInfo, from which the drawing and the click handlers work, so it must run before
 * them. Deleting and liking send requests, the other actions open popups. The controller at the
 * end passes a board's documents to the table.
 */
#include "client/community/board/PromotionMacBoardScrollItemUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/base/CommonUtility.h"
#include "client/community/MacBoardPacket.h"
#include "client/community/board/PopMacBoardWritePost.h"
#include "client/community/mail/PopMailWrite.h"
#include "client/fam/FamCrestUI.h"
#include "client/fam/find/PopFamInfo.h"
#include "client/net/PacketManager.h"
#include "client/social/friends/PopReport.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Text.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;

DESCRIBE(PromotionMacBoardScrollItemUI, _bgImg, _userBg_M, _userBg_F, _userBg_Secret, _famBg, _nameText, _postText,
         _postDeatilTagText, _likeCountText, _famLevelText, _userProfile, _famCrest, _normalGroup, _famGroup,
         _likeGroup, _genderIconImg_M, _genderIconImg_F, _meIconObject, _deletePostIconObject, _reportPostIconObject,
         _sceretMessageObject, _likeIconObject, OnClickFamInfo, OnClickDeletePost, OnClickModifyPost, OnClickReportPost,
         OnClickSecretMessage, OnClickLike)
DESCRIBE(PromotionMacBoardScrollItem)
DESCRIBE(PromotionMacBoardScrollController)

static MacBoardPacket& Service() { return PacketManager::GetPacketProc<MacBoardPacket>(); }

// A cell can be given another post later, so each icon and group is switched on or off explicitly;
// one left out would keep the state of the post before.
void PromotionMacBoardScrollItemUI::SetItem(const PromotionMacBoardScrollItemInfo& info, bool isPop) {
    _curInfo = info;
    _isPop = isPop;
    const bool isFam = info.BbsType == BbsType::Fam;
    _bgImg->SetSprite(Ground());
    _nameText->SetText(info.Name);
    _postText->SetText(Text::Replace(info.Msg, "\n", " ")); // or it would leave its bubble
    _meIconObject->SetActive(info.IsMe);
    _deletePostIconObject->SetActive(info.IsMe && !isPop);
    _reportPostIconObject->SetActive(!info.IsMe && !isPop);
    _normalGroup->SetActive(!isFam);
    _famGroup->SetActive(isFam);
    // Likes are shown for posts that are neither a fam's nor anonymous.
    _likeGroup->SetActive(!isFam && !info.IsAnonymous());
    _sceretMessageObject->SetActive(info.IsAnonymous() && !info.IsMe);
    if (isFam)
        ShowFamPost();
    else
        ShowUserPost();
}

const Shared<Sprite>& PromotionMacBoardScrollItemUI::Ground() const {
    // The board goes before the gender, so a Secret post has the same ground for everyone. On the
    // other boards whatever isn't F gets _userBg_M.
    if (_curInfo.BbsType == BbsType::Fam) return _famBg;
    if (_curInfo.BbsType == BbsType::Secret) return _userBg_Secret;
    return _curInfo.UserInfo.AvatarGender == GenderType::F ? _userBg_F : _userBg_M;
}

void PromotionMacBoardScrollItemUI::ShowUserPost() {
    const GenderType gender = _curInfo.UserInfo.AvatarGender;
    _postDeatilTagText->SetText(_curInfo.AgeTag + " / " + _curInfo.HobbyTag + " / " + _curInfo.InterestTag);
    // Two separate tests: a gender that is neither M nor F shows no icon at all.
    _genderIconImg_M->SetActive(gender == GenderType::M);
    _genderIconImg_F->SetActive(gender == GenderType::F);
    _likeCountText->SetText(CommonUtility::ConvertToSimbolNumber(_curInfo.LikeCount));
    // Only the gender is handed to the profile of an anonymous author. This returns early, so the
    // profile button isn't set below.
    if (_curInfo.IsAnonymous()) return _userProfile->SetProfileAnonymous(gender);
    _userProfile->SetProfile(_curInfo.UserInfo, /*useLevel=*/true);
    _userProfile->SetActiveProfileBtn(!_curInfo.IsMe);
}

void PromotionMacBoardScrollItemUI::ShowFamPost() {
    _famCrest->SetFam(_curInfo.FamSeq);
    _famLevelText->SetText(LanguageUtility::GetDescriptionFormat("fam_level_condition", _curInfo.FamLevel));
}

void PromotionMacBoardScrollItemUI::OnClickFamInfo() {
    // The handlers check the state again themselves and don't rely on hidden icons.
    if (_curInfo.BbsType != BbsType::Fam || _isPop) return;
    if (auto popup = PopFamInfo::CreatePopup()) popup->Open(_curInfo.FamSeq);
}

void PromotionMacBoardScrollItemUI::OnClickDeletePost() {
    if (!_curInfo.IsMe || _isPop) return;
    // Board and number are copied into the callback, as _curInfo may hold another post by the time
    // the player confirms.
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("board_pop_post_delete_msg"),
                                               {this, [board = _curInfo.BbsType, post = _curInfo.DocSeq] {
                                                    // The cell doesn't remove itself;
                                                    // PromotionMacBoardPanel redraws the list when the
                                                    // answer is there.
                                                    Service().RequestDeleteBbsDocument(board, post);
                                                }});
}

void PromotionMacBoardScrollItemUI::OnClickModifyPost() {
    if (!_curInfo.IsMe || _isPop) return;
    // A ModifiedDocSeq other than 0 makes the writer change this post instead of adding one.
    if (auto popup = PopMacBoardWritePost::CreatePopup())
        popup->Open({.Board = _curInfo.BbsType, .DocType = _curInfo.DocType, .ModifiedDocSeq = _curInfo.DocSeq});
}

void PromotionMacBoardScrollItemUI::OnClickReportPost() {
    if (_isPop) return;
    // For a fam's post UserSeq carries the number of the fam, not of a user; GroupType and BbsType
    // go along with it.
    if (auto popup = PopReport::CreatePopup())
        popup->OpenPopup({.UserSeq = _curInfo.BbsType == BbsType::Fam ? _curInfo.FamSeq : _curInfo.UserInfo.UserSeq,
                          .GroupType = UserReportGroupType::Bbs,
                          .NickName = _curInfo.Name,
                          .BbsType = _curInfo.BbsType,
                          .BbsDocSeq = _curInfo.DocSeq});
}

void PromotionMacBoardScrollItemUI::OnClickSecretMessage() {
    if (auto popup = PopMailWrite::CreatePopup())
        popup->Open(_curInfo.UserInfo, PopMailWrite::TargetModeType::Anonymous);
}

void PromotionMacBoardScrollItemUI::OnClickLike() {
    if (_curInfo.IsMe) return SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_board_post_like_fail2"));
    // One like at a time: taps during a running request are dropped.
    if (!_liking.IsRunning()) _liking = StartTask(Like());
}

// The heart jumps at once; the count follows with the answer.
Task<> PromotionMacBoardScrollItemUI::Like() {
    Tween::Scale(_likeIconObject->GetTransform(), {Vector3{1.7f, 1.7f, 1}, Vector3{1, 1, 1}}, 0.45f,
                 {.ease = TweenEaseType::easeOutBack});
    // The nickname of an anonymous author isn't passed on; the general name takes its place.
    const std::string author =
        _curInfo.IsAnonymous() ? GetDescription("character_nickname_secrect") : _curInfo.UserInfo.UserNick;
    // Nothing is drawn after the wait. The panel and PopRecommendMacPost listen for
    // LikeBbsDocument themselves and show the stored post again.
    co_await Service().RequestLikeBbsDocument(_curInfo.BbsType, _curInfo.DocSeq, author);
}

void PromotionMacBoardScrollController::LoadData(BbsType bbsType, const std::vector<Messages::BbsDoc>& docList) {
    // _bbsType is empty before the first load, which thus counts as another board. Reloading the
    // same board keeps the position, so the player isn't thrown back to the top when a further
    // page arrives.
    if (_bbsType != bbsType) ResetScrollPosition();
    _bbsType = bbsType;
    TableViewController::LoadData({docList.begin(), docList.end()});
}
