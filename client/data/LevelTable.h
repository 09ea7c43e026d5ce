#pragma once

#include "client/data/CSVTable.h"

// The rules of a table in which each row is a level, with the experience that leads to the next one. The last level
// keeps no experience.
namespace LevelTable {

template <class Row> TableRow<Row> Find(const CSVList<Row>& table, int level) {
    return table.First([level](const Row& row) { return row.Level == level; });
}
template <class Row> int MaxLevel(const CSVList<Row>& table) {
    return table.IsEmpty() ? 1 : table[table.Count() - 1]->Level;
}
template <class Row> int ExpOf(const CSVList<Row>& table, int level) { // 0 without a row
    TableRow<Row> row = Find(table, level);
    return row ? row->Exp : 0;
}

struct Growth {
    int Level = 0, Exp = 0;
    int LevelUpCount = 0;
};
template <class Row> Growth AddExp(const CSVList<Row>& table, int level, int exp, int addExp) {
    const int maxLevel = MaxLevel(table);
    if (level >= maxLevel) return {level};
    int64_t pool = std::max<int64_t>(0, int64_t{exp} + std::max(0, addExp));
    Growth growth{level};
    for (; growth.Level < maxLevel; ++growth.Level, ++growth.LevelUpCount) {
        const int need = ExpOf(table, growth.Level);
        if (pool < need) break;
        pool -= need;
    }
    if (growth.Level < maxLevel) growth.Exp = static_cast<int>(pool);
    return growth;
}

} // namespace LevelTable
