#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/ui/lists/TableViewController.h"

class Button;

// Machine by machine, with a dot for each.
class CostumeGachaSeason_ScrollController : public TableViewController<CostumeGachaUtility::MasterRow> {
    COMPONENT(CostumeGachaSeason_ScrollController, TableViewController<CostumeGachaUtility::MasterRow>)
public:
    void LoadPages(const std::vector<CostumeGachaUtility::MasterRow>& machines); // from the first one on

protected:
    float CellWidthAtIndex(int) override { return GetRect().Size().x; } // the whole screen

private:
    void MakeIndexList();
    void UpdateIndexList(int selectTableIndex);

    Ref<Button> _baseIndexItem; // is copied
    std::vector<Ref<Button>> _indexItemList;
};
