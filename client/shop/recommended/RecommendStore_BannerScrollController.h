#pragma once

#include "client/ui/lists/BannerScrollController.h"
#include "protocol/Purchase.h"

class CommonText;
class Image;

// The banners that the servers have chosen for the player.
class RecommendStore_BannerScrollController : public BannerScrollController {
    COMPONENT(RecommendStore_BannerScrollController, BannerScrollController)
public:
    void LoadData();
};

// One of them. It leads to the tab that sells what it shows.
class RecommendStore_BannerScrollItem : public TableViewCell<int64_t> {
    COMPONENT(RecommendStore_BannerScrollItem, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t bannerIndex) override;

private:
    void OnClickBanner();

    Ref<Image> _bannerImage;
    Ref<CommonText> _titleText, _descriptionText;
    std::optional<Messages::StorePackageRecommendBannerInfo> _bannerInfo;
};
