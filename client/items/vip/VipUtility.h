#pragma once

#include "client/data/CSVTable.h"
#include "engine/core/Asset.h"

class Sprite;
struct VIPListCSVData;
struct VIPMasterCSVData;
struct VIPRewardCSVData;

// The tables of VIP grades. What they don't have is none or an empty list.
namespace VipUtility {

const CSVList<VIPMasterCSVData>& GetVipMasterList();
TableRow<VIPMasterCSVData> GetVipMaster(int vipGrade);
std::vector<TableRow<VIPListCSVData>> GetVipGroupLIst(int groupId); // what a grade brings, line by line
std::vector<TableRow<VIPRewardCSVData>> GetVIPRewardList(int groupId);
Shared<Sprite> GetVIPGradeSprite(int vipGrade);

} // namespace VipUtility
