#pragma once

#include "tools/art/motions/Timeline.h"

#include <functional>

// The keys of one thing that moves. Before its first key it is as that says.
template <class Key> class Track {
public:
    void Add(const Move& move, Key key) {
        auto [place, isNew] = _timeline.Add(move);
        if (isNew)
            _keys.insert(_keys.begin() + place, std::move(key));
        else
            _keys[place] = std::move(key);
    }

    int Count() const { return static_cast<int>(_keys.size()); }
    const Key& operator[](int key) const { return _keys[key]; }
    Key& operator[](int key) { return _keys[key]; }
    float BeatOf(int key) const { return _timeline.BeatOf(key); }
    std::optional<Timeline::Passage> PassageAt(float beat) const { return _timeline.PassageAt(beat); }

    // Something of the keys, a field or what a function makes of each, mixed as they count. Zero without keys.
    template <class Part = std::identity> auto At(float beat, Part part = {}) const {
        std::remove_cvref_t<std::invoke_result_t<Part, const Key&>> sum{};
        for (auto [key, weight] : _timeline.SharesAt(beat)) sum += std::invoke(part, _keys[key]) * weight;
        return sum;
    }

    // The same moves, with what a function makes of each key and its beat.
    template <class Convert> auto Converted(Convert convert) const {
        Track<std::invoke_result_t<Convert, const Key&, float>> result;
        result._timeline = _timeline;
        for (int key = 0; key < Count(); ++key) result._keys.push_back(convert(_keys[key], BeatOf(key)));
        return result;
    }

private:
    template <class> friend class Track;
    Timeline _timeline;
    std::vector<Key> _keys;
};
