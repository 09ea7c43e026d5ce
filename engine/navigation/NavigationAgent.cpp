/*
 * Moves an object along the corners of a path from NavigationSurface. SetDestination fills the
 * list of corners, Update uses it up frame by frame, and Warp empties it.
 */
#include "engine/navigation/NavigationAgent.h"

#include "engine/core/Clock.h"
#include "engine/navigation/NavigationSurface.h"

DESCRIBE(NavigationAgent, (_speed, Key("speed")), (_turningSpeed, Key("turningSpeed")),
         (_stoppingDistance, Key("stoppingDistance")))

NavigationPath NavigationAgent::CalculatePath(Vector3 target) const {
    return NavigationSurface::FindPath(GetTransform().Position(), target);
}

void NavigationAgent::SetDestination(Vector3 target) {
    _way = CalculatePath(target).corners;
    // The path begins where the object stands. If none was found, the list is empty and the agent
    // stays.
    if (!_way.empty()) _way.erase(_way.begin());
}

void NavigationAgent::Warp(Vector3 position) {
    _way.clear();
    GetTransform().SetPosition(position);
}

float NavigationAgent::RemainingDistance() const {
    Vector3 from = GetTransform().Position();
    float distance = 0;
    // Adds up the legs: 3 to the first corner and 4 on to the second make 7.
    for (Vector3 corner : _way) distance += (std::exchange(from, corner) - corner).Length();
    return distance;
}

void NavigationAgent::Update() {
    Base::Update();
    float step = _speed * Clock::DeltaTime();
    while (!_way.empty() && step > 0) {
        const Vector3 ahead = _way.front() - GetTransform().Position();
        const float distance = ahead.Length();
        // With a step of 0.5 and a corner 0.2 away, 0.3 is left for the next leg. A distance of 0
        // ends up here too, so the division below never meets it.
        if (distance <= step) {
            GetTransform().SetPosition(_way.front());
            _way.erase(_way.begin());
        } else {
            GetTransform().SetPosition(GetTransform().Position() + ahead * (step / distance));
        }
        step -= distance;
        const Vector3 level(ahead.x, 0, ahead.z);
        // Almost straight up or down there is no direction to face, so the rotation stays.
        if (level.Length() > 0.001f)
            GetTransform().SetRotation(Slerp(GetTransform().Rotation(), Quaternion::LookRotation(level),
                                             std::min(_turningSpeed * Clock::DeltaTime(), 1.0f)));
    }
}
