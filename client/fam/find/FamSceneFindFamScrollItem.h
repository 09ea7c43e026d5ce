/*
 * Declares the list row for a fam, which can redraw itself from the fam it holds.
 */
#pragma once

#include "client/fam/find/FamSceneFindFamScrollController.h"

class Button;
class FamCrestUI;
class TextLabel;

// A fam that can be joined.
class FamSceneFindFamScrollItem : public TableViewCell<ScrollItemFamInfo> {
    COMPONENT(FamSceneFindFamScrollItem, TableViewCell<ScrollItemFamInfo>)
public:
    void UpdateContent(const ScrollItemFamInfo& item) override;
    // Needs a fam from an earlier UpdateContent. It passes a copy, because UpdateContent assigns
    // to _curItem while still reading its argument.
    void RefreshContent() override { UpdateContent(ScrollItemFamInfo(_curItem)); }

private:
    void OnClickFamInfo();
    void OnClickJoin();

    Ref<FamCrestUI> _famCrest;
    Ref<TextLabel> _famNameText, _famLevelText, _dailyFamPointText, _weeklyFamPointText, _famMemberCountText,
        _famJoinTypeText;
    Ref<Button> _famJoinBtn;
    Ref<TextLabel> _famJoinBtnText;
    ScrollItemFamInfo _curItem;
};
