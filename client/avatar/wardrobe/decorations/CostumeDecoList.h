/*
 * Declares the decoration grid that the wardrobe's screens share; they give it the rows and the
 * choice, and it reports clicks back.
 */
#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/lists/TableViewGrid.h"

struct CostumeDecoEntry {
    bool isSelect = false;
    TableRow<ItemCostumeDecoCSVData> itemTableData;
    // The mark counts too, so the same decoration chosen and not chosen are different entries.
    friend bool operator==(const CostumeDecoEntry&, const CostumeDecoEntry&) = default;
};

class CostumeDecoRow : public TableViewRow<CostumeDecoEntry> {
    COMPONENT(CostumeDecoRow, TableViewRow<CostumeDecoEntry>)
};

// The decorations that fit a costume, as a grid in which one is chosen.
class CostumeDecoList : public FollowsPlayer<TableViewGrid<CostumeDecoEntry>> {
    COMPONENT(CostumeDecoList, FollowsPlayer<TableViewGrid<CostumeDecoEntry>>)
public:
    using Deco = TableRow<ItemCostumeDecoCSVData>;
    // The owner sets this before a cell can be clicked.
    Action<void(const Deco&)> onSelectDeco;
    void ShowDecos(const std::vector<Deco>& decos, const Deco& selected);

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;
};
