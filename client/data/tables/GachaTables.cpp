/*
 * Ties the gacha tables to their columns and answers what a row cannot say alone: its title in
 * words, whether it is open by the server's clock, and which items pay for reopening it. Complete
 * rewards and previews share the gender test of CostumeGachaUtility.
 */
#include "client/data/tables/GachaTables.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/ItemDefine.h"
#include "client/net/NetDataManager.h"

namespace CostumeGachaUtility {

DESCRIBE_ENUM(CostumeGachaRewardType, None, Normal, Replace)

bool IsValidGender(GenderType gender, GenderType avatarGender) {
    // The avatar is checked first, so one without a gender is refused whatever KvUtility would say
    // about the pair.
    return avatarGender != GenderType::None && KvUtility::IsValidGender(gender, avatarGender);
}

} // namespace CostumeGachaUtility

// Where Key is given, field and column differ: ReOpen_ItemQty is read from ReOpen_ItemValue.
// Renaming such a field is harmless as long as its Key stays.
DESCRIBE(CostumeGachaMasterCSVData, (MasterIndex, Key("Costume_Gacha_Idx")), FrDt, ToDt, PriceType, Price,
         (CostumeGachaBookCategory, Key("CollectionBook_Category")), (CostumeGachaBookView, Key("CollectionBook_View")),
         ReOpen, (ReOpen_ItemQty, Key("ReOpen_ItemValue")), ReOpen_PriceType,
         (ReOpen_PriceQty, Key("ReOpen_PriceValue")), (_titleLanguageKey, Key("TitleLanguageKey")), FileFolder,
         CostumeGachaFileName, (PeriodTextColor, Key("PeriodTextColorCode")))
DESCRIBE(CostumeGachaProbRewardCSVData, Index, (CostumeGachaMasterIndex, Key("Costume_Gacha_Idx")), CollectionGroupId,
         (Gender, Key("GenderType")), ObtainType, ObtainId, Qty, RewardType, (ProbWeight, Key("prob_weight")))
DESCRIBE(CostumeGachaCompleteRewardCSVData, (CostumeGachaMasterIndex, Key("Costume_Gacha_Idx")), GenderType, ObtainType,
         ObtainId, Qty, (PeriodMin, Key("Period_Min")))
DESCRIBE(CostumeGachaPreviewCSVData, Index, CostumeName, (MasterIndex, Key("Costume_Gacha_Idx")), CollectionGroupId,
         GenderType, CostumeSlotType, CostumeIndex, TwinkleIndex)
DESCRIBE(PresentGachaRewardCSVData, Index, (Gender, Key("GenderType")), ObtainType, ObtainId, Qty, Period_Min,
         (ProbWeight, Key("prob_weight")))

std::string CostumeGachaMasterCSVData::Title() const { return LanguageUtility::GetDescription(_titleLanguageKey); }

bool CostumeGachaMasterCSVData::CheckOpenTime() const {
    // Taken once, so that both ends are compared with the same moment.
    DateTime now = NetDataManager::ServerTime();
    return FrDt <= now && now <= ToDt;
}

static const ItemDefine::Item& PriceItem(MonetaryType type) {
    // Anything that is not Ruby is treated as Den, so a further kind of money needs a case here.
    return type == MonetaryType::Ruby ? ItemDefine::PRICE_RUBY : ItemDefine::PRICE_DEN;
}
// The item is the same for all gachas; a row decides just how many are needed, in ReOpen_ItemQty.
ObtainType CostumeGachaMasterCSVData::ReOpen_ItemObtainType() const {
    return ItemDefine::COSTUMEGACHA_REOPEN.ObtainType;
}
int64_t CostumeGachaMasterCSVData::ReOpen_ItemId() const { return ItemDefine::COSTUMEGACHA_REOPEN.Index; }
// Type and id both go through PriceItem, so they cannot name different items.
ObtainType CostumeGachaMasterCSVData::ReOpen_PriceObtainType() const { return PriceItem(ReOpen_PriceType).ObtainType; }
int64_t CostumeGachaMasterCSVData::ReOpen_PriceObtainId() const { return PriceItem(ReOpen_PriceType).Index; }

// The member GenderType hides the enum of that name inside the struct, hence the :: before the
// parameter's type.
bool CostumeGachaCompleteRewardCSVData::IsValidGender(::GenderType avatarGender) const {
    return CostumeGachaUtility::IsValidGender(GenderType, avatarGender);
}
bool CostumeGachaPreviewCSVData::IsValidGender(::GenderType avatarGender) const {
    return CostumeGachaUtility::IsValidGender(GenderType, avatarGender);
}
