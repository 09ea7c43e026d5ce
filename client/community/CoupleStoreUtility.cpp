/*
 * Answers questions about couple costumes from the data tables and the player's bag, and keeps no
 * state between calls. A look is found in two steps: the index leads to the costume's row, and
 * that row's CostumeIndex to the table of its kind, whose file names then lead to sprites,
 * templates or clips. Prices are left to CouplePrices, made from the tables of the game. Outfits
 * are put together through EquipCoupleAvatarInfo, whose rules on overlapping parts decide what
 * stays on.
 */
#include "client/community/CoupleStoreUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/community/CoupleCostumeInventoryInfo.h"
#include "client/community/EquipCoupleAvatarInfo.h"
#include "client/data/CSVDataManager.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/mall/ShoppingMallUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/animation/AnimationClip.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/ObjectTemplate.h"

using namespace CoupleStoreUtility;
using enum CoupleCostumeSlotType;

// The root of the paths built below; the name of the kind follows it, such as Ring or PoseMotion.
static constexpr auto Folder = "Couple/";

CostumeRow CoupleStoreUtility::GetCoupleCostumeTableData(int64_t index) {
    return CSVDataManager::COUPLE_COSTUME.Find(index);
}

template <class T>
static TableRow<T> LookOf(const CSVDictionary<int64_t, T>& table, int64_t index, CoupleCostumeSlotType kind) {
    const CostumeRow costume = GetCoupleCostumeTableData(index);
    // The key is the row's CostumeIndex, not `index` itself. Without the check of the kind, a
    // wallpaper's index could hit an unrelated ring that has the same CostumeIndex.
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
    // Walks the whole list, so of two costumes for one slot the last wins. An index without a row
    // is skipped.
    for (int64_t index : equips) {
        const CostumeRow costume = GetCoupleCostumeTableData(index);
        if (costume && costume->ContainsSlotType(slotType)) found = index;
    }
    return found;
}

int64_t CoupleStoreUtility::GetEquipCoupleRingIndex(const std::vector<int64_t>& equips) {
    const int64_t ring = GetEquipCoupleCostumeIndex(equips, Ring);
    // 0 stands for none found, so it can't serve as the index of a ring.
    return ring ? ring : DEFAULT_COUPLECOSTUME_RING;
}

// Ownership lapses with time: Contains is false for a costume that is in the bag but has expired.
static bool IsOwned(int64_t costume) {
    return NetDataManager::PlayerData().CoupleCostumeInventoryInfo().Contains(costume);
}

EquipCoupleAvatarInfo CoupleStoreUtility::GetOwnedOutfit(const EquipCoupleAvatarInfo& outfit) {
    EquipCoupleAvatarInfo owned;
    // Each part goes through EquipCostume again, so the rules on default and overlapping costumes
    // hold for the new outfit too.
    for (int64_t costume : outfit.EquipParts())
        if (IsOwned(costume)) owned.EquipCostume(costume);
    return owned;
}

// Say ring A and wallpaper B are worn, and ring C, not owned, and wallpaper D, owned, are tried. C
// brings A back, D is put on, and A and D are kept if A is still owned. A worn part that overlaps
// nothing in `tried` isn't carried over, as `tried` is taken for the whole outfit.
EquipCoupleAvatarInfo CoupleStoreUtility::GetOutfitToKeep(const EquipCoupleAvatarInfo& worn,
                                                          const EquipCoupleAvatarInfo& tried) {
    EquipCoupleAvatarInfo kept;
    for (int64_t costume : tried.EquipParts()) {
        if (IsOwned(costume)) continue;
        for (const CostumeRow& replaced : worn.GetOverlapPartsList(costume)) kept.EquipCostume(replaced->Index);
    }
    // What was worn may have expired in the meantime, so it is checked like everything else.
    kept = GetOwnedOutfit(kept);
    // Comes last, so that an owned costume just tried pushes out an old one brought back for the
    // same slot.
    for (int64_t costume : tried.EquipParts())
        if (IsOwned(costume)) kept.EquipCostume(costume);
    return kept;
}

// ---- On sale

static CouplePrices Prices() { return {CSVDataManager::COUPLESTORE_BADGEMASTER, CSVDataManager::COUPLESTORE_SALE}; }

// Prices() makes a new CouplePrices for each question, so no answer outlives a call.
BadgeType CoupleStoreUtility::GetCoupleCostumeBadge(int64_t index) { return Prices().BadgeOf(index); }

int CoupleStoreUtility::GetSaleValue(const Couple_CostumeCSVData& costume) {
    const TableRow<CoupleStoreSaleCSVData> sale = Prices().SaleOf(costume);
    return sale ? sale->SaleValue : 0;
}

bool CoupleStoreUtility::CheckSaleEvent_Costume(const Couple_CostumeCSVData& costume) {
    // A value of 0 or below counts as no sale, which agrees with PriceOf, where anything under 1
    // leaves the price as it is.
    return GetSaleValue(costume) > 0;
}

bool CoupleStoreUtility::CheckSaleEvent_Store(bool newSalePass) {
    // First serves only to tell whether such a row exists. If the table holds nothing but new1 and
    // new2, the answer is true without `newSalePass` and false with it.
    return bool(CSVDataManager::COUPLESTORE_SALE.First([=](const CoupleStoreSaleCSVData& sale) {
        return !newSalePass || (sale.BadgeType != BadgeType::new1 && sale.BadgeType != BadgeType::new2);
    }));
}

bool CoupleStoreUtility::CheckSaleEvent_Target(BadgeType badgeType) {
    // Asks the sale table alone; whether any costume carries this badge isn't looked at.
    return bool(CSVDataManager::COUPLESTORE_SALE.First(
        [=](const CoupleStoreSaleCSVData& sale) { return sale.BadgeType == badgeType; }));
}

bool CoupleStoreUtility::CheckSaleEvent_Target(CoupleCostumeSlotType slotType) {
    // True for a sale on this kind with whatever badge, so a single costume of the kind may still
    // have none. CheckSaleEvent_Costume tells that.
    return bool(CSVDataManager::COUPLESTORE_SALE.First(
        [=](const CoupleStoreSaleCSVData& sale) { return sale.CoupleCostumeSlotType == slotType; }));
}

std::vector<PeriodType> CoupleStoreUtility::GetDefaultCostumePeriodTypes(BadgeType badge, bool isReverse) {
    std::vector<PeriodType> periods = CouplePrices::PeriodsFor(badge);
    // PeriodsFor goes from the shortest to the longest, so this puts Infinity first. With the
    // badge hot there is one period and nothing changes.
    if (isReverse) std::ranges::reverse(periods);
    return periods;
}

int CoupleStoreUtility::GetCostumePrice(int price, PeriodType periodType, BadgeType badge) {
    // `price` must be that of a week, as in the costume's row. One already scaled to a period
    // would be multiplied a second time.
    return CouplePrices::PriceBeforeSale(price, periodType, badge);
}

int CoupleStoreUtility::GetCostumeSalePrice(const Couple_CostumeCSVData& costume, PeriodType periodType) {
    return Prices().PriceOf(costume, periodType);
}

std::string CoupleStoreUtility::ToStringPeriodLanguage(PeriodType periodType) {
    // A period for which couple costumes aren't sold shows the bare name of its enum value.
    if (periodType != PeriodType::Day7 && periodType != PeriodType::Day30 && periodType != PeriodType::Infinity)
        return EnumName(periodType);
    return ShoppingMallUtility::ToStringPeriodLanguage(periodType);
}

// ---- What lowers a price

bool CoupleStoreUtility::IsValidCostumeTicket(const CostumeRow& targetItem, const Shared<OwnObtainItemInfo>& ownTicket,
                                              bool useErrorMsg) {
    // A missing costume or ticket is refused without a word, even with `useErrorMsg`; the message
    // is for an expired ticket alone.
    if (!targetItem || !ownTicket) return false;
    if (ownTicket->CheckExpireTime()) return true;
    if (useErrorMsg)
        SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescription("notice_pop_shopping_updated_costumeticket_period_end"));
    return false;
}

bool CoupleStoreUtility::IsValidCoupon(const SelectItemList& selectItemList, const Shared<OwnObtainItemInfo>& ownCoupon,
                                       int& discountValue) {
    // Set before any way out, so that a refused coupon never leaves the caller with the discount
    // of an earlier one.
    discountValue = 0;
    auto coupon = ownCoupon ? ownCoupon->GetTableData<ItemShoppingMallCouponCSVData>() : nullptr;
    // `coupon` is null whenever `ownCoupon` is, so testing it first guards the call on
    // `ownCoupon`.
    if (!coupon || !ownCoupon->CheckExpireTime()) return false;
    const std::optional<int> discount = Prices().DiscountOn(selectItemList, *coupon);
    discountValue = discount.value_or(0);
    // Validity comes from the optional and not from the amount, since a valid coupon that takes
    // off 0 and an invalid one both give 0 above.
    return discount.has_value();
}

bool CoupleStoreUtility::IsValidCouponToCostume(const ItemShoppingMallCouponCSVData& coupon,
                                                const Couple_CostumeCSVData& costume) {
    // Looks at one costume: the money must fit and no sale may lower its price. The coupon's type,
    // its minimum sum and its expiry are left to IsValidCoupon, which for its part accepts
    // costumes on sale.
    return coupon.IsValidTargetPriceType(costume.PriceType) && !CheckSaleEvent_Costume(costume);
}

// ---- What they look like

static Shared<Sprite> FromAtlas(const std::string& kind, const std::string& file, bool isBuiltIn,
                                const std::string& name) {
    // For the kind Ring and the file A the path is Couple/Ring/Ring_A. Built-in art is loaded by
    // this path alone; other art needs the folder as well, and the path with its ending.
    const std::string folder = Folder + kind, path = folder + "/" + kind + "_" + file;
    auto atlas = isBuiltIn ? ResourceLoad::Load<SpriteAtlas>(path)
                           : ResourceLoad::Load<SpriteAtlas>(folder, path + ".spriteatlas");
    return atlas ? atlas->GetSprite(name) : nullptr;
}

static Shared<ObjectTemplate> LoadObject(const std::string& kind, const std::string& name, bool isBuiltIn) {
    // Unlike an atlas, an object's file doesn't get the kind in front of its name, and no ending
    // is added in either case.
    const std::string folder = Folder + kind, path = folder + "/" + name;
    return isBuiltIn ? ResourceLoad::Load<ObjectTemplate>(path) : ResourceLoad::Load<ObjectTemplate>(folder, path);
}

Shared<Sprite> CoupleStoreUtility::GetCoupleCostumeThumb(const Couple_CostumeCSVData& costume) {
    if (costume.CoupleCostumeSlotType == None) return nullptr;
    // The name of the enum value doubles as the folder and the start of the file name, so renaming
    // a kind would break its paths.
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

// The six functions below differ only in the sprite they name. The pointer to a member picks that
// name from the row, while the atlas stays the same for a given card.
static Shared<Sprite> RegistrationPart(int64_t index, std::string Couple_RegistrationCSVData::* part) {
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

Shared<AnimationClip> CoupleStoreUtility::GetCoupleAvatarAnimationClip(const std::string& animationFileName,
                                                                       bool isDefaultResource) {
    // Doesn't go through LoadObject, because a clip that isn't built in needs the ending .anim.
    const std::string folder = std::string(Folder) + "PoseMotion", path = folder + "/" + animationFileName;
    return isDefaultResource ? ResourceLoad::Load<AnimationClip>(path)
                             : ResourceLoad::Load<AnimationClip>(folder, path + ".anim");
}

Shared<ObjectTemplate> CoupleStoreUtility::GetAvatarCoupleObject(const Couple_PoseMotionCSVData& pose) {
    // A pose may do without an object. An empty name must stop here, or the path would end at the
    // folder.
    return pose.Couple_Motion_Object.empty() ? nullptr
                                             : LoadObject("PoseMotion", pose.Couple_Motion_Object, /*isBuiltIn=*/false);
}

static void LeaveStore() {
    // Runs from the message box, by which time another scene may be current, or none. Outside the
    // store it does nothing, so nobody is pulled out of a different scene.
    if (const Ref<SceneBase> scene = SceneBase::Current(); scene && scene->GetSceneType() == SceneType::CoupleStore)
        SceneLoader::SceneLoad(SceneType::Main);
}

void CoupleStoreUtility::ShowCoupleParted() {
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("couplestore_error_01"), &LeaveStore);
}
