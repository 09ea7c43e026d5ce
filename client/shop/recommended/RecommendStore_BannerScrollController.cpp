/*
 * Picks the banners that suit the player, draws them and leads a click to the right tab of the
 * shop. LoadData filters the servers' list and hands on only indexes; each cell looks its banner
 * up again by index and keeps a copy. A click checks the end time, turns the banner's product type
 * and table index into a ShopPlace, and selects that place in the shop.
 */
#include "client/shop/recommended/RecommendStore_BannerScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/TranslationAsset.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/Store_CategoriesGroup.h"
#include "client/shop/recommended/StoreRecommendBannerPresetAsset.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Image.h"

DESCRIBE(RecommendStore_BannerScrollController)
DESCRIBE(RecommendStore_BannerScrollItem, _bannerImage, _titleText, _descriptionText, OnClickBanner)

using BannerInfo = Messages::StorePackageRecommendBannerInfo;
using Category = PopStore::StoreCategory;

// ---- Those for the player

static bool CheckBannerInfo(const BannerInfo& banner) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const int64_t now = NetDataManager::ServerTime().ticks;
    // Both ends belong to the range: with LevelMin 10 and LevelMax 20, levels 10 and 20 pass and
    // 21 fails.
    auto isWithin = [](auto least, auto value, auto most) { return least <= value && value <= most; };
    const GenderType gender = banner.Gender;
    // A player whose gender is None gets no banner, whatever the banner asks for.
    return isWithin(banner.FrDt, now, banner.ToDt) && player.Gender != GenderType::None &&
           (gender == GenderType::P || gender == player.Gender) &&
           isWithin(banner.StarGradeMin, player.DancerGrade, banner.StarGradeMax) &&
           isWithin(banner.LevelMin, player.Level, banner.LevelMax) &&
           isWithin(banner.VipMin, player.Vip, banner.VipMax);
}

void RecommendStore_BannerScrollController::LoadData() {
    std::vector<int64_t> banners;
    for (const BannerInfo& banner : NetDataManager::StoreProductNetData().RecommendBannerInfoList)
        if (CheckBannerInfo(banner)) banners.push_back(banner.Index);
    ShowBanners(std::move(banners));
}

// ---- A banner

static void ShowText(CommonText& text, const std::string& key) {
    // A banner without a key hides its label.
    text.SetEnabled(!key.empty());
    text.SetLanguage(key);
}

void RecommendStore_BannerScrollItem::UpdateContent(int64_t bannerIndex) {
    const BannerInfo* info = NetDataManager::StoreProductNetData().GetRecommendBannerInfo(bannerIndex);
    // Copied, so that a later click acts on the banner that was drawn. Without one the cell is
    // blank and OnClickBanner does nothing.
    _bannerInfo = info ? std::optional(*info) : std::nullopt;
    ShowText(*_titleText, info ? info->TitleKey : "");
    ShowText(*_descriptionText, info ? info->DescriptionKey : "");
    const StoreRecommendBannerImageInfo* image = StoreProductUtility::GetNoticeImageInfo(bannerIndex);
    const bool isPicture = info && info->ImageType == ImageType::Image;
    // When a link of this chain is missing the sprite is set to null, so a reused cell doesn't
    // keep the previous banner's picture.
    _bannerImage->SetSprite(
        isPicture && image && image->_recommendBannerSprite ? image->_recommendBannerSprite->GetSprite() : nullptr);
}

// ---- Following it

namespace {

// The default category None means that there is nowhere to go, which is why an empty return is
// enough below.
struct ShopPlace {
    Category category = Category::None;
    int TabIndex = 0, ShortCutIndex = 0;
};

ShopPlace PlaceOfEvent(int tableIndex) {
    const auto package = StoreProductUtility::GetStorePackageEventTableData(tableIndex);
    if (!package) return {};
    // The package's own category picks the tab. Index 12 in Starter becomes Package, the Starter
    // tab, shortcut 12.
    switch (package->StoreEventPackageCategory) {
    case StoreEventPackageCategory::Event: return {Category::Package, PackageStore_TabGroup::Event, tableIndex};
    case StoreEventPackageCategory::Starter: return {Category::Package, PackageStore_TabGroup::Starter, tableIndex};
    default: return {};
    }
}

// Where it is sold; no category when that isn't known.
ShopPlace PlaceOf(const BannerInfo& banner) {
    using enum SharedDefine_Store::StoreProductType;
    const int index = banner.TableIndex;
    switch (banner.StoreProductType) {
    case Ruby: return {Category::Goods, GoodsStore_TabGroup::Ruby};
    case Item:
    case GameRoomSkin: return {Category::Item, ItemStore_TabGroup::Normal};
    // The index serves as both tab and shortcut: 3 gives Daily, tab 3, shortcut 3.
    case PackageDaily: return {Category::Daily, index, index};
    case PackageEvent: return PlaceOfEvent(index);
    case PackageRelay:
        // An index that isn't in the relay table leads nowhere, rather than to a tab without that
        // package.
        if (!StoreProductUtility::GetStorePackageRelayTableData(index)) return {};
        return {Category::Package, PackageStore_TabGroup::Relay, index};
    default: return {};
    }
}

} // namespace

void RecommendStore_BannerScrollItem::OnClickBanner() {
    if (!_bannerInfo) return;
    // The list is filtered only when it is loaded, so a banner can run out while it is on show.
    if (DateTime(_bannerInfo->ToDt) <= NetDataManager::ServerTime())
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("MainBanner_EventFinish"));
    const ShopPlace place = PlaceOf(*_bannerInfo);
    if (place.category != Category::None)
        GetComponentInParent<PopStore>()->CategoryGroup().SelectStoreCategory(place.category, place.TabIndex,
                                                                              place.ShortCutIndex);
}
