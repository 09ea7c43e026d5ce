/*
 * Holds what an avatar wears as data: a list of parts, at most one motion and the skin. The
 * overloads of EquipCostume lead to the one that takes a shared entry, which keeps default
 * costumes out and lets a new part push out those whose slots it needs. Removal, lookup and
 * overlap queries ask the costume table for the type and treat parts and motions apart. Nothing
 * here touches a model.
 */
#include "client/avatar/EquipAvatarInfo.h"

#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/CostumeUtility.h"
#include "client/base/CommonUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

using CostumeUtility::CostumeType;
using CostumeUtility::GetCostumeTableData;
using Costume = TableRow<CostumeCSVData>;

void EquipAvatarInfo::SetEquipAvatarInfo(const Messages::AvatarInfo& netAvatarInfo) {
    SkinColor = CommonUtility::StringToColor(netAvatarInfo.AvatarSkinColor);
    HasPlayersSkin = false;
    // Goes through the usual rules one by one, so a later costume pushes out an earlier one that
    // it overlaps. What was worn before and isn't in the way stays.
    for (const Messages::CostumeSimple& costume : netAvatarInfo.AvatarEquips.Parts) EquipCostume(costume);
    EquipCostume(netAvatarInfo.AvatarEquips.Motion);
}

void EquipAvatarInfo::SetSkinOf(const EquipAvatarInfo& other) {
    SkinColor = other.SkinColor;
    HasPlayersSkin = other.HasPlayersSkin;
}

void EquipAvatarInfo::EquipCostume(int64_t costumeIndex, int64_t costumeDecoIndex) {
    EquipCostume(std::make_shared<EquipCostumeInfo>(costumeIndex, costumeDecoIndex));
}

void EquipAvatarInfo::EquipCostume(const Messages::CostumeSimple& netCostumeInfo) {
    EquipCostume(netCostumeInfo.CostumeId, netCostumeInfo.DecoId);
}

// The entry itself is kept, not a copy, so whoever shares it sees later changes to its decoration.
void EquipAvatarInfo::EquipCostume(const Shared<EquipCostumeInfo>& costumeInfo) {
    const int64_t index = costumeInfo->costumeIndex;
    // Indices below 1 mean no costume and aren't looked up. Default costumes aren't recorded
    // either.
    Costume costume = index < 1 ? nullptr : GetCostumeTableData(index);
    if (!costume || costume->IsDefaultCostume()) return;
    if (costume->CostumeType == CostumeType::Motion) EquipMotion = index;
    // A motion ends here; only parts compete for slots.
    if (costume->CostumeType != CostumeType::Parts) return;

    auto isSame = [&](const Shared<EquipCostumeInfo>& worn) {
        return worn->costumeIndex == index && worn->decoIndex == costumeInfo->decoIndex;
    };
    // The same costume with the same decoration keeps its place in the list.
    if (std::ranges::any_of(EquipParts, isSame)) return;
    // Needed for a costume that comes with another decoration, as GetOverlapPartsList leaves out
    // the costume itself.
    RemoveParts(index);
    // The list was made beforehand, so parts can be erased during the loop.
    for (const Costume& overlapping : GetOverlapPartsList(index)) RemoveParts(overlapping->Index);
    EquipParts.push_back(costumeInfo);
}

void EquipAvatarInfo::RemoveParts(int64_t costumeIndex) {
    std::erase_if(EquipParts, [=](const auto& worn) { return worn->costumeIndex == costumeIndex; });
}

void EquipAvatarInfo::RemoveCostume(int64_t costumeIndex) {
    Costume costume = GetCostumeTableData(costumeIndex);
    if (!costume) return;
    if (costume->CostumeType == CostumeType::Motion) EquipMotion.reset();
    if (costume->CostumeType == CostumeType::Parts) RemoveParts(costumeIndex);
}

void EquipAvatarInfo::RemoveAllCostume() {
    EquipParts.clear();
    EquipMotion.reset();
}

void EquipAvatarInfo::RemoveCostumeType(CostumeType costumeType) {
    if (costumeType == CostumeType::Motion) EquipMotion.reset();
    if (costumeType == CostumeType::Parts) EquipParts.clear();
}

void EquipAvatarInfo::Clear() {
    Gender = GenderType::None;
    SkinColor = Color();
    HasPlayersSkin = false;
    RemoveAllCostume();
}

bool EquipAvatarInfo::ContainsCostume(int64_t costumeIndex) const {
    Costume costume = GetCostumeTableData(costumeIndex);
    if (!costume) return false;
    // Without a motion the comparison is false, since an empty optional equals no number.
    if (costume->CostumeType == CostumeType::Motion) return EquipMotion == costumeIndex;
    return costume->CostumeType == CostumeType::Parts &&
           std::ranges::any_of(EquipParts, [=](const auto& worn) { return worn->costumeIndex == costumeIndex; });
}

// Parts come first, in the order in which they were put on, and the motion last.
std::vector<CostumeTypeIndexPair> EquipAvatarInfo::GetEquipAllCostumeList() const {
    std::vector<CostumeTypeIndexPair> all = GetEquipCostumeList(CostumeType::Parts);
    for (const CostumeTypeIndexPair& motion : GetEquipCostumeList(CostumeType::Motion)) all.push_back(motion);
    return all;
}

std::vector<CostumeTypeIndexPair> EquipAvatarInfo::GetEquipCostumeList(CostumeType costumeType) const {
    std::vector<CostumeTypeIndexPair> list;
    if (costumeType == CostumeType::Motion && IsEquipMotion()) list.push_back({costumeType, {*EquipMotion}});
    if (costumeType == CostumeType::Parts)
        for (const Shared<EquipCostumeInfo>& worn : EquipParts) list.push_back({costumeType, *worn});
    return list;
}

std::vector<Costume> EquipAvatarInfo::GetOverlapPartsList(int64_t costumeIndex) const {
    std::vector<Costume> overlapping;
    Costume costume = GetCostumeTableData(costumeIndex);
    if (!costume) return overlapping;
    for (const Shared<EquipCostumeInfo>& info : EquipParts) {
        Costume worn = GetCostumeTableData(info->costumeIndex);
        // The costume doesn't count as its own rival, and rows that are gone or belong to default
        // costumes are passed over.
        if (worn && !worn->IsDefaultCostume() && worn->Index != costume->Index && worn->CheckOverlabSlot(*costume))
            overlapping.push_back(worn);
    }
    return overlapping;
}

// Answers what would have to go if this costume were put on: for a part the overlapping parts, for
// a motion the present one if it is another, for other types nothing.
std::vector<Costume> EquipAvatarInfo::GetOverlapCostumeList(int64_t costumeIndex) const {
    Costume costume = GetCostumeTableData(costumeIndex);
    if (!costume) return {};
    if (costume->CostumeType == CostumeType::Parts) return GetOverlapPartsList(costumeIndex);
    const bool replacesMotion =
        costume->CostumeType == CostumeType::Motion && IsEquipMotion() && EquipMotion != costumeIndex;
    Costume motion = replacesMotion ? GetCostumeTableData(*EquipMotion) : nullptr;
    return motion ? std::vector{motion} : std::vector<Costume>();
}

// A costume of several slots adds all of them.
std::vector<CostumeSlotType> EquipAvatarInfo::GetCostumeUseSlotList() const {
    std::vector<CostumeSlotType> slots;
    for (const Shared<EquipCostumeInfo>& worn : EquipParts)
        if (Costume costume = GetCostumeTableData(worn->costumeIndex))
            slots.insert(slots.end(), costume->CostumeSlotList.begin(), costume->CostumeSlotList.end());
    return slots;
}

std::vector<CostumeSlotType> EquipAvatarInfo::GetCostumeEmptySlotList() const {
    const std::vector<CostumeSlotType> used = GetCostumeUseSlotList();
    std::vector<CostumeSlotType> empty;
    // Walks the enum by number from Hair to Earring, so slots outside that range are never
    // reported, and a new one has to be placed inside it to count.
    for (int i = static_cast<int>(CostumeSlotType::Hair); i <= static_cast<int>(CostumeSlotType::Earring); ++i)
        if (auto slot = static_cast<CostumeSlotType>(i); std::ranges::find(used, slot) == used.end())
            empty.push_back(slot);
    return empty;
}

// EquipCostume keeps each part only once, so equal counts and every costume of the other found
// here make the outfits equal. With 10 and 20 here against 10 and 30 there, 30 is missing and the
// result is false. Decorations, gender and skin aren't compared.
bool EquipAvatarInfo::AvatarCompare(const EquipAvatarInfo& otherAvatarInfo) const {
    const std::vector<CostumeTypeIndexPair> others = otherAvatarInfo.GetEquipAllCostumeList();
    return others.size() == GetEquipAllCostumeList().size() &&
           std::ranges::all_of(others, [this](const auto& other) { return ContainsCostume(other.typeIndex()); });
}

// Takes over the decorations as the player's bag has them. Expired costumes count too, and parts
// that aren't in the bag keep what they had.
void EquipAvatarInfo::UpdateMyCostumeDeco() {
    for (const Shared<EquipCostumeInfo>& worn : EquipParts)
        if (auto owned = NetDataManager::PlayerData().CostumeInventoryInfo().GetCostumeInfo(worn->costumeIndex))
            worn->decoIndex = owned->DecoIndex;
}
