#pragma once

#include "engine/core/TypeOf.h"
#include "engine/tween/Ease.h"

// One described field over time. Numbers, vectors, colours and angles go smoothly from key to key, anything else
// changes at its keys.
class ClipTrack {
public:
    RECORD(ClipTrack)

    std::string target; // an object below the animated one, by its path of names; none: that one itself
    std::string field;  // "CanvasGroup.alpha", "Image.sprite"; "active" switches the object
    TweenEaseType ease = TweenEaseType::linear;
    // The time, perhaps an ease for the way there, and the value: "0: 0 80; 0.4 easeOutBack: 0 0; 1: 0 0".
    std::string keys;

    using Numbers = std::array<float, 4>;
    struct Key {
        float time = 0;
        TweenEaseType ease = TweenEaseType::linear;
        Numbers numbers = {}; // or
        AnyValue value;
    };

    // Reads the keys; an error when one can't be read or there is no such field.
    void Prepare();
    float Length() const { return _keys.empty() ? 0 : _keys.back().time; }
    bool IsSmooth() const { return _count > 0; }
    Numbers NumbersAt(float time) const;
    const AnyValue& ValueAt(float time) const;

    const TypeInfo* ComponentType() const { return _component; } // none: the object itself
    const Member* Field() const { return _member; }

    // As many of the numbers as the type has; angles for a rotation. 0 when it can't go smoothly.
    static int CountNumbers(const TypeInfo& type);

private:
    const Key& KeyAt(float time) const;
    void ReadKey(std::string_view text, const TypeInfo& type);

    const TypeInfo* _component = nullptr;
    const Member* _member = nullptr;
    int _count = 0;
    std::vector<Key> _keys;
};
