#pragma once

#include "client/community/CouplePrices.h"
#include "engine/core/Asset.h"

class AnimationClip;
class EquipCoupleAvatarInfo;
class ObjectTemplate;
class OwnObtainItemInfo;
class Sprite;

// The rules of couple costumes: rings, wallpapers, poses and registrations (the looks of the couple's card). An `index`
// is always that of a couple costume; what it looks like stands in the table of its kind.
namespace CoupleStoreUtility {

using CostumeRow = TableRow<Couple_CostumeCSVData>;
using ShoppingMallUtility::BadgeType;
using ShoppingMallUtility::PeriodType;

// What every couple has until it wears something else.
inline constexpr int64_t DEFAULT_COUPLECOSTUME_RING = 1, DEFAULT_COUPLECOSTUME_WALLPAPER = 2,
                         DEFAULT_COUPLECOSTUME_POSEMOTION = 3;

// None, where there is no such costume or it is of another kind.
CostumeRow GetCoupleCostumeTableData(int64_t index);
TableRow<Couple_RingCSVData> GetCoupleRingTableData(int64_t index);
TableRow<Couple_WallpaperCSVData> GetCoupleWallpaperTableData(int64_t index);
TableRow<Couple_PoseMotionCSVData> GetCouplePoseMotionTableData(int64_t index);
TableRow<Couple_RegistrationCSVData> GetCoupleRegistrationTableData(int64_t index);

int64_t GetEquipCoupleRingIndex(const std::vector<int64_t>& equips); // the plain ring when none is worn
int64_t GetEquipCoupleCostumeIndex(const std::vector<int64_t>& equips, CoupleCostumeSlotType slotType); // 0 for none

// What the player's couple wears once it leaves the store, in which it has tried on all of `tried`: only what it owns.
// Where it doesn't, it keeps what it wore.
EquipCoupleAvatarInfo GetOwnedOutfit(const EquipCoupleAvatarInfo& outfit); // without what has expired
EquipCoupleAvatarInfo GetOutfitToKeep(const EquipCoupleAvatarInfo& worn, const EquipCoupleAvatarInfo& tried);

// ---- On sale. Prices are those of a period; a sale lowers them by percents.
BadgeType GetCoupleCostumeBadge(int64_t index);
int GetSaleValue(const Couple_CostumeCSVData& costume); // 0 without a sale
bool CheckSaleEvent_Costume(const Couple_CostumeCSVData& costume);
// Whether a sale runs; with `newSalePass` one for new things alone doesn't count.
bool CheckSaleEvent_Store(bool newSalePass);
bool CheckSaleEvent_Target(BadgeType badgeType);
bool CheckSaleEvent_Target(CoupleCostumeSlotType slotType);
std::vector<PeriodType> GetDefaultCostumePeriodTypes(BadgeType badge, bool isReverse = false);
int GetCostumePrice(int price, PeriodType periodType, BadgeType badge);               // without a sale
int GetCostumeSalePrice(const Couple_CostumeCSVData& costume, PeriodType periodType); // what is paid
std::string ToStringPeriodLanguage(PeriodType periodType);

// ---- What lowers a price. A ticket pays for any couple costume while it lasts.
bool IsValidCostumeTicket(const CostumeRow& targetItem, const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg);
// Whether a coupon can be used for these costumes together, and what it takes off.
using SelectItemList = std::vector<CouplePrices::Line>;
bool IsValidCoupon(const SelectItemList& selectItemList, const Shared<OwnObtainItemInfo>& ownCoupon,
                   int& discountValue);
bool IsValidCouponToCostume(const ItemShoppingMallCouponCSVData& coupon, const Couple_CostumeCSVData& costume);

// ---- What they look like. Each may be none.
Shared<Sprite> GetCoupleCostumeThumb(const Couple_CostumeCSVData& costume);
Shared<Sprite> GetCoupleRingIconSprite(int64_t index); // a small one, for beside a name
Shared<Sprite> GetCoupleWallpaperSprite(int64_t index);
Shared<Sprite> GetCoupleRegestrationTitleSprite(int64_t index);
Shared<Sprite> GetCoupleRegistrationFrameSprite(int64_t index);
Shared<Sprite> GetCoupleRegistrationBGSprite(int64_t index);
Shared<Sprite> GetCoupleInfoProfileSprite(int64_t index);
Shared<Sprite> GetCoupleInfoCPSprite(int64_t index);
Shared<Sprite> GetCoupleInfoDateSprite(int64_t index);
Shared<ObjectTemplate> GetCoupleRingNameTag(int64_t index);
Shared<AnimationClip> GetCoupleAvatarAnimationClip(const std::string& animationFileName, bool isDefaultResource);
Shared<ObjectTemplate> GetAvatarCoupleObject(const Couple_PoseMotionCSVData& pose); // what a pose is struck at

void ShowCoupleParted(); // a box, which leads out of the store

} // namespace CoupleStoreUtility
