#include "client/player/grade/LevelUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/PlayerTables.h"

using CSVDataManager::LEVEL;

TableRow<LevelCSVData> LevelUtility::GetLevelTableData(int curLevel) {
    return LEVEL.First([curLevel](const LevelCSVData& row) { return row.Level == curLevel; });
}

int LevelUtility::MaxLevel() { return LEVEL.IsEmpty() ? 1 : LEVEL[LEVEL.Count() - 1]->Level; }

bool LevelUtility::IsMaxLevel(int curLevel) { return curLevel == MaxLevel(); }

int LevelUtility::GetMaxExpFromCurrentLevel(int curLevel) {
    TableRow<LevelCSVData> row = GetLevelTableData(curLevel);
    return row ? row->Exp : 0;
}

LevelUtility::LevelExp LevelUtility::CalcLevelAddExp(int curLevel, int curExp, int addExp) {
    if (curLevel >= MaxLevel()) return {curLevel};
    int64_t pool = std::max<int64_t>(0, int64_t{curExp} + std::max(0, addExp));
    int level = curLevel;
    for (; level < MaxLevel(); ++level) {
        int need = GetMaxExpFromCurrentLevel(level);
        if (pool < need) break;
        pool -= need;
    }
    return {level, IsMaxLevel(level) ? 0 : static_cast<int>(pool), level - curLevel};
}

float LevelUtility::GetExpRatio(int level, int levelExp) {
    int need = GetMaxExpFromCurrentLevel(level);
    return need < 1 ? 1 : static_cast<float>(levelExp) / static_cast<float>(need);
}

int LevelUtility::GetExpPercent(int level, int levelExp) {
    int need = GetMaxExpFromCurrentLevel(level);
    return need < 1 ? 100 : static_cast<int>(int64_t{levelExp} * 100 / need);
}
