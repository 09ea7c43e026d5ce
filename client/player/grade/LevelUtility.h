#pragma once

#include "client/data/CSVTable.h"

struct LevelCSVData;

// The rules of levels.
namespace LevelUtility {

TableRow<LevelCSVData> GetLevelTableData(int curLevel);
int MaxLevel();
bool IsMaxLevel(int curLevel);
int GetMaxExpFromCurrentLevel(int curLevel); // leads to the next level; 0 for the last one

struct LevelExp {
    int Level = 0, Exp = 0;
    int LevelUpCount = 0;
};
LevelExp CalcLevelAddExp(int curLevel, int curExp, int addExp);

float GetExpRatio(int level, int levelExp); // of a level's bar; full at the last level
int GetExpPercent(int level, int levelExp);

} // namespace LevelUtility
