#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Board.h"

class AvatarWindow;
class Button;
class Image;
class RecommendMacBoardAvatarItemUI;
class Sprite;
class TextLabel;

// Four people side by side; those whom somebody likes come page by page.
class RecommendMacBoardAvatar : public CommonBehaviour {
    COMPONENT(RecommendMacBoardAvatar, CommonBehaviour)
public:
    static constexpr int RowCountLimit = 4;
    void LoadData(RecommendType recommendType, const std::vector<Messages::AuthorDoc>& recommendList);
    void RefreshLikes(const std::vector<Messages::AuthorDoc>& recommendList); // of the same people

private:
    void SetAvatar(int page);
    size_t FirstShown() const { return static_cast<size_t>(_index) * RowCountLimit; }
    void CreateIndexList();
    int PageCount() const { return static_cast<int>(_viewList.size() + RowCountLimit - 1) / RowCountLimit; }
    void OnClickNextButton() { SetAvatar(_index + 1); }
    void OnClickPrevButton() { SetAvatar(_index - 1); }

    std::vector<Ref<RecommendMacBoardAvatarItemUI>> _recommendMacBoardUIItem; // the places
    Ref<Button> _baseIndexItem;                                               // the button of a page
    std::vector<Ref<SceneObject>> _arrowObjs;

    std::vector<Messages::AuthorDoc> _viewList;
    std::vector<Ref<Button>> _indexItemList;
    int _index = 0; // the page
};

// One of them: a touch opens his profile, his likes his newest post.
class RecommendMacBoardAvatarItemUI : public CommonBehaviour {
    COMPONENT(RecommendMacBoardAvatarItemUI, CommonBehaviour)
public:
    void SetItem(const Messages::AuthorDoc& author);
    void SetLikes(int64_t likes);
    void ClearData();

private:
    void OnClickAvatar();
    void OnClickLike();
    Task<> OpenLastPost();

    Ref<Image> _likeBg;
    Shared<Sprite> _likeSprite_M, _likeSprite_F;
    Ref<TextLabel> _likeCountText, _nickNameText;
    Ref<AvatarWindow> _avatar;
    int64_t _userSeq = 0;
    TaskHandle _opening;
};
