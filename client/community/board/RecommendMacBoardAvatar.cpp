/*
 * Shows recommended users as avatars, page by page. LoadData keeps the list, builds a button for
 * each page and shows the first; SetAvatar spreads the authors of a page over the fixed places. A
 * place opens the profile of its user or, with the like button, fetches his last post and hands
 * over to PopRecommendMacPost.
 */
#include "client/community/board/RecommendMacBoardAvatar.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/base/CommonUtility.h"
#include "client/community/MacBoardPacket.h"
#include "client/community/board/PopRecommendMacPost.h"
#include "client/net/PacketManager.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RecommendMacBoardAvatar, _recommendMacBoardUIItem, _baseIndexItem, _arrowObjs, OnClickNextButton,
         OnClickPrevButton)
DESCRIBE(RecommendMacBoardAvatarItemUI, _likeBg, _likeSprite_M, _likeSprite_F, _likeCountText, _nickNameText, _avatar,
         OnClickAvatar, OnClickLike)

void RecommendMacBoardAvatar::LoadData(RecommendType recommendType,
                                       const std::vector<Messages::AuthorDoc>& recommendList) {
    _viewList = recommendList;
    for (const auto& arrow : _arrowObjs) arrow->SetActive(recommendType != RecommendType::RandomUser);
    CreateIndexList();
    SetAvatar(0);
}

void RecommendMacBoardAvatar::CreateIndexList() {
    // The buttons of the list before must go first, or they would remain beside the new ones.
    for (const auto& button : _indexItemList) DestroyNow(button->GetObject());
    _indexItemList.clear();
    // The base item is only a pattern for the copies and stays hidden itself.
    _baseIndexItem->GetObject().SetActive(false);
    if (PageCount() < 2) return; // nothing to choose
    for (int page = 0; page < PageCount(); ++page) {
        _indexItemList.push_back(Instantiate(_baseIndexItem, _baseIndexItem->GetObject().Parent()));
        _indexItemList.back()->GetObject().SetActive(true);
        _indexItemList.back()->onClick.Add({this, [this, page] { SetAvatar(page); }});
    }
}

void RecommendMacBoardAvatar::SetAvatar(int page) {
    // If PageCount is 0, the upper bound would be -1 and the range reversed, which std::clamp
    // doesn't allow; std::max makes it 0. With 3 pages, 5 becomes 2 and -1 becomes 0.
    _index = std::clamp(page, 0, std::max(0, PageCount() - 1));
    for (size_t i = 0; i < _indexItemList.size(); ++i)
        _indexItemList[i]->SetInteractable(static_cast<int>(i) != _index);
    // Places without an author are cleared: starting at 3 in a list of 5, three places show
    // authors 3 and 4 and the last one is hidden.
    size_t next = FirstShown();
    for (const auto& place : _recommendMacBoardUIItem) {
        if (next < _viewList.size())
            place->SetItem(_viewList[next]);
        else
            place->ClearData();
        ++next;
    }
}

// Writes only the counts, so the avatars aren't dressed again. The new list must have the same
// authors in the same order, or the likes would appear under the wrong names.
void RecommendMacBoardAvatar::RefreshLikes(const std::vector<Messages::AuthorDoc>& recommendList) {
    _viewList = recommendList;
    size_t next = FirstShown();
    for (const auto& place : _recommendMacBoardUIItem)
        if (next < _viewList.size()) place->SetLikes(_viewList[next++].Like);
}

void RecommendMacBoardAvatarItemUI::SetItem(const Messages::AuthorDoc& author) {
    const Messages::UserSimple& user = author.Content.User;
    const GenderType gender = user.AvatarGender;
    // ClearData may have hidden this place on a shorter page.
    GetObject().SetActive(true);
    _userSeq = user.UserSeq;
    _likeBg->SetSprite(gender == GenderType::F ? _likeSprite_F : _likeSprite_M);
    SetLikes(author.Like);
    _nickNameText->SetText(user.UserNick);
    EquipAvatarInfo outfit(gender);
    outfit.SetEquipAvatarInfo(author.Content.Avatar);
    _avatar->Show(outfit);
    if (_avatar->Avatar()) _avatar->Avatar()->MyMotion();
}

void RecommendMacBoardAvatarItemUI::SetLikes(int64_t likes) {
    _likeCountText->SetText(CommonUtility::ConvertToSimbolNumber(likes));
}

void RecommendMacBoardAvatarItemUI::ClearData() {
    _userSeq = 0;
    _avatar->Hide();
    GetObject().SetActive(false);
}

void RecommendMacBoardAvatarItemUI::OnClickAvatar() {
    if (auto popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(_userSeq);
}

void RecommendMacBoardAvatarItemUI::OnClickLike() {
    if (!_opening.IsRunning()) _opening = StartTask(OpenLastPost());
}

Task<> RecommendMacBoardAvatarItemUI::OpenLastPost() {
    // Kept before the wait, as the place may show another user when the answer comes.
    const int64_t author = _userSeq;
    const RequestResult result =
        co_await PacketManager::GetPacketProc<MacBoardPacket>().RequestGetLastBbsDocument(author);
    result.ShowLoss();
    // Open itself decides between post and profile, so an answer without a post is enough.
    if (result.IsAnswered()) PopRecommendMacPost::CreatePopup()->Open(author);
}
