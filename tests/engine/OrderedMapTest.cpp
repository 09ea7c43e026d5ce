/*
 * Checks a map that is walked in the order of its places and not of its keys. A removed entry
 * leaves its place free, and new keys take the free places, the one freed last first, before any
 * are added at the end. The tests follow this rule through removal, growth, changes during a walk,
 * copies and the type description.
 */
#include "engine/core/OrderedMap.h"
#include "engine/core/Describe.h"

#include <gmock/gmock.h>

namespace {

std::string Keys(const OrderedMap<std::string, int>& map) {
    std::string keys;
    for (const auto& [key, value] : map) keys += key;
    return keys;
}

// The value is the character's code, so a test can tell an untouched entry from a changed one.
OrderedMap<std::string, int> Make(std::string_view keys) {
    OrderedMap<std::string, int> map;
    for (char key : keys) map[std::string(1, key)] = key;
    return map;
}

TEST(OrderedMap, PutsANewKeyWhereOneWasRemovedLast) {
    auto map = Make("dcba");
    EXPECT_EQ(Keys(map), "dcba");
    EXPECT_TRUE(map.Remove("d"));
    EXPECT_TRUE(map.Remove("b"));
    EXPECT_FALSE(map.Remove("b"));
    map["a"] = 5;
    EXPECT_EQ(Keys(map), "ca");
    EXPECT_EQ(map.Count(), 2);
    // Places 0 and 2 are free, and 2 was freed last: x goes there, y to 0, and z to the end.
    map["x"];
    map["y"];
    map["z"];
    EXPECT_EQ(Keys(map), "ycxaz");
    map.Clear();
    map["1"];
    map["2"];
    EXPECT_EQ(Keys(map), "12") << "cleared places are forgotten";
}

TEST(OrderedMap, KeepsReferencesWhileItGrows) {
    OrderedMap<int, std::string> map;
    // This reference has to stay good through 999 more entries, so growing must not move those
    // that are there.
    std::string& first = map[0];
    for (int i = 1; i < 1000; ++i) map[i];
    first = "kept";
    EXPECT_EQ(*map.Find(0), "kept");
    EXPECT_EQ(map.Find(1000), nullptr);
}

TEST(OrderedMap, MayChangeWhileItIsWalked) {
    auto map = Make("abcd");
    std::string walked;
    for (const auto& entry : map) {
        // A copy, because the entry is removed below while its key is still needed.
        std::string key = entry.first;
        walked += key;
        if (key == "b") {
            map.Remove("c");
            map.Remove("d");
        }
        map.Remove(key);
        if (key == "b") {
            map["e"];
            map["f"];
            map["g"];
            map["h"];
            map["i"];
        }
    }
    // Places were freed in the order 0, 2, 3, 1, so e goes to 1, f to 3, g to 2, h to 0 and i to a
    // new place 4. The walk stands at 1 and goes on with g, f and i; e and h lie behind it and
    // remain.
    EXPECT_EQ(walked, "abgfi");
    EXPECT_EQ(Keys(map), "he");
}

TEST(OrderedMap, IsCopiedWithItsPlaces) {
    auto map = Make("abc");
    map.Remove("a");
    auto copy = map;
    // The copy knows the free place of "a" too, so x comes first and not last.
    copy["x"];
    map = copy;
    copy["b"] = 0;
    EXPECT_EQ(Keys(map), "xbc");
    EXPECT_EQ(map["b"], 'b');
}

TEST(OrderedMap, IsDescribed) {
    auto map = Make("ab");
    // Works through untyped pointers to map, key and value; an index counts in the order of the
    // walk.
    const TypeInfo& type = TypeOf<OrderedMap<std::string, int>>();
    EXPECT_EQ(type.kind, TypeKind::Map);
    std::string key = "c";
    *static_cast<int*>(type.insert(&map, &key)) = 7;
    EXPECT_EQ(type.count(&map), 3u);
    EXPECT_EQ(*static_cast<const std::string*>(type.keyAt(&map, 2)), "c");
    EXPECT_EQ(*static_cast<int*>(type.at(&map, 2)), 7);
    type.clear(&map);
    EXPECT_EQ(map.Count(), 0);
}

} // namespace
