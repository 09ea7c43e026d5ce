/*
 * Fills a record through its TypeInfo, going down into members and lists, with values drawn from
 * pools of numbers, fractions, texts and list lengths. A pool with a single entry makes each draw
 * the same. Where Enclosure knows the type, PutEnclosed then replaces the text with another
 * record, made by the same generator.
 */
#include "tests/troubles/Malice.h"

#include "engine/core/Describe.h"
#include "tests/troubles/Enclosure.h"

#include <numeric>

Malice::Malice(int64_t number, std::string text, int listLength)
    : _numbers{number}, _fractions{std::to_string(number)}, _texts{std::move(text)}, _lengths{listLength} {}

Malice::Malice(std::vector<int64_t> goodNumbers, unsigned seed)
    : _numbers{0, 1, 2, 7, 100, 127, 128, 255, -1, -2, INT32_MAX, INT32_MIN, INT64_MAX, INT64_MIN},
      _fractions{"0", "-1", "1e30", "-1e30", "1e-30"},
      _texts{"",
             "Name",
             "-1",
             "\xff\xfe\xc3",
             "{0}{9}{",
             "<b",
             std::string(3000, 'x'),
             "\xe0\xb8\x81\xe0\xb9\x89\xe0\xb9\x89\n\t",
             "0:1:2:3",
             "1001|Name|255|-1|0|1|2|3|4|Text",
             "../../x"},
      _lengths{0, 1, 2, 3},
      _random(seed) {
    // Good numbers go in twice: seven of them make 14 of 28 entries, so every second draw is a
    // good one on average.
    for (size_t i = 0; i < 2; ++i) _numbers.insert(_numbers.end(), goodNumbers.begin(), goodNumbers.end());
}

Malice Malice::Crowd(int listLength) {
    Malice crowd(0, "1001|One|of many", listLength); // also a chat message
    crowd._numbers.resize(listLength);
    std::iota(crowd._numbers.begin(), crowd._numbers.end(), 1);
    return crowd;
}

AnyValue Malice::Make(const TypeInfo& type) {
    AnyValue value(type);
    Fill(type, value.Data());
    return value;
}

void Malice::Fill(const TypeInfo& type, void* value) {
    switch (type.kind) {
    case TypeKind::Text: *static_cast<std::string*>(value) = Pick(_texts); return;
    case TypeKind::Float: ParseText(type, Pick(_fractions), value); return;
    case TypeKind::Bool: WriteInteger(type, value, _random() % 2); return;
    case TypeKind::Int:
    case TypeKind::Enum: WriteInteger(type, value, Pick(_numbers)); return;
    case TypeKind::List: {
        int length = Pick(_lengths);
        // Without this limit, a list of 2000 records with a list in each would get 4,000,000 inner
        // entries instead of 6000.
        if (_depth > 0) length = std::min(length, 3);
        ++_depth;
        for (; length > 0; --length) Fill(type.element(), type.append(value));
        --_depth;
        return;
    }
    case TypeKind::Record:
        // The base is filled at the same address, and puts in its own enclosed record, if it has
        // one.
        if (type.base) Fill(type.base(), value);
        for (const Member& member : type.members)
            if (!member.IsMethod()) Fill(member.type(), member.In(value));
        // This has to come last, as the loop above also fills the number and the text that it
        // sets.
        return PutEnclosed(type, value);
    default: return;
    }
}

// Each kind in turn. Now and then the text stays what it was.
void Malice::PutEnclosed(const TypeInfo& type, void* record) {
    const Enclosure* enclosure = Enclosure::Find(type);
    if (!enclosure || _random() % 8 == 0) return;
    // The turn is shared by all holders, and only moves on when something is put in.
    const Enclosure::Kind& kind = enclosure->kinds[_turn++ % enclosure->kinds.size()];
    ++_depth; // it isn't alone
    enclosure->Put(type, record, kind, Make(*kind.record));
    --_depth;
}
