#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/events/EventUtility.h"

class EventTabUI;
class ScrollView;

// The events of the popup, one below the other, in their groups.
class EventTabListUI : public CommonBehaviour {
    COMPONENT(EventTabListUI, CommonBehaviour)
public:
    struct EventTabUIInfo {
        RECORD(EventTabUIInfo)
        EventTabUIGroup _tabUIGroup{};
        Ref<SceneObject> _uiGroup; // its tabs become the children
        int _sortingIndex = 0;
    };
    struct Tab {
        int EventIndex;
        bool IsNew, IsRedDot;
    };

    void SetEventTab(const std::vector<Tab>& list);
    void SetSelectTab(int eventIndex);
    void SetRedDot(int eventIndex, bool isRedDot);
    int GetTablSortingIndex(EventTabUIGroup tabUIGroup) const; // 0 for a group that isn't shown

protected:
    void Wake() override;

private:
    const EventTabUIInfo* GetTabUIInfo(EventTabUIGroup tabUIGroup) const;

    std::vector<EventTabUIInfo> _tabUIInfoList;
    Ref<EventTabUI> _InstantiateTabObject; // the others are its copies
    Ref<ScrollView> _scrollRect;
    std::vector<Ref<EventTabUI>> _useEventTabUI;
};
