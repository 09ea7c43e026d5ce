/*
 * Loads the banner pictures into one shared asset and finds a picture by its banner's index.
 */
#include "client/shop/recommended/StoreRecommendBannerPresetAsset.h"

#include "client/app/language/TranslationAsset.h"
#include "client/shop/StoreProductUtility.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(StoreRecommendBannerImageInfo, _recommendBannerIndex, _recommendBannerSprite)
DESCRIBE_ASSET(StoreRecommendBannerPresetAsset, _noticeImageList)

static Shared<StoreRecommendBannerPresetAsset> presetAssetData;

void StoreProductUtility::LoadData() {
    presetAssetData = ResourceLoad::Load<StoreRecommendBannerPresetAsset>(
        "PresetAsset/StoreRecommendBanner", "PresetAsset/StoreRecommendBanner/StoreRecommendBanner.asset");
}

// The result points into the loaded asset's list, so it mustn't be kept beyond a reload.
const StoreRecommendBannerImageInfo* StoreProductUtility::GetNoticeImageInfo(int64_t bannerIndex) {
    // Before loading, or after a load that gave nothing, each banner simply has no picture.
    if (!presetAssetData) return nullptr;
    const auto& list = presetAssetData->_noticeImageList;
    // If an index stands there twice, the first entry wins.
    auto found = std::ranges::find(list, bannerIndex, &StoreRecommendBannerImageInfo::_recommendBannerIndex);
    return found == list.end() ? nullptr : &*found;
}
