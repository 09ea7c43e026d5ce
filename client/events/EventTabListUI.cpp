/*
 * Builds the tabs of the event popup from a hidden template and sorts them into groups on the
 * scene. SetEventTab replaces the whole set, and the selection and red dots are then set on the
 * tabs it made.
 */
#include "client/events/EventTabListUI.h"

#include "client/events/EventTabUI.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(EventTabListUI::EventTabUIInfo, _tabUIGroup, _uiGroup, _sortingIndex)
DESCRIBE(EventTabListUI, _tabUIInfoList, _InstantiateTabObject, _scrollRect)

void EventTabListUI::Wake() {
    CommonBehaviour::Wake();
    // The template stays hidden, which is why each copy is switched on in SetEventTab.
    _InstantiateTabObject->GetObject().SetActive(false);
}

const EventTabListUI::EventTabUIInfo* EventTabListUI::GetTabUIInfo(EventTabUIGroup tabUIGroup) const {
    auto found = std::ranges::find(_tabUIInfoList, tabUIGroup, &EventTabUIInfo::_tabUIGroup);
    return found == _tabUIInfoList.end() ? nullptr : &*found;
}

int EventTabListUI::GetTablSortingIndex(EventTabUIGroup tabUIGroup) const {
    const EventTabUIInfo* group = GetTabUIInfo(tabUIGroup);
    return group ? group->_sortingIndex : 0;
}

void EventTabListUI::SetEventTab(const std::vector<Tab>& list) {
    for (const Ref<EventTabUI>& tab : std::exchange(_useEventTabUI, {})) DestroyNow(tab->GetObject());
    // Groups start hidden and return with their first tab, so an empty one doesn't show.
    for (const EventTabUIInfo& group : _tabUIInfoList) group._uiGroup->SetActive(false);
    for (const Tab& entry : list) {
        auto row = EventUtility::GetEventTabInfo(entry.EventIndex);
        const EventTabUIInfo* group = row ? GetTabUIInfo(row->EventTabGroup) : nullptr;
        // An event without tab info or a known group gets no tab.
        if (!group) continue;
        group->_uiGroup->SetActive(true);
        const Ref<EventTabUI>& tab = _useEventTabUI.emplace_back(Instantiate(_InstantiateTabObject, &*group->_uiGroup));
        tab->GetObject().SetActive(true);
        tab->SetTabUI(entry.EventIndex, entry.IsNew, entry.IsRedDot);
    }
    _scrollRect->SetVerticalNormalizedPosition(1);
}

void EventTabListUI::SetSelectTab(int eventIndex) {
    for (const Ref<EventTabUI>& tab : _useEventTabUI) tab->SetSelectTab(eventIndex);
}

void EventTabListUI::SetRedDot(int eventIndex, bool isRedDot) {
    // Does nothing for an event without a tab, so callers may pass any running event.
    for (const Ref<EventTabUI>& tab : _useEventTabUI)
        if (tab->CurrentEventIndex() == eventIndex) tab->SetRedDot(isRedDot);
}
