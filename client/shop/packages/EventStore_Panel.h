#pragma once

#include "client/shop/Store_BasePanel.h"
#include "client/shop/packages/EventPackageInfo.h"

class EventStore_ScrollController;

// The packages of the event table that are meant for the player: those of an event, or those for starters.
class EventStore_Panel : public Store_BasePanel {
    COMPONENT(EventStore_Panel, Store_BasePanel)
public:
    void OpenPanel(int shortCutIndex) override;
    void RefreshPanel() override;

private:
    std::vector<Shared<EventPackageInfo>> GetSortList() const;
    void LoadScrollList();

    StoreEventPackageCategory _category = StoreEventPackageCategory::Event;
    Ref<SceneObject> _emptyGroup, _itemScrollGroup;
    Ref<EventStore_ScrollController> _scrollController;
};
