/*
 * Applies the general functions of LevelTable to the table of fam levels and stores nothing
 * itself.
 */
#include "client/fam/FamLevelUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/FamTables.h"

using CSVDataManager::FAM_LEVEL;

int FamLevelUtility::MaxLevel() { return LevelTable::MaxLevel(FAM_LEVEL); }
// Only the last level itself counts: with 30 levels, 30 gives true and 31 false.
bool FamLevelUtility::IsMaxLevel(int curLevel) { return curLevel == MaxLevel(); }
int FamLevelUtility::GetMaxExpFromCurrentLevel(int curLevel) { return LevelTable::ExpOf(FAM_LEVEL, curLevel); }
LevelTable::Growth FamLevelUtility::CalcLevelAddExp(int curLevel, int curExp, int addExp) {
    return LevelTable::AddExp(FAM_LEVEL, curLevel, curExp, addExp);
}
