#pragma once

#include "engine/core/Action.h"
#include "engine/scene/SceneObject.h"

// The base of every scene component of the game.
class CommonBehaviour : public Component {
    COMPONENT(CommonBehaviour, Component)
public:
    // Calls the action after so many seconds of scaled time, as long as this component's object is active.
    TaskHandle Invoke(Action<void()> action, float delay);
    virtual std::string ToString() const;
};
