#pragma once

#include <cstdint>
#include <iterator>
#include <memory>
#include <tuple>
#include <unordered_map>
#include <utility>
#include <vector>

// Iterates in insertion order, and a new key takes the place of the most recently removed one. Several rules of the
// game are defined by that order.
//
// A reference to a value stays good until its key is removed. The map may change while it is walked.
template <class K, class V> class OrderedMap {
public:
    using value_type = std::pair<const K, V>;

    OrderedMap() = default;
    OrderedMap(OrderedMap&&) = default;
    OrderedMap(const OrderedMap& other) : _placeOf(other._placeOf), _freePlaces(other._freePlaces) {
        for (const auto& entry : other._entries)
            _entries.push_back(entry ? std::make_unique<value_type>(*entry) : nullptr);
    }
    OrderedMap& operator=(OrderedMap other) noexcept {
        _entries.swap(other._entries);
        _placeOf.swap(other._placeOf);
        _freePlaces.swap(other._freePlaces);
        return *this;
    }

    // The value of the key; a new one when there is none yet.
    V& operator[](const K& key) {
        if (V* value = Find(key)) return *value;
        auto entry = std::make_unique<value_type>(std::piecewise_construct, std::forward_as_tuple(key), std::tuple());
        V& value = entry->second;
        if (_freePlaces.empty()) {
            _placeOf.emplace(key, _entries.size());
            _entries.push_back(std::move(entry));
        } else {
            _placeOf.emplace(key, _freePlaces.back());
            _entries[_freePlaces.back()] = std::move(entry);
            _freePlaces.pop_back();
        }
        return value;
    }

    V* Find(const K& key) {
        auto found = _placeOf.find(key);
        return found == _placeOf.end() ? nullptr : &_entries[found->second]->second;
    }
    const V* Find(const K& key) const { return const_cast<OrderedMap*>(this)->Find(key); }
    bool Contains(const K& key) const { return _placeOf.contains(key); }

    bool Remove(const K& key) { // false when there is no such key
        auto found = _placeOf.find(key);
        if (found == _placeOf.end()) return false;
        size_t place = found->second;
        _placeOf.erase(found);
        _freePlaces.push_back(place);
        _entries[place].reset(); // last: the key may be the entry's own
        return true;
    }
    void Clear() { *this = OrderedMap(); }

    int Count() const { return static_cast<int>(size()); }
    size_t size() const { return _placeOf.size(); }

    template <class Pair> class Iterator {
    public:
        using iterator_category = std::forward_iterator_tag;
        using value_type = OrderedMap::value_type;
        using difference_type = std::ptrdiff_t;
        using pointer = Pair*;
        using reference = Pair&;

        Iterator() = default;
        Iterator(const OrderedMap& map, size_t place) : _map(&map), _place(place) { SkipFreePlaces(); }
        Pair& operator*() const { return *_map->_entries[_place]; }
        Pair* operator->() const { return &**this; }
        Iterator& operator++() {
            ++_place;
            SkipFreePlaces();
            return *this;
        }
        Iterator operator++(int) { return std::exchange(*this, std::next(*this)); }
        friend bool operator==(const Iterator&, const Iterator&) = default;

    private:
        void SkipFreePlaces() {
            while (_place < _map->_entries.size() && !_map->_entries[_place]) ++_place;
            if (_place >= _map->_entries.size()) _place = End;
        }
        const OrderedMap* _map = nullptr;
        size_t _place = End;
    };
    using iterator = Iterator<value_type>;
    using const_iterator = Iterator<const value_type>;
    iterator begin() { return {*this, 0}; }
    iterator end() { return {*this, End}; }
    const_iterator begin() const { return {*this, 0}; }
    const_iterator end() const { return {*this, End}; }

private:
    static constexpr size_t End = SIZE_MAX; // whatever the size becomes during a walk

    std::vector<std::unique_ptr<value_type>> _entries; // none at a free place
    std::unordered_map<K, size_t> _placeOf;
    std::vector<size_t> _freePlaces; // the most recent one last
};
