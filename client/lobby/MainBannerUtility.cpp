/*
 * Finds the pictures of a banner by its number, and reads a banner's move value and packed date.
 * LoadData must have run first: until then, and for an unknown number or an entry without that
 * picture, the picture getters return null.
 */
#include "client/lobby/MainBannerUtility.h"

#include "client/app/language/TranslationAsset.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(MainBannerImageInfo, _mainBannerIndex, _mainBannerSprite, _mainBannerSpine)
DESCRIBE_ASSET(MainBannerAsset, _noticeImageList)

static Shared<MainBannerAsset> mainBannerAsset;

void MainBannerUtility::LoadData() {
    mainBannerAsset =
        ResourceLoad::Load<MainBannerAsset>("ResourceTable/MainBanner", "ResourceTable/MainBanner/MainBanner.asset");
}

// The result points into the loaded asset, so don't keep it over another LoadData, which replaces
// that asset.
const MainBannerImageInfo* MainBannerUtility::GetNoticeImageInfo(int64_t mainBannerIndex) {
    if (!mainBannerAsset) return nullptr;
    const auto& list = mainBannerAsset->_noticeImageList;
    auto found = std::ranges::find(list, mainBannerIndex, &MainBannerImageInfo::_mainBannerIndex);
    return found == list.end() ? nullptr : &*found;
}

Shared<Sprite> MainBannerUtility::GetNoticeSprite(int64_t mainBannerIndex) {
    const MainBannerImageInfo* info = GetNoticeImageInfo(mainBannerIndex);
    return info && info->_mainBannerSprite ? info->_mainBannerSprite->GetSprite() : nullptr;
}

Shared<SkeletonData> MainBannerUtility::GetNoticeSpine(int64_t mainBannerIndex) {
    const MainBannerImageInfo* info = GetNoticeImageInfo(mainBannerIndex);
    return info && info->_mainBannerSpine ? info->_mainBannerSpine->GetSkeletonData() : nullptr;
}

MoveValue MainBannerUtility::GetMoveValue(std::string_view name) {
    return ParseEnum<MoveValue>(name).value_or(MoveValue::None);
}

DateTime MainBannerUtility::GetDate(int64_t packedDate) {
    // Clears the two highest bits and leaves the ticks: 0x4000000000000064 becomes 100.
    constexpr int64_t TickBits = 0x3FFF'FFFF'FFFF'FFFF;
    return DateTime(packedDate & TickBits);
}
