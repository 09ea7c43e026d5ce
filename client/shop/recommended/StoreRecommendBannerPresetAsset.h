#pragma once

#include "engine/core/Asset.h"

class TranslationSpriteAsset;

struct StoreRecommendBannerImageInfo {
    RECORD(StoreRecommendBannerImageInfo)
    int _recommendBannerIndex = 0; // the banner's number
    Shared<TranslationSpriteAsset> _recommendBannerSprite;
};

// The pictures of all banners in the shop, which are downloaded.
class StoreRecommendBannerPresetAsset : public Asset {
public:
    RECORD(StoreRecommendBannerPresetAsset)
    std::vector<StoreRecommendBannerImageInfo> _noticeImageList;
};
