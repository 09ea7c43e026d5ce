#pragma once

#include <algorithm>
#include <array>
#include <bit>
#include <vector>

// A cubic through keys, which are structs of floats. It never swings beyond them, so that what a recipe says is what
// comes out; only the first `freeFields` of a key may, as the points of a path that shall be round.
template <class Key> class Spline {
public:
    explicit Spline(size_t freeFields = 0) : _freeFields(freeFields) {}

    void Add(const Key& key, float distance) {
        _places.push_back(_keys.empty() ? 0 : _places.back() + std::max(distance, 0.01f));
        _keys.push_back(key);
    }
    const std::vector<Key>& Keys() const { return _keys; }
    float ShareOf(size_t key) const { return _places[key] / _places.back(); }
    // At the first or the last key this field stands still, as the height does at the pole of a ball.
    void FlattenStart(size_t field) { _flatStart = field; }
    void FlattenEnd(size_t field) { _flatEnd = field; }

    // From 0 at the first key to 1 at the last. There must be two keys.
    Key At(float share) const {
        float place = std::clamp(share, 0.0f, 1.0f) * _places.back();
        size_t i = 0;
        while (i + 2 < _places.size() && place > _places[i + 1]) ++i;
        float span = _places[i + 1] - _places[i], t = (place - _places[i]) / span;
        Fields fields;
        for (size_t f = 0; f < fields.size(); ++f) {
            float from = Field(i, f), to = Field(i + 1, f);
            float bulge = span * t * (1 - t) * (Slope(i, f) * (1 - t) - Slope(i + 1, f) * t);
            fields[f] = from + (to - from) * t * t * (3 - 2 * t) + bulge;
        }
        return std::bit_cast<Key>(fields);
    }

private:
    using Fields = std::array<float, sizeof(Key) / sizeof(float)>;
    static constexpr size_t NoField = ~size_t();

    float Field(size_t key, size_t field) const { return std::bit_cast<Fields>(_keys[key])[field]; }
    float Chord(size_t key, size_t field) const {
        return (Field(key + 1, field) - Field(key, field)) / (_places[key + 1] - _places[key]);
    }
    float Slope(size_t key, size_t field) const {
        if (key == 0) return field == _flatStart ? 0 : Chord(0, field);
        if (key + 1 == _keys.size()) return field == _flatEnd ? 0 : Chord(key - 1, field);
        float before = Chord(key - 1, field), after = Chord(key, field);
        if (field < _freeFields) return (before + after) / 2;
        return before * after > 0 ? 2 * before * after / (before + after) : 0;
    }

    std::vector<Key> _keys;
    std::vector<float> _places;
    size_t _freeFields, _flatStart = NoField, _flatEnd = NoField;
};
