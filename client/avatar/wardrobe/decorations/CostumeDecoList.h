#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/ui/lists/TableViewGrid.h"

struct CostumeDecoEntry {
    bool isSelect = false;
    TableRow<ItemCostumeDecoCSVData> itemTableData;
    friend bool operator==(const CostumeDecoEntry&, const CostumeDecoEntry&) = default;
};

class CostumeDecoRow : public TableViewRow<CostumeDecoEntry> {
    COMPONENT(CostumeDecoRow, TableViewRow<CostumeDecoEntry>)
};

// The decorations that fit a costume, as a grid in which one is chosen.
class CostumeDecoList : public TableViewGrid<CostumeDecoEntry> {
    COMPONENT(CostumeDecoList, TableViewGrid<CostumeDecoEntry>)
public:
    using Deco = TableRow<ItemCostumeDecoCSVData>;
    Action<void(const Deco&)> onSelectDeco;
    void ShowDecos(const std::vector<Deco>& decos, const Deco& selected);
};
