#pragma once

#include "client/community/board/PromotionMacBoardScrollItemInfo.h"
#include "client/ui/lists/TableViewController.h"
#include "client/ui/lists/TableViewRow.h"

class FamCrestUI;
class Image;
class Sprite;
class TextLabel;
class UserProfileUI;

// A post with all that can be done to it.
class PromotionMacBoardScrollItemUI : public TableViewCell<PromotionMacBoardScrollItemInfo> {
    COMPONENT(PromotionMacBoardScrollItemUI, TableViewCell<PromotionMacBoardScrollItemInfo>)
public:
    void UpdateContent(const PromotionMacBoardScrollItemInfo& info) override { SetItem(info, /*isPop=*/false); }
    // In a popup it can't be changed, reported or deleted there.
    void SetItem(const PromotionMacBoardScrollItemInfo& info, bool isPop);

private:
    void ShowUserPost();
    void ShowFamPost();
    const Shared<Sprite>& Ground() const;

    void OnClickFamInfo();
    void OnClickDeletePost();
    void OnClickModifyPost();
    void OnClickReportPost();
    void OnClickSecretMessage();
    void OnClickLike();
    Task<> Like();

    Ref<Image> _bgImg;
    Shared<Sprite> _userBg_M, _userBg_F, _userBg_Secret, _famBg;
    Ref<TextLabel> _nameText, _postText, _postDeatilTagText, _likeCountText, _famLevelText;
    Ref<UserProfileUI> _userProfile;
    Ref<FamCrestUI> _famCrest;
    Ref<SceneObject> _normalGroup, _famGroup, _likeGroup;
    Ref<SceneObject> _genderIconImg_M, _genderIconImg_F, _meIconObject;
    Ref<SceneObject> _deletePostIconObject, _reportPostIconObject, _sceretMessageObject;
    Ref<Image> _likeIconObject;

    PromotionMacBoardScrollItemInfo _curInfo;
    bool _isPop = false;
    TaskHandle _liking;
};

// Several posts side by side.
class PromotionMacBoardScrollItem : public TableViewRow<PromotionMacBoardScrollItemInfo> {
    COMPONENT(PromotionMacBoardScrollItem, TableViewRow<PromotionMacBoardScrollItemInfo>)
};

// The posts of a board, one below the other.
class PromotionMacBoardScrollController : public TableViewController<PromotionMacBoardScrollItemInfo> {
    COMPONENT(PromotionMacBoardScrollController, TableViewController<PromotionMacBoardScrollItemInfo>)
public:
    void LoadData(BbsType bbsType, const std::vector<Messages::BbsDoc>& docList); // another board begins at its top

private:
    std::optional<BbsType> _bbsType;
};
