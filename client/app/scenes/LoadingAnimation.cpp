/*
 * Moves the car from waypoint to waypoint in an endless task, which starts anew whenever the
 * component is enabled.
 */
#include "client/app/scenes/LoadingAnimation.h"

DESCRIBE(LoadingAnimation, _waypoints, _dotIcons, _carIcon, _animFrameTime)

void LoadingAnimation::OnEnabled() {
    CommonBehaviour::OnEnabled();
    Play();
}

void LoadingAnimation::Play() {
    // Without this, two loops would move the same car.
    _driving.Stop();
    _driving = StartTask(Drive());
}

Task<> LoadingAnimation::Drive() {
    // Ends at once without waypoints; after the last one it begins again at 0.
    for (size_t place = 0; !_waypoints.empty(); place = (place + 1) % _waypoints.size()) {
        for (size_t i = 0; i < _dotIcons.size(); ++i) _dotIcons[i]->SetActive(i != place);
        _carIcon->GetTransform().SetLocalPosition(_waypoints[place]->LocalPosition());
        co_await Wait::Seconds(_animFrameTime);
    }
}
