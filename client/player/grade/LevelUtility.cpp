/*
 * Answers questions about levels and experience from the LEVEL table. A level that needs no
 * experience counts as full, which also avoids a division by zero.
 */
#include "client/player/grade/LevelUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/PlayerTables.h"

using CSVDataManager::LEVEL;

int LevelUtility::MaxLevel() { return LevelTable::MaxLevel(LEVEL); }
bool LevelUtility::IsMaxLevel(int curLevel) { return curLevel == MaxLevel(); }
int LevelUtility::GetMaxExpFromCurrentLevel(int curLevel) { return LevelTable::ExpOf(LEVEL, curLevel); }
LevelUtility::LevelExp LevelUtility::CalcLevelAddExp(int curLevel, int curExp, int addExp) {
    return LevelTable::AddExp(LEVEL, curLevel, curExp, addExp);
}

float LevelUtility::GetExpRatio(int level, int levelExp) {
    int need = GetMaxExpFromCurrentLevel(level);
    return need < 1 ? 1 : static_cast<float>(levelExp) / static_cast<float>(need);
}

int LevelUtility::GetExpPercent(int level, int levelExp) {
    int need = GetMaxExpFromCurrentLevel(level);
    // The fraction is cut off: 150 of 400 gives 37. The product is taken in 64 bits, as it would
    // overflow an int above about 21 million.
    return need < 1 ? 100 : static_cast<int>(int64_t{levelExp} * 100 / need);
}
