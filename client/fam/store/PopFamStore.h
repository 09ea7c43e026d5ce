/*
 * Declares the store popup and its tab buttons. A tab knows only its type and its look: a click
 * goes up to the popup's SetSelectTab, and the popup tells its tabs which one is selected when it
 * draws.
 */
#pragma once

#include "client/base/DelayChecker.h"
#include "client/ui/PopUpBase.h"

class FamStore_StorePanel;
class FamStoreTabUI;
class Graphic;

// The two stores of the player's fam.
class PopFamStore : public PopUpBase {
    COMPONENT(PopFamStore, PopUpBase)
public:
    // None holds only until the first answer has been drawn.
    enum class TabType : int { None, Normal, Season };

    static Ref<PopFamStore> CreatePopup() { return CreateFrom<PopFamStore>("Popup/Fam/PopFamStore"); }
    void Open();
    void SetSelectTab(TabType selectTab); // asks the servers, but not every time

private:
    Task<> EnterStore();
    Task<> FollowDays(); // some may be bought so often in each
    Task<> LoadTab(TabType loadTab);
    void UpdateUI(TabType loadTab);
    Ref<FamStoreTabUI> GetStoreTabUI(TabType tab) const;
    Ref<FamStore_StorePanel> PanelOf(TabType tab) const;

    Ref<SceneObject> _uiGroup; // hidden until the servers have answered
    std::vector<Ref<FamStoreTabUI>> _tabUIs;
    Ref<FamStore_StorePanel> _normalStorePanel, _seasonStorePanel;
    TabType _curTabType = TabType::None;
    // Decides whether choosing the shown tab again asks the server or only redraws.
    DelayChecker<TabType> _delayChecker;
    // The latest LoadTab; while it runs, neither a click nor a new day starts another.
    TaskHandle _loading;
};
DESCRIBED_ENUM(PopFamStore::TabType)

class FamStoreTabUI : public CommonBehaviour {
    COMPONENT(FamStoreTabUI, CommonBehaviour)
public:
    PopFamStore::TabType Tab() const { return _tabType; }
    void SetActiveBadge(bool active) { _badgeIconObject->SetActive(active); }
    // Takes the whole button away, as for a normal store with nothing to sell.
    void SetActiveTab(bool active) { GetObject().SetActive(active); }
    void SetSelectTab(PopFamStore::TabType selectTab);

private:
    void OnClickSelect();

    PopFamStore::TabType _tabType{};
    Ref<Graphic> _tabNameText;
    Ref<SceneObject> _selectObject, _badgeIconObject;
    Color _selectTextColor, _nonSelectTextColor{140 / 255.0f, 145 / 255.0f, 1};
};
