#pragma once

#include "client/data/LevelTable.h"

// The rules of levels.
namespace LevelUtility {

int MaxLevel();
bool IsMaxLevel(int curLevel);
int GetMaxExpFromCurrentLevel(int curLevel); // leads to the next level; 0 for the last one

using LevelExp = LevelTable::Growth;
LevelExp CalcLevelAddExp(int curLevel, int curExp, int addExp);

float GetExpRatio(int level, int levelExp); // of a level's bar; full at the last level
int GetExpPercent(int level, int levelExp);

} // namespace LevelUtility
