#pragma once

#include "client/data/LevelTable.h"

// How fams grow. What the screens show comes from the servers.
namespace FamLevelUtility {

int MaxLevel();
bool IsMaxLevel(int curLevel);
int GetMaxExpFromCurrentLevel(int curLevel); // leads to the next level; 0 without a row
LevelTable::Growth CalcLevelAddExp(int curLevel, int curExp, int addExp);

} // namespace FamLevelUtility
