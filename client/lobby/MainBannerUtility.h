#pragma once

#include "engine/core/Asset.h"
#include "engine/core/DateTime.h"
#include "protocol/Enums.h"

#include <string_view>

class SkeletonData;
class Sprite;
class TranslationSkeletonAsset;
class TranslationSpriteAsset;

// How a banner leads on, and where to.

struct MainBannerImageInfo {
    RECORD(MainBannerImageInfo)
    int _mainBannerIndex = 0; // the banner's number
    Shared<TranslationSpriteAsset> _mainBannerSprite;
    Shared<TranslationSkeletonAsset> _mainBannerSpine;
};

// The pictures of all banners, which are downloaded.
class MainBannerAsset : public Asset {
public:
    RECORD(MainBannerAsset)
    std::vector<MainBannerImageInfo> _noticeImageList;
};

namespace MainBannerUtility {

void LoadData(); // when the packages are there
const MainBannerImageInfo* GetNoticeImageInfo(int64_t mainBannerIndex);

// In the player's language, or none.
Shared<Sprite> GetNoticeSprite(int64_t mainBannerIndex);
Shared<SkeletonData> GetNoticeSpine(int64_t mainBannerIndex);

MoveValue GetMoveValue(std::string_view name); // None for anything else
DateTime GetDate(int64_t packedDate);          // as the servers send it, with its kind in the highest bits

} // namespace MainBannerUtility
