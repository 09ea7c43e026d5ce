#include "client/lobby/MainNoticeScrollController.h"

#include "client/lobby/MainBannerNetData.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/net/NetDataManager.h"

DESCRIBE(MainNoticeScrollController)

void MainNoticeScrollController::LoadData() {
    const MainBannerNetData& banners = NetDataManager::MainBannerNetData();
    const auto grade = NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade;
    std::vector<int64_t> shown;
    for (const Messages::MainbannerInfo& banner : banners.mainBannerList)
        if (banner.LimitShoppingMallGrade <= grade) shown.push_back(banner.Index);

    AppearAction();
    ShowBanners(std::move(shown));
    if (!banners.IsValied()) DisAppearAction();
}
