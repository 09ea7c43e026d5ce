#pragma once

#include "client/lobby/MainBannerUtility.h"
#include "client/ui/lists/TableViewCell.h"
#include "protocol/Player.h"

class CommonText;
class Image;
class MainCenterMenuUI;
class SkeletonGraphic;

// A banner of the lobby. A touch follows it to a web page or to a place in the game.
class MainNoticeScrollItem : public TableViewCell<int64_t> {
    COMPONENT(MainNoticeScrollItem, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t mainBannerIndex) override;

private:
    void SetPicture();
    void OnClickNotice();
    void MoveBannerScene(MoveValue place);

    Ref<Image> _mainImage;
    Ref<SkeletonGraphic> _spine;
    Ref<CommonText> _titleText, _descriptionText;
    Ref<SceneObject> _saleIconObject;
    Ref<MainCenterMenuUI> _mainCenterMenuUI;

    std::optional<Messages::MainbannerInfo> bannerInfo;
};
