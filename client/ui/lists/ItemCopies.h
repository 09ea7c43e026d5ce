#pragma once

#include "engine/scene/SceneObject.h"

// The items of a short list that needs no scrolling: copies of one that lies hidden in the template.
//
//     for (const Ref<BuffItem>& item : _items.Take(_baseItem, buffs.size())) …
template <class T> class ItemCopies {
public:
    // So many, shown. Those of a longer list stay hidden for the next time.
    std::span<const Ref<T>> Take(const Ref<T>& base, size_t count) {
        base->GetObject().SetActive(false);
        while (_items.size() < count) _items.push_back(Instantiate(base, base->GetObject().Parent()));
        for (size_t i = 0; i < _items.size(); ++i) _items[i]->GetObject().SetActive(i < count);
        return _taken = {_items.data(), count};
    }
    std::span<const Ref<T>> Taken() const { return _taken; }

private:
    std::vector<Ref<T>> _items;
    std::span<const Ref<T>> _taken;
};
