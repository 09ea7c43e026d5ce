#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/ui/lists/TableViewGrid.h"

// A costume for one slot of a saved outfit.
struct MyCoordiCostumeItemInfo {
    TableRow<CostumeCSVData> costumeTableData;
    bool isFirst = false;  // the outfit had it when the list opened
    bool isSelect = false; // the outfit has it now

    bool IsOffered() const; // the mall sells it, and the player doesn't own it
    friend bool operator==(const MyCoordiCostumeItemInfo&, const MyCoordiCostumeItemInfo&) = default;
};

class MyCoordiCostumeScrollItem : public TableViewRow<MyCoordiCostumeItemInfo> {
    COMPONENT(MyCoordiCostumeScrollItem, TableViewRow<MyCoordiCostumeItemInfo>)
};

// What can be put in one slot of a saved outfit.
class MyCoordiCostumeScrollController : public TableViewGrid<MyCoordiCostumeItemInfo> {
    COMPONENT(MyCoordiCostumeScrollController, TableViewGrid<MyCoordiCostumeItemInfo>)
public:
    void LoadCostumes(std::vector<MyCoordiCostumeItemInfo> costumes, bool resetScrollPosition);
    void SelectCostumeIndex(int64_t costumeIdx); // it alone; 0 clears the choice

protected:
    float CellHeightAtIndex(int index) override;

private:
    float _offerHeight = 292; // of a row in which something has a price
};
