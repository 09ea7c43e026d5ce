/*
 * Declares the ranking table and its row. The rows are shared pointers to const slots, so a slot
 * can be handed around without copying it and without a row changing it.
 */
#pragma once

#include "client/fam/ranking/FamSceneFamRankingSlotUI.h"
#include "client/ui/lists/TableViewController.h"

using FamRankingItem = std::shared_ptr<const FamSceneFamRankingSlotUI::Slot>;

// The best fams.
class FamSceneFamRankingScrollController : public TableViewController<FamRankingItem> {
    COMPONENT(FamSceneFamRankingScrollController, TableViewController<FamRankingItem>)
public:
    void LoadRanking(); // from the store
};

class FamSceneFamRankingScrollItem : public TableViewCell<FamRankingItem> {
    COMPONENT(FamSceneFamRankingScrollItem, TableViewCell<FamRankingItem>)
public:
    // The pointer is dereferenced without a test, so it must not be null.
    void UpdateContent(const FamRankingItem& info) override;

private:
    Ref<FamSceneFamRankingSlotUI> _rankingSlotUI;
};
