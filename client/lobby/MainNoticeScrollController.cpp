/*
 * Picks the banners whose grade limit the player's mall grade reaches, in list order, and hands
 * their indices to the base list.
 */
#include "client/lobby/MainNoticeScrollController.h"

#include "client/lobby/MainBannerNetData.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/net/NetDataManager.h"

DESCRIBE(MainNoticeScrollController)

void MainNoticeScrollController::LoadData() {
    const auto grade = NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade;
    std::vector<int64_t> shown;
    for (const Messages::MainbannerInfo& banner : NetDataManager::MainBannerNetData().mainBannerList)
        if (banner.LimitShoppingMallGrade <= grade) shown.push_back(banner.Index);

    // Read before the move below, which leaves the vector's content unspecified.
    const bool isAnyShown = !shown.empty();
    AppearAction();
    ShowBanners(std::move(shown));
    if (!isAnyShown) DisAppearAction();
}
