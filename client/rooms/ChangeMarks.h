#pragma once

#include "engine/core/OrderedMap.h"

#include <cstdint>

// What has changed and isn't shown yet, as flags, for each slot or user. The service marks a change; whoever has drawn
// it takes the mark away:
//
//     for (int slot : marks.KeysWith(Change::Avatar)) { Draw(slot); marks.Remove(slot, Change::Avatar); }
template <class Key, class Change> class ChangeMarks {
public:
    void Add(const Key& key, Change changes) { _marks[key] |= static_cast<int64_t>(changes); }
    // Flips them where the key has ever been marked: what is set goes, and what isn't comes.
    void Remove(const Key& key, Change changes) {
        if (int64_t* marks = _marks.Find(key)) *marks ^= static_cast<int64_t>(changes);
    }
    void Clear(const Key& key) { _marks.Remove(key); }
    Change Get(const Key& key) const {
        const int64_t* marks = _marks.Find(key);
        return static_cast<Change>(marks ? *marks : 0);
    }
    // Those with any of the changes, in the order in which they were first marked.
    std::vector<Key> KeysWith(Change changes) const {
        std::vector<Key> keys;
        for (const auto& [key, marks] : _marks)
            if (marks & static_cast<int64_t>(changes)) keys.push_back(key);
        return keys;
    }

private:
    OrderedMap<Key, int64_t> _marks;
};
