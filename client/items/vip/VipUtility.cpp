/*
 * Finds VIP grades, their benefits and their rewards in the loaded tables, by grade or by group
 * number. The picture of a grade is found through its row, which gives the folder and the file
 * name.
 */
#include "client/items/vip/VipUtility.h"

#include "client/app/options/OptionDataManager.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/PlayerTables.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/render/Sprite.h"

using CSVDataManager::VIP_MASTER;

// Hands out the table itself by reference, not a copy.
const CSVList<VIPMasterCSVData>& VipUtility::GetVipMasterList() { return VIP_MASTER; }

TableRow<VIPMasterCSVData> VipUtility::GetVipMaster(int vipGrade) {
    return VIP_MASTER.First([vipGrade](const VIPMasterCSVData& row) { return row.Vip == vipGrade; });
}

std::vector<TableRow<VIPListCSVData>> VipUtility::GetVipGroupLIst(int groupId) {
    return CSVDataManager::VIP_LIST.Where(
        [groupId](const VIPListCSVData& row) { return row.Vip_ListGroupId == groupId; });
}

std::vector<TableRow<VIPRewardCSVData>> VipUtility::GetVIPRewardList(int groupId) {
    return CSVDataManager::VIP_REWARD.Where(
        [groupId](const VIPRewardCSVData& row) { return row.Vip_RewardGroupId == groupId; });
}

Shared<Sprite> VipUtility::GetVIPGradeSprite(int vipGrade) {
    TableRow<VIPMasterCSVData> row = GetVipMaster(vipGrade);
    // A grade without a row has no picture, and callers get null.
    if (!row) return nullptr;
    // The language is a folder in the path, so a grade's picture is looked up separately for each
    // language.
    std::string folder =
        "Thumbnail/Vip/" + EnumName(OptionDataManager::Instance().LanguageType()) + "/" + row->FileFolder;
    return KvUtility::Load<Sprite>(folder, row->ItemThumbnail, row->IsDefaultResource, ".png");
}
