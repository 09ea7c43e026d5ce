#pragma once

#include "client/base/ParseUtility.h"
#include "client/data/CSVTable.h"
#include "client/data/tables/SpareTables.h"

// Spare: no screen uses it yet.
// Named values: KeyValueInfoUtility::GetValue<int>("Lives"). No login loads their table, so it is empty.
namespace KeyValueInfoUtility {

CSVDictionary<std::string, KeyValueInfoCSVData>& KeyValueInfoTable();
TableRow<KeyValueInfoCSVData> Find(std::string_view key); // none until the tables of the login are loaded

template <class T> T GetValue(std::string_view key) {
    TableRow<KeyValueInfoCSVData> row = Find(key);
    return row ? ParseUtility::GetValue<T>(row->Value) : T{};
}

} // namespace KeyValueInfoUtility
