#pragma once

#include "client/data/CSVDataManager.h"
#include "client/items/OwnObtainItemInfo.h"

// Spare: no screen uses it yet.
// An amount of each kind that a table knows. They begin with 0 and stand apart from what the player owns: that lies in
// his bag.
template <class Kind, auto& Table, auto KindOfRow> class MonetaryInventoryInfo {
public:
    using Item = Shared<OwnObtainItemInfo>;

    Item GetData(Kind kind) { // none for what the table doesn't know
        auto found = Items().find(kind);
        return found == Items().end() ? nullptr : found->second;
    }
    int GetValue(Kind kind) {
        Item item = GetData(kind);
        return item ? item->qty : 0;
    }
    void SetValue(Kind kind, int value) {
        if (Item item = GetData(kind)) item->qty = value;
    }
    void AddValue(Kind kind, int value) { SetValue(kind, GetValue(kind) + value); }
    std::vector<Item> InventoryList() {
        std::vector<Item> items;
        for (const auto& [kind, item] : Items()) items.push_back(item);
        return items;
    }
    void Clear() { _inventoryTable.reset(); }

private:
    std::map<Kind, Item>& Items() {
        if (_inventoryTable) return *_inventoryTable;
        _inventoryTable.emplace();
        for (const auto& row : Table)
            _inventoryTable->emplace(*row.*KindOfRow, OwnObtainItemInfo::Create(row->ObtainType, row->Index));
        return *_inventoryTable;
    }

    std::optional<std::map<Kind, Item>> _inventoryTable; // the table may not be loaded before its first use
};

using MonetaryMoneyInventoryInfo =
    MonetaryInventoryInfo<MonetaryType, CSVDataManager::MONETARY_MONEY, &MonetaryMoneyCSVData::MoneyType>;
using MonetaryPointInventoryInfo =
    MonetaryInventoryInfo<MonetaryPointType, CSVDataManager::MONETARY_POINT, &MonetaryPointCSVData::PointType>;
