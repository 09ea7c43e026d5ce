/*
 * Compares the change counts of active objects from call to call and calls the screen at rest when
 * nothing has been opening for 0.2 seconds.
 */
#include "tests/playing/Movements.h"

#include "engine/core/Clock.h"
#include "engine/device/local/Aim.h"

constexpr double LongestOpening = 0.8, LongestPause = 0.2; // seconds

bool Movements::HaveEnded() {
    const double now = Clock::RealTime();
    for (const Ref<SceneObject>& object : Aim::FindActive("")) {
        // A new object starts with its present count, so it counts as an opening but not yet as a
        // move.
        auto [entry, isNew] = _objects.try_emplace(object, Watched{object->ChangeCount()});
        Watched& watched = entry->second;
        if (isNew) _lastOpening = now;
        if (std::exchange(watched.changeCount, object->ChangeCount()) == object->ChangeCount()) continue;
        if (!watched.firstMove) watched.firstMove = now;
        // The first move is never reset: an object moving since 10.0 holds up the rest until 10.8
        // and is ignored from then on.
        if (now - *watched.firstMove < LongestOpening) _lastOpening = now;
    }
    return now - _lastOpening >= LongestPause;
}
