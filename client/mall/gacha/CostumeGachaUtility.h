#pragma once

#include "client/data/CSVTable.h"
#include "client/mall/gacha/GachaPrices.h"

class CostumeGachaScriptableObject;
class OwnObtainItemInfo;
class Sprite;

// The rules of the machines that hand out costumes: what a machine has, what it costs, and how much of it the player
// has collected.
namespace CostumeGachaUtility {

using MasterRow = TableRow<CostumeGachaMasterCSVData>;
using RewardRow = TableRow<CostumeGachaProbRewardCSVData>;
using CompleteRewardRow = TableRow<CostumeGachaCompleteRewardCSVData>;
using PreviewRow = TableRow<CostumeGachaPreviewCSVData>;

MasterRow GetCostumeGachaMasterTableData(int64_t index); // none when there is no such machine

// What a machine has for an avatar of that gender, in the order of the table.
std::vector<RewardRow> GetCostumeGachaProbRewardList(int64_t masterIndex, GenderType gender); // to be collected
std::vector<RewardRow> GetCostumeGachaProbAllRewardList(int64_t masterIndex, GenderType gender);
std::vector<CompleteRewardRow> GetCostumeGachaCompleteRewardList(int64_t masterIndex, GenderType gender);
std::vector<PreviewRow> GetCostumeGachaPreviewList(int64_t masterIndex, GenderType gender);

// One of the costumes for which players come: less than one draw in fifty brings it.
bool IsRareCostume(int64_t masterIndex, GenderType gender, int64_t costumeIndex);

// Rows by their collection, ascending, each in the order of the table.
template <class Row>
std::map<int, std::vector<TableRow<Row>>> GroupByCollection(const std::vector<TableRow<Row>>& rows) {
    std::map<int, std::vector<TableRow<Row>>> groups;
    for (const TableRow<Row>& row : rows) groups[row->CollectionGroupId].push_back(row);
    return groups;
}

// The collection book has what has begun.
std::vector<int> GetCostumeGachaCategoryIdList(); // ascending
std::vector<MasterRow> GetCostumeGachaCategoryList(int gachaCategoryId);
std::string GetLanguage_CostumeGachaCategory(int costumeGachaCategory);
std::string GetLanguage_CostumeGachaCollection(int64_t masterIndex, int collectionGroupId);

int64_t GetBuyPrice_CostumeGachaWithSale(const CostumeGachaMasterCSVData& machine, CostumeGachaBuyType buyType,
                                         bool checkSale = true); // cheaper in a carnival
Shared<OwnObtainItemInfo> TicketItem();                          // none when the player has none
bool IsValidCostumeGachaTicket(CostumeGachaBuyType buyType, const Shared<OwnObtainItemInfo>& ticketItem);
bool HasCarnivalItem();

// Rented costumes count, too, and a machine whose last reward was claimed is complete for good.
int GetCostumeGachaPercent(int64_t masterIndex);
int GetCostumeGachaPercent(int64_t masterIndex, int& curOwnCount, int& maxCount); // of the costumes alone

// With `useErrorMsg` the player learns what he lacks, and where to get it.
bool IsValidCostumeGachaCarnival(const MasterRow& machine, bool checkNeedItem, bool useErrorMsg);
bool IsValidCostumeGachaReOpen(const MasterRow& machine, bool checkNeedItem, bool useErrorMsg);

// A machine's art. None when its package isn't here.
Shared<CostumeGachaScriptableObject> GetResourceInfo(const CostumeGachaMasterCSVData& machine);
Shared<Sprite> GetSprite_CostumeGachaBookThumb(const CostumeGachaMasterCSVData& machine, GenderType gender);

} // namespace CostumeGachaUtility
