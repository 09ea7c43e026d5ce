/*
 * Keeps one category of the shop open at a time and remembers which of its tabs is shown. A
 * selection closes the previous category, opens the new one through its Store_TabGroup and keeps
 * the tab number that this returns. InitializeUI has to come first, as it prepares the groups and
 * forgets the last selection.
 */
#include "client/shop/Store_CategoriesGroup.h"

#include "client/avatar/growth/TutorialSenario_Training.h"
#include "client/shop/StoreProductUtility.h"
#include "client/tutorial/TutorialUtility.h"

DESCRIBE(Store_CategoriesGroup, _tabGroups, _dailyNoticeObjects)

void Store_CategoriesGroup::InitializeUI() {
    for (const Ref<Store_TabGroup>& tabGroup : _tabGroups) tabGroup->InitializeUI();
    // With no category current, the next one chosen counts as new, even if _curTabIndex still
    // holds an old number.
    _curCategory = StoreCategory::None;
    RefreshDailyNotice();
}

void Store_CategoriesGroup::RefreshDailyNotice() {
    const bool hasReward = StoreProductUtility::CheckDailyNotice();
    for (const Ref<SceneObject>& notice : _dailyNoticeObjects) notice->SetActive(hasReward);
}

Store_TabGroup* Store_CategoriesGroup::GetTabGroup(StoreCategory category) const {
    auto found = std::ranges::find(_tabGroups, category, [](const auto& tabGroup) { return tabGroup->Category(); });
    return found == _tabGroups.end() ? nullptr : &**found;
}

static void TellTutorial(int tabIndex) {
    if (!TutorialUtility::HasTutorial(TutorialType::Training, /*checkPlay=*/true)) return;
    auto training = TutorialUtility::GetTutorial<TutorialSenario_Training>(TutorialType::Training);
    if (!training) return;
    training->IsOpenStarCoinCategory = true;
    if (tabIndex == StarCoinStore_TabGroup::TrainingMaterial) training->IsOpenStarCoinSubCategory = true;
}

void Store_CategoriesGroup::SelectStoreCategory(StoreCategory category, int tabIndex, int shortCutIndex) {
    if (category != _curCategory)
        if (Store_TabGroup* previous = GetTabGroup(_curCategory)) previous->CloseTabGroup();
    // Compared before the fields change. A tap on the open tab leaves its panel alone, while a
    // shortcut opens it anew.
    const bool isOpen = category == _curCategory && tabIndex == _curTabIndex && shortCutIndex == 0;
    _curCategory = category;
    Store_TabGroup* tabGroup = GetTabGroup(category);
    // A shortcut can open another tab than the one asked for, so the group's answer is kept.
    _curTabIndex = tabGroup && !isOpen ? tabGroup->OpenTabGroup(tabIndex, shortCutIndex) : tabIndex;
    if (category == StoreCategory::StarCoin) TellTutorial(tabIndex);
}

void Store_CategoriesGroup::ShowSelection() {
    for (const Ref<Store_TabGroup>& tabGroup : _tabGroups)
        tabGroup->ShowSelected(tabGroup->Category() == _curCategory, _curTabIndex);
}
