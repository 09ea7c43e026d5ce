/*
 * Switches between the tabs of the board: a click goes up to MacBoardSceneUI, which marks all tabs
 * anew and then opens the panel that belongs to the chosen one.
 */
#include "client/community/board/MacBoardSceneUI.h"

#include "client/community/board/PromotionMacBoardPanel.h"
#include "client/community/board/RecommendMacBoardPanel.h"
#include "engine/ui/Button.h"

DESCRIBE_ENUM(MacBoardTabType, None, Recommend_Mac, Promotion_User, Promotion_Couple, Promotion_Fam, Promotion_Secret)
DESCRIBE(MacBoardSceneUI, _macBoardTabs, _recommendMacPanel, _promotionMacPanel)
DESCRIBE(MacBoardSceneTabUI, _tabType, _tabBtn, _tabGroupGraphics, _nonSelectColor, OnClickTab)

void MacBoardSceneUI::SetMacBoardTab(MacBoardTabType tabType) {
    for (const auto& tab : _macBoardTabs) tab->SelectTab(tabType);
    if (tabType == MacBoardTabType::Recommend_Mac) {
        // The other panel is closed first, so that the two don't stand open together.
        _promotionMacPanel->Close();
        _recommendMacPanel->Open();
    } else {
        _recommendMacPanel->Close();
        _promotionMacPanel->Open(tabType);
    }
}

void MacBoardSceneUI::Clear() {
    _promotionMacPanel->Close();
    _recommendMacPanel->Close();
}

void MacBoardSceneTabUI::OnClickTab() { GetComponentInParent<MacBoardSceneUI>()->SetMacBoardTab(_tabType); }

// The secret board keeps its dark ground.
void MacBoardSceneTabUI::SelectTab(MacBoardTabType selectTab) {
    const bool isSelected = selectTab == _tabType;
    // The selected tab can't be pressed, so a click doesn't open the same panel again.
    _tabBtn->SetInteractable(!isSelected);
    Graphic& ground = *_tabBtn->GetComponent<Graphic>();
    // Only the alpha changes: 1 for the selected tab and the secret one, 0 for the rest.
    ground.SetColor(ground.GetColor().WithAlpha(isSelected || _tabType == MacBoardTabType::Promotion_Secret ? 1 : 0));
    for (const auto& graphic : _tabGroupGraphics) graphic->SetColor(isSelected ? Color{} : _nonSelectColor);
}
