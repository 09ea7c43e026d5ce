/*
 * Declares the paged list behind the tabs of the collection book. It keeps the tab, the filter and
 * the full filtered list, while the table it derives from holds the current page. Through
 * FollowsPlayer it hears of changes to the player and reacts to those of the collections.
 */
#pragma once

#include "client/avatar/growth/CollectionListUtility.h"
#include "client/avatar/growth/PopCollection.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/lists/TableViewController.h"

class Button;

// The collections of a tab, fifteen to a page.
class CollectionTabScrollController
    : public FollowsPlayer<TableViewController<CollectionListUtility::CollectionScrollInfo>> {
    COMPONENT(CollectionTabScrollController,
              FollowsPlayer<TableViewController<CollectionListUtility::CollectionScrollInfo>>)
public:
    void SetScrollLoadData(PopCollection::TabType tabType);
    // Keeps the chosen tab; the filter in turn outlasts a change of tab.
    void SetFilterDataLoad(CollectionListUtility::StateFilterType stateFilterType,
                           std::vector<CollectionListUtility::SkillFilterType> skillFilterTypes);

protected:
    float CellHeightAtIndex(int index) override;
    void OnPlayerChanged(const PlayerChanges& news) override {
        if (news.Collections) RefreshContentList();
    }

private:
    CollectionUtility::MasterList RowsOfTab() const;
    void LoadPage(int page);
    void OnClickNextPage();
    void OnClickPrevPage();
    void OnClickCostumeBuyCart(); // what the page needs and the player hasn't got

    static constexpr int PageMaxCount = 15;
    // The second is the number of the last page, not how many there are, and is -1 when the list
    // is empty.
    int _currentPage = 0, _maxPageCount = 0; // from 0 up to the last one
    PopCollection::TabType _tabType{};
    CollectionListUtility::StateFilterType _stateFilterType = CollectionListUtility::StateFilterType::All;
    // Starts with All because an empty list would match no collection.
    std::vector<CollectionListUtility::SkillFilterType> _skillFilterType{CollectionListUtility::SkillFilterType::All};
    // The whole tab after filtering; turning a page takes a new slice of it without asking the
    // book again.
    std::vector<CollectionListUtility::CollectionScrollInfo> _currentTabList;

    Ref<TextLabel> _pageText;
    Ref<SceneObject> _pagesObject, _emptyTextObj, _costumeBuyCartObject;
    Ref<Button> _prevButton, _nextButton;
};
