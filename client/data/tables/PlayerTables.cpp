/*
 * Ties the tables of levels, condition, buffs, VIP and dancer grades to their columns and holds
 * the rules for reading a player's condition. GetConditionType sorts the number into a type, and
 * GetConditionColumnValue uses such a type to pick the matching column of an effect's row. Dancer
 * grade names and their colours both come from the language texts, under keys built from the same
 * LanguageKey.
 */
#include "client/data/tables/PlayerTables.h"

#include "client/app/language/LanguageUtility.h"

DESCRIBE_ENUM(PlayerConditionType, None, VeryBad, Bad, Normal, Good, Infinity)
DESCRIBE_ENUM(PopStarGradeResourceGroup, None, Normal, Bronze, Silver, Gold1, Gold2)

DESCRIBE(LevelCSVData, (Level, Key("Lv")), Exp)
DESCRIBE(FollowerCSVData, (Index, Key("index")), Follower_fr, (IconFileName, Key("Follower_IconFileName")))
DESCRIBE(ConditionCSVData, (ConditionEffect, Key("EffectName")), (ConditionEffectNameKey, Key("NameKey")),
         (ConditionGood, Key("Good")), (ConditionNormal, Key("Normal")), (ConditionBad, Key("Bad")),
         (ConditionVeryBad, Key("VeryBad")))
DESCRIBE(BuffEffectCSVData, BuffId, BuffType, (BuffValueType, Key("ItemGlobalBuffType")), Value,
         (LanguageKeyDes, Key("languageKeyDes")))
DESCRIBE(ContentPriceCSVData, Key, MonetaryType, MonetaryValue)
DESCRIBE(VIPMasterCSVData, (Vip, Key("VIP")), Require, (Vip_ListGroupId, Key("VIP_ListGroupId")),
         (Vip_RewardGroupId, Key("VIP_RewardGroupId")), FileFolder, ItemThumbnail, IsDefaultResource)
DESCRIBE(VIPListCSVData, (Index, Key("index")), (Vip_ListGroupId, Key("VIP_ListGroupId")),
         (LanguageKey, Key("languageKey")))
DESCRIBE(VIPRewardCSVData, Index, (Vip_RewardGroupId, Key("VIP_RewardGroupId")), (obtainType, Key("ObtainType")),
         (obtainId, Key("ObtainId")), (qty, Key("Qty")), (period_min, Key("Period_Min")))
DESCRIBE(DancerGradeMasterCSVData, Grade, LanguageKey, (DancerGradeSpriteName, Key("DancerGradeSprite")),
         (DancerGradeIconName, Key("DancerGradeIcon")), (NextDancerGrade, Key("NextGrade")), ConditionLevel,
         PromotionGroupId, PopupResourceGroupType, DancerGradeSlotThumb)
DESCRIBE(DancerGradePromotionStageCSVData, Index, PromotionGroupId, (GameCategory, Key("Category")), GameMode,
         MusicIndex, StageObjectIndex, Score, Perfect, Great, (RewardType, Key("ClearRewardType")),
         (RewardId, Key("ClearRewardId")), (RewardQty, Key("ClearRewardQty")))
DESCRIBE(DancerGradeRewardCSVData, Index, Grade, ObtainType, ObtainId, Qty, Period)

PlayerConditionType GetConditionType(int condition) {
    // The bounds are exclusive and tested from the top down, so the order of the tests matters: 81
    // is Good, 80 is Normal.
    if (condition > 80) return PlayerConditionType::Good;
    // Only values from 21 to 80 get here as Normal; 20 is already Bad.
    if (condition > 20) return PlayerConditionType::Normal;
    // Bad covers 1 to 20. Zero and anything negative count as VeryBad, so None is never returned.
    return condition > 0 ? PlayerConditionType::Bad : PlayerConditionType::VeryBad;
}

// The row holds one effect, with a share for each of the four types that GetConditionType can
// return.
float ConditionCSVData::GetConditionColumnValue(PlayerConditionType type) const {
    switch (type) {
    case PlayerConditionType::VeryBad: return ConditionVeryBad;
    case PlayerConditionType::Bad: return ConditionBad;
    case PlayerConditionType::Normal: return ConditionNormal;
    case PlayerConditionType::Good: return ConditionGood;
    // None and Infinity have no column and yield 0, so a caller with an Infinity buff gets no
    // share from this table.
    default: return 0;
    }
}

std::string DancerGradeMasterCSVData::DancerGradeName() const { return LanguageUtility::GetDescription(LanguageKey); }
std::string DancerGradeMasterCSVData::DancerGradeNameColor() const {
    // The colour is a language entry of its own, so each grade needs a second key: a LanguageKey
    // of "Grade3" is looked up as "Grade3_Color". Renaming one key means renaming the other.
    return LanguageUtility::GetDescription(LanguageKey + "_Color");
}
