#pragma once

#include "client/fam/FamInfo.h"
#include "client/ui/lists/TableViewController.h"

using ScrollItemFamInfo = std::shared_ptr<const FamInfo>;

// Fams that can be joined.
class FamSceneFindFamScrollController : public TableViewController<ScrollItemFamInfo> {
    COMPONENT(FamSceneFindFamScrollController, TableViewController<ScrollItemFamInfo>)
public:
    void LoadFams(const std::vector<FamInfo>& fams); // from the top
};
