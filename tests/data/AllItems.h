#pragma once

#include "client/data/CSVRows.h"
#include "client/items/ObtainTableUtility.h"
#include "tests/data/LoadTable.h"

// Every row that a player can own, of all tables that have such rows, as the loaded tables give it.
inline std::vector<ObtainTableUtility::ItemRow> AllItems() {
    std::vector<ObtainTableUtility::ItemRow> items;
    for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) {
        if (!file.record().DerivesFrom(TypeOf<IObtainItemTableData>())) continue;
        const CSVRows rows(file.record(), Content::ReadBytes("packages/" + file.Path()));
        for (size_t i = 0; i < rows.Count(); ++i) {
            const auto& item = *static_cast<const IObtainItemTableData*>(rows.At(i));
            items.push_back(ObtainTableUtility::GetObtainItemTableData(item.ObtainType, item.Index));
            if (!items.back() || items.back()->Index != item.Index)
                throw std::runtime_error("nobody finds " + std::to_string(item.Index) + " of " + file.Path());
        }
    }
    return items;
}
