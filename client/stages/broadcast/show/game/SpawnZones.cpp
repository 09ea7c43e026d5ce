/*
 * Draws random places in random zones until one is free of the others.
 */
#include "client/stages/broadcast/show/game/SpawnZones.h"

#include "engine/core/Random.h"

static Vector2 DrawPlace(const RectTransform& zone) {
    const Vector2 half = zone.Size() / 2;
    return zone.LocalPosition().XY() + Vector2{Random::Range(-half.x, half.x), Random::Range(-half.y, half.y)};
}

// Edges that only touch don't count, so things may stand side by side.
static bool Overlap(const Rect& a, const Rect& b) {
    return a.x < b.XMax() && b.x < a.XMax() && a.y < b.YMax() && b.y < a.YMax();
}

Vector2 SpawnZones::GetSpawnPos(const std::vector<Ref<RectTransform>>& zones, Vector2 size,
                                const std::vector<Rect>& others) {
    Vector2 place;
    // After 40 failed tries the last place is returned, overlapping or not.
    for (int i = 0; i < RANDOMIZE_POS_MAX_TRY_CNT; ++i) {
        place = DrawPlace(*Random::Pick(zones));
        const Rect rect{place.x, place.y, size.x, size.y};
        if (std::ranges::none_of(others, [&](const Rect& other) { return Overlap(rect, other); })) break;
    }
    return place;
}
