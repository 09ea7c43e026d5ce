#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Event.h"

// What the events of one kind list line by line: their days, missions or things to exchange.
template <class Item> class EventItems {
public:
    // Rewards that wait come first, then what is under way, then what is done.
    std::vector<Item> GetSortingList(int eventIndex) const {
        std::vector<Item> items = GetList(eventIndex);
        std::ranges::stable_sort(items, {}, [](const Item& item) { return std::pair(item.State, item.Index); });
        return items;
    }
    std::vector<Item> GetList(int eventIndex) const { // as the servers told it
        const std::vector<Item>* items = _items.Find(eventIndex);
        return items ? *items : std::vector<Item>();
    }
    const Item* GetItem(int eventIndex, int index) const { // null when there is none
        return const_cast<EventItems*>(this)->Find(eventIndex, index);
    }

    void Set(int eventIndex, std::vector<Item> items) { _items[eventIndex] = std::move(items); }
    void Change(int eventIndex, const Item& changed) {
        if (Item* item = Find(eventIndex, changed.Index)) *item = changed;
    }
    void ChangeState(int eventIndex, int index, EventItemState state) {
        if (Item* item = Find(eventIndex, index)) item->State = state;
    }

private:
    Item* Find(int eventIndex, int index) {
        std::vector<Item>* items = _items.Find(eventIndex);
        if (!items) return nullptr;
        auto found = std::ranges::find(*items, index, &Item::Index);
        return found == items->end() ? nullptr : &*found;
    }

    OrderedMap<int, std::vector<Item>> _items;
};
