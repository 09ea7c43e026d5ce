#pragma once

#include "engine/core/Action.h"
#include "engine/scene/SceneObject.h"

// The base of every scene component of the game.
class CommonBehaviour : public Component {
    COMPONENT(CommonBehaviour, Component)
public:
    // The component of that type on the same object, looked up once.
    template <class T> Ref<T> GetComponentCache() {
        for (const Ref<Component>& component : mComponents)
            if (Ref<T> known = component.As<T>()) return known;
        Ref<T> found = GetComponent<T>();
        if (found) mComponents.push_back(found);
        return found;
    }
    // Calls the action after so many seconds of scaled time, as long as this component's object is active.
    TaskHandle Invoke(Action<void()> action, float delay);
    virtual std::string ToString() const;

private:
    std::vector<Ref<Component>> mComponents;
};
