#pragma once

#include "client/data/LevelTable.h"

struct FamLevelCSVData;

// How fams grow. What the screens show comes from the servers.
namespace FamLevelUtility {

TableRow<FamLevelCSVData> GetLevelTableData(int curLevel);
int MaxLevel();
bool IsMaxLevel(int curLevel);
int GetMaxExpFromCurrentLevel(int curLevel); // leads to the next level; 0 without a row
LevelTable::Growth CalcLevelAddExp(int curLevel, int curExp, int addExp);

} // namespace FamLevelUtility
