#pragma once

#include "client/data/tables/ItemTables.h"

// How fit a player is.
enum class PlayerConditionType : uint8_t { None, VeryBad, Bad, Normal, Good, Infinity };
DESCRIBED_ENUM(PlayerConditionType)
PlayerConditionType GetConditionType(int condition); // Infinity comes from a buff, never from the value
// The look of the popup about dancer grades.
enum class PopStarGradeResourceGroup : uint8_t { None, Normal, Bronze, Silver, Gold1, Gold2 };
DESCRIBED_ENUM(PopStarGradeResourceGroup)

struct LevelCSVData {
    RECORD(LevelCSVData)
    int Level = 0, Exp = 0; // the experience leads to the next level
};

// A number of followers and its icon, which is built in.
struct FollowerCSVData {
    RECORD(FollowerCSVData)
    int Index = 0, Follower_fr = 0;
    std::string IconFileName;
};

// What some actions cost.
struct ContentPriceCSVData {
    RECORD(ContentPriceCSVData)
    ContentPayment Key{};
    ::MonetaryType MonetaryType{};
    int MonetaryValue = 0;
};

// Condition and buffs

// What being fit does, as shares of 1.
struct ConditionCSVData {
    RECORD(ConditionCSVData)
    std::string ConditionEffect, ConditionEffectNameKey;
    float ConditionGood = 0, ConditionNormal = 0, ConditionBad = 0, ConditionVeryBad = 0;

    float GetConditionColumnValue(PlayerConditionType type) const;
};

struct BuffEffectCSVData {
    RECORD(BuffEffectCSVData)
    int64_t BuffId = 0;
    ::BuffType BuffType{};
    ItemGlobalBuffType BuffValueType{};
    int Value = 0;
    std::string LanguageKeyDes; // of a HotTime buff with its value as {0}
};

// VIP grades

struct VIPMasterCSVData {
    RECORD(VIPMasterCSVData)
    int Vip = 0;
    int Require = 0; // points that lead to the next grade
    int Vip_ListGroupId = 0, Vip_RewardGroupId = 0;
    std::string FileFolder, ItemThumbnail;
    bool IsDefaultResource = false;
};

// A line about what a grade brings.
struct VIPListCSVData {
    RECORD(VIPListCSVData)
    int64_t Index = 0;
    int Vip_ListGroupId = 0;
    std::string LanguageKey;
};

struct VIPRewardCSVData {
    RECORD(VIPRewardCSVData)
    int Index = 0, Vip_RewardGroupId = 0;
    ObtainType obtainType{};
    int64_t obtainId = 0;
    int qty = 0, period_min = 0;
};

// Dancer grades

struct DancerGradeMasterCSVData {
    RECORD(DancerGradeMasterCSVData)
    int Grade = 0;
    std::string LanguageKey, DancerGradeSpriteName, DancerGradeIconName;
    int NextDancerGrade = 0;
    int ConditionLevel = 0;   // of the player, to rise to the next grade
    int PromotionGroupId = 0; // the stages to clear before that; 0: none
    PopStarGradeResourceGroup PopupResourceGroupType{};
    std::string DancerGradeSlotThumb;

    std::string DancerGradeName() const;
    std::string DancerGradeNameColor() const; // as text
    bool HasPromotion() const { return PromotionGroupId != 0; }
    std::string DancerGradeBigSpriteName() const { return DancerGradeSpriteName + "_big"; }
};

// What has to be danced for a promotion. A target of 0 is none.
struct DancerGradePromotionStageCSVData {
    RECORD(DancerGradePromotionStageCSVData)
    int Index = 0, PromotionGroupId = 0;
    ::GameCategory GameCategory{};
    Gamemode GameMode{};
    int MusicIndex = 0, StageObjectIndex = 0;
    int64_t Score = 0, Perfect = 0, Great = 0;
    ObtainType RewardType{};
    int64_t RewardId = 0;
    int RewardQty = 0;
};

struct DancerGradeRewardCSVData {
    RECORD(DancerGradeRewardCSVData)
    int Index = 0, Grade = 0;
    ::ObtainType ObtainType{};
    int ObtainId = 0, Qty = 0, Period = 0;
};
