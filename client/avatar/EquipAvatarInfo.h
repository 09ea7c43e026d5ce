#pragma once

#include "client/data/tables/CostumeTables.h"
#include "engine/core/Vector.h"
#include "protocol/Models.h"

// A costume that is worn.
struct EquipCostumeInfo {
    int64_t costumeIndex = 0;
    int64_t decoIndex = 0; // 0 for none
    bool HasDeco() const { return decoIndex > 0; }
};

struct CostumeTypeIndexPair {
    CostumeUtility::CostumeType costumeType{};
    EquipCostumeInfo equipCostumeInfo;
    int64_t typeIndex() const { return equipCostumeInfo.costumeIndex; }
};

// What an avatar wears. No two parts share a slot: what is put on takes off whatever is in its way. The costumes that
// every avatar wears where it wears nothing else are never named here.
//
//     EquipAvatarInfo tried = player.EquipAvatar; // a working copy; its decorations follow the original's
//     tried.EquipCostume(jacket->Index);
//     if (!tried.AvatarCompare(player.EquipAvatar)) …
class EquipAvatarInfo {
public:
    static constexpr Color DefaultSkinColor{1, 222 / 255.0f, 206 / 255.0f, 1};

    GenderType Gender{};
    Color SkinColor = DefaultSkinColor;
    bool HasPlayersSkin = false;                      // avatars change their colour with the player
    std::vector<Shared<EquipCostumeInfo>> EquipParts; // in the order in which they were put on
    std::optional<int64_t> EquipMotion;
    bool IsEquipMotion() const { return EquipMotion > 0; }

    EquipAvatarInfo() = default;
    explicit EquipAvatarInfo(GenderType gender) : Gender(gender) {}
    explicit EquipAvatarInfo(const Messages::AvatarInfo& netAvatarInfo) { SetEquipAvatarInfo(netAvatarInfo); }
    void SetEquipAvatarInfo(const EquipAvatarInfo& avatarInfo) { *this = avatarInfo; }
    void SetEquipAvatarInfo(const Messages::AvatarInfo& netAvatarInfo); // over what is worn; the gender stays
    void SetSkinOf(const EquipAvatarInfo& other);

    void EquipCostume(int64_t costumeIndex, int64_t costumeDecoIndex = 0);
    void EquipCostume(const Messages::CostumeSimple& netCostumeInfo);
    void RemoveCostume(int64_t costumeIndex); // of a motion: whichever is worn
    void RemoveAllCostume();
    void RemoveCostumeType(CostumeUtility::CostumeType costumeType);
    void Clear();

    bool ContainsCostume(int64_t costumeIndex) const;
    std::vector<CostumeTypeIndexPair> GetEquipAllCostumeList() const; // the motion last
    std::vector<CostumeTypeIndexPair> GetEquipCostumeList(CostumeUtility::CostumeType costumeType) const;
    // What a costume would take off.
    std::vector<TableRow<CostumeCSVData>> GetOverlapPartsList(int64_t costumeIndex) const;
    std::vector<TableRow<CostumeCSVData>> GetOverlapCostumeList(int64_t costumeIndex) const;
    std::vector<CostumeSlotType> GetCostumeUseSlotList() const;
    std::vector<CostumeSlotType> GetCostumeEmptySlotList() const;
    bool AvatarCompare(const EquipAvatarInfo& otherAvatarInfo) const; // the same costumes; nothing else counts

    void UpdateMyCostumeDeco(); // as they are on the costumes that the player owns

private:
    void EquipCostume(const Shared<EquipCostumeInfo>& costumeInfo);
    void RemoveParts(int64_t costumeIndex);
};
