/*
 * Keeps one table for the whole program, made at the first call, and looks keys up in it only once
 * CSVDataManager reports its tables loaded.
 */
#include "client/data/KeyValueInfoUtility.h"

#include "client/data/CSVDataManager.h"

CSVDictionary<std::string, KeyValueInfoCSVData>& KeyValueInfoUtility::KeyValueInfoTable() {
    static CSVDictionary<std::string, KeyValueInfoCSVData> KEYVALUEINFO;
    return KEYVALUEINFO;
}

TableRow<KeyValueInfoCSVData> KeyValueInfoUtility::Find(std::string_view key) {
    return CSVDataManager::LoadedDone() ? KeyValueInfoTable().Find(key) : nullptr;
}
