#pragma once

#include "client/base/CommonBehaviour.h"

class Button;
class Graphic;
class PromotionMacBoardPanel;
class RecommendMacBoardPanel;

enum class MacBoardTabType : int {
    None,
    Recommend_Mac,
    Promotion_User,
    Promotion_Couple,
    Promotion_Fam,
    Promotion_Secret
};
DESCRIBED_ENUM(MacBoardTabType)

class MacBoardSceneTabUI;

// The tabs of the bulletin board. The first one has a panel of its own, the others share one.
class MacBoardSceneUI : public CommonBehaviour {
    COMPONENT(MacBoardSceneUI, CommonBehaviour)
public:
    void Open() { SetMacBoardTab(MacBoardTabType::Recommend_Mac); }
    void SetMacBoardTab(MacBoardTabType tabType);
    void Clear(); // closes both

private:
    std::vector<Ref<MacBoardSceneTabUI>> _macBoardTabs;
    Ref<RecommendMacBoardPanel> _recommendMacPanel;
    Ref<PromotionMacBoardPanel> _promotionMacPanel;
};

class MacBoardSceneTabUI : public CommonBehaviour {
    COMPONENT(MacBoardSceneTabUI, CommonBehaviour)
public:
    void SelectTab(MacBoardTabType selectTab);

private:
    void OnClickTab();

    MacBoardTabType _tabType{};
    Ref<Button> _tabBtn;
    std::vector<Ref<Graphic>> _tabGroupGraphics; // bright while it is selected
    Color _nonSelectColor{0.88235295f, 0.8901961f, 1, 1};
};
