#include "client/community/CoupleStoreUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/ObjectTemplate.h"

using namespace CoupleStoreUtility;
using enum CoupleCostumeSlotType;

static constexpr auto Folder = "Couple/";

CostumeRow CoupleStoreUtility::GetCoupleCostumeTableData(int64_t index) {
    return CSVDataManager::COUPLE_COSTUME.Find(index);
}

template <class T>
static TableRow<T> LookOf(const CSVDictionary<int64_t, T>& table, int64_t index, CoupleCostumeSlotType kind) {
    const CostumeRow costume = GetCoupleCostumeTableData(index);
    return costume && costume->ContainsSlotType(kind) ? table.Find(costume->CostumeIndex) : nullptr;
}

TableRow<Couple_RingCSVData> CoupleStoreUtility::GetCoupleRingTableData(int64_t index) {
    return LookOf(CSVDataManager::COUPLE_RING, index, Ring);
}

TableRow<Couple_WallpaperCSVData> CoupleStoreUtility::GetCoupleWallpaperTableData(int64_t index) {
    return LookOf(CSVDataManager::COUPLE_WALLPAPER, index, Wallpaper);
}

TableRow<Couple_PoseMotionCSVData> CoupleStoreUtility::GetCouplePoseMotionTableData(int64_t index) {
    return LookOf(CSVDataManager::COUPLE_POSEMOTION, index, PoseMotion);
}

TableRow<Couple_RegistrationCSVData> CoupleStoreUtility::GetCoupleRegistrationTableData(int64_t index) {
    return LookOf(CSVDataManager::COUPLE_REGISTRATION, index, Registration);
}

int64_t CoupleStoreUtility::GetEquipCoupleCostumeIndex(const std::vector<int64_t>& equips,
                                                       CoupleCostumeSlotType slotType) {
    int64_t found = 0;
    for (int64_t index : equips) {
        const CostumeRow costume = GetCoupleCostumeTableData(index);
        if (costume && costume->ContainsSlotType(slotType)) found = index;
    }
    return found;
}

int64_t CoupleStoreUtility::GetEquipCoupleRingIndex(const std::vector<int64_t>& equips) {
    const int64_t ring = GetEquipCoupleCostumeIndex(equips, Ring);
    return ring ? ring : DEFAULT_COUPLECOSTUME_RING;
}

// ---- On sale

BadgeType CoupleStoreUtility::GetCoupleCostumeBadge(int64_t index) {
    auto badge = CSVDataManager::COUPLESTORE_BADGEMASTER.First([index](const CoupleStoreBadgeMasterCSVData& row) {
        return row.BadgeType != BadgeType::None && row.CoupleCostumeTableData &&
               row.CoupleCostumeTableData->Index == index;
    });
    return badge ? badge->BadgeType : BadgeType::None;
}

TableRow<CoupleStoreSaleCSVData> CoupleStoreUtility::GetSaleInfo_Costume(const Couple_CostumeCSVData& costume) {
    return CSVDataManager::COUPLESTORE_SALE.First(
        [&costume, badge = GetCoupleCostumeBadge(costume.Index)](const CoupleStoreSaleCSVData& sale) {
            return sale.CoupleCostumeSlotType == costume.CoupleCostumeSlotType && sale.BadgeType == badge;
        });
}

int CoupleStoreUtility::GetSaleValue(const Couple_CostumeCSVData& costume) {
    const TableRow<CoupleStoreSaleCSVData> sale = GetSaleInfo_Costume(costume);
    return sale ? sale->SaleValue : 0;
}

bool CoupleStoreUtility::CheckSaleEvent_Costume(const Couple_CostumeCSVData& costume) {
    return GetSaleValue(costume) > 0;
}

bool CoupleStoreUtility::CheckSaleEvent_Store(bool newSalePass) {
    return bool(CSVDataManager::COUPLESTORE_SALE.First([=](const CoupleStoreSaleCSVData& sale) {
        return !newSalePass || (sale.BadgeType != BadgeType::new1 && sale.BadgeType != BadgeType::new2);
    }));
}

bool CoupleStoreUtility::CheckSaleEvent_Target(BadgeType badgeType) {
    return bool(CSVDataManager::COUPLESTORE_SALE.First(
        [=](const CoupleStoreSaleCSVData& sale) { return sale.BadgeType == badgeType; }));
}

bool CoupleStoreUtility::CheckSaleEvent_Target(CoupleCostumeSlotType slotType) {
    return bool(CSVDataManager::COUPLESTORE_SALE.First(
        [=](const CoupleStoreSaleCSVData& sale) { return sale.CoupleCostumeSlotType == slotType; }));
}

std::vector<PeriodType> CoupleStoreUtility::GetDefaultCostumePeriodTypes(BadgeType badge, bool isReverse) {
    if (badge == BadgeType::hot) return {PeriodType::Infinity};
    std::vector periods{PeriodType::Day7, PeriodType::Day30, PeriodType::Infinity};
    if (isReverse) std::ranges::reverse(periods);
    return periods;
}

int CoupleStoreUtility::GetCostumePrice(int price, PeriodType periodType, BadgeType badge) {
    constexpr float BestPriceRate = 1.5f;
    const int64_t times = periodType == PeriodType::Infinity ? 10 : periodType == PeriodType::Day30 ? 3 : 1;
    int64_t sum = price * times;
    if (badge == BadgeType::best) sum = static_cast<int64_t>(static_cast<float>(sum) * BestPriceRate);
    return static_cast<int>(std::clamp<int64_t>(sum, INT_MIN, INT_MAX));
}

int CoupleStoreUtility::GetCostumeSalePrice(const Couple_CostumeCSVData& costume, PeriodType periodType) {
    const int64_t price = GetCostumePrice(costume.Price, periodType, GetCoupleCostumeBadge(costume.Index));
    const int sale = GetSaleValue(costume);
    if (sale < 1) return static_cast<int>(price);
    return static_cast<int>(std::max<int64_t>(0, price - std::abs(price * sale / 100)));
}

std::string CoupleStoreUtility::ToStringPeriodLanguage(PeriodType periodType) {
    if (periodType != PeriodType::Day7 && periodType != PeriodType::Day30 && periodType != PeriodType::Infinity)
        return EnumName(periodType);
    return LanguageUtility::GetDescription("shopping_period_" + std::to_string(static_cast<int>(periodType) - 1));
}

// ---- What lowers a price

bool CoupleStoreUtility::IsValidCostumeTicket(const CostumeRow& targetItem, const Shared<OwnObtainItemInfo>& ownTicket,
                                              bool useErrorMsg) {
    if (!targetItem || !ownTicket) return false;
    if (ownTicket->CheckExpireTime()) return true;
    if (useErrorMsg)
        SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescription("notice_pop_shopping_updated_costumeticket_period_end"));
    return false;
}

bool CoupleStoreUtility::IsValidCoupon(const SelectItemList& selectItemList, const Shared<OwnObtainItemInfo>& ownCoupon,
                                       int& discountValue) {
    discountValue = 0;
    auto coupon = ownCoupon ? ownCoupon->GetTableData<ItemShoppingMallCouponCSVData>() : nullptr;
    if (!coupon || coupon->CouponType != ItemShopCouponType::Couple || !ownCoupon->CheckExpireTime()) return false;
    int64_t sum = 0;
    for (const auto& [costume, period] : selectItemList)
        if (coupon->IsValidTargetPriceType(costume->PriceType)) sum += GetCostumeSalePrice(*costume, period);
    if (sum <= 0 || sum < coupon->MinConditionBuyPrice) return false;
    discountValue = static_cast<int>(coupon->GetDiscountPrice(coupon->TargetPriceType(), sum));
    return true;
}

bool CoupleStoreUtility::IsValidCouponToCostume(const ItemShoppingMallCouponCSVData& coupon,
                                                const Couple_CostumeCSVData& costume) {
    return coupon.IsValidTargetPriceType(costume.PriceType) && !CheckSaleEvent_Costume(costume);
}

// ---- What they look like

static Shared<Sprite> FromAtlas(const std::string& kind, const std::string& file, bool isBuiltIn,
                                const std::string& name) {
    const std::string folder = Folder + kind, path = folder + "/" + kind + "_" + file;
    auto atlas = isBuiltIn ? ResourceLoad::Load<SpriteAtlas>(path)
                           : ResourceLoad::Load<SpriteAtlas>(folder, path + ".spriteatlas");
    return atlas ? atlas->GetSprite(name) : nullptr;
}

static Shared<ObjectTemplate> LoadObject(const std::string& kind, const std::string& name, bool isBuiltIn) {
    const std::string folder = Folder + kind, path = folder + "/" + name;
    return isBuiltIn ? ResourceLoad::Load<ObjectTemplate>(path) : ResourceLoad::Load<ObjectTemplate>(folder, path);
}

Shared<Sprite> CoupleStoreUtility::GetCoupleCostumeThumb(const Couple_CostumeCSVData& costume) {
    if (costume.CoupleCostumeSlotType == None) return nullptr;
    return FromAtlas(EnumName(costume.CoupleCostumeSlotType), costume.FileFolder, /*isBuiltIn=*/false, costume.Thumb);
}

Shared<Sprite> CoupleStoreUtility::GetCoupleRingIconSprite(int64_t index) {
    const auto ring = GetCoupleRingTableData(index);
    return ring ? FromAtlas("Ring", ring->FilePath, ring->IsDefaultResource, ring->IconFileName) : nullptr;
}

Shared<Sprite> CoupleStoreUtility::GetCoupleWallpaperSprite(int64_t index) {
    const auto paper = GetCoupleWallpaperTableData(index);
    return paper ? FromAtlas("Wallpaper", paper->FilePath, paper->IsDefaultResource, paper->CoupleBGFileName) : nullptr;
}

static Shared<Sprite> RegistrationPart(int64_t index, std::string Couple_RegistrationCSVData::*part) {
    const auto card = GetCoupleRegistrationTableData(index);
    return card ? FromAtlas("Registration", card->FilePath, card->IsDefaultResource, (*card).*part) : nullptr;
}

Shared<Sprite> CoupleStoreUtility::GetCoupleRegestrationTitleSprite(int64_t index) {
    return RegistrationPart(index, &Couple_RegistrationCSVData::TitleFileName);
}
Shared<Sprite> CoupleStoreUtility::GetCoupleRegistrationFrameSprite(int64_t index) {
    return RegistrationPart(index, &Couple_RegistrationCSVData::FrameFileName);
}
Shared<Sprite> CoupleStoreUtility::GetCoupleRegistrationBGSprite(int64_t index) {
    return RegistrationPart(index, &Couple_RegistrationCSVData::InfoBGFileName);
}
Shared<Sprite> CoupleStoreUtility::GetCoupleInfoProfileSprite(int64_t index) {
    return RegistrationPart(index, &Couple_RegistrationCSVData::ProfileFileName);
}
Shared<Sprite> CoupleStoreUtility::GetCoupleInfoCPSprite(int64_t index) {
    return RegistrationPart(index, &Couple_RegistrationCSVData::CPFileName);
}
Shared<Sprite> CoupleStoreUtility::GetCoupleInfoDateSprite(int64_t index) {
    return RegistrationPart(index, &Couple_RegistrationCSVData::DateFileName);
}

Shared<ObjectTemplate> CoupleStoreUtility::GetCoupleRingNameTag(int64_t index) {
    const auto ring = GetCoupleRingTableData(index);
    return ring ? LoadObject("Ring", ring->RingNameTag, ring->IsDefaultResource) : nullptr;
}

Shared<ObjectTemplate> CoupleStoreUtility::GetAvatarCoupleObject(const Couple_PoseMotionCSVData& pose) {
    return pose.Couple_Motion_Object.empty() ? nullptr
                                             : LoadObject("PoseMotion", pose.Couple_Motion_Object, /*isBuiltIn=*/false);
}

void CoupleStoreUtility::ClearCoupleCostumeBundle() {
    for (const char* kind : {"Ring", "Wallpaper", "PoseMotion", "Registration"})
        ResourceLoad::ClearStartsWithBundle(std::string(Folder) + kind);
}
