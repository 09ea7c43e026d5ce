/*
 * Copies each fam into a shared object, so that rows and open questions can outlast the list.
 */
#include "client/fam/find/FamSceneFindFamScrollController.h"

DESCRIBE(FamSceneFindFamScrollController)

void FamSceneFindFamScrollController::LoadFams(const std::vector<FamInfo>& fams) {
    std::vector<ScrollItemFamInfo> items;
    for (const FamInfo& fam : fams) items.push_back(std::make_shared<FamInfo>(fam));
    ResetScrollPosition();
    LoadData(std::move(items));
}
