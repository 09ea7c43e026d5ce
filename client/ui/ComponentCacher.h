#pragma once

#include "engine/scene/SceneObject.h"

#include <unordered_map>

// Spare: no screen uses it yet.
// Components that were looked up once, of all objects, until it is cleared.
class ComponentCacher {
public:
    // None when the object has no such component. It is looked up again when the known one was destroyed.
    template <class T> static Ref<T> GetComponent(const Ref<SceneObject>& object) {
        std::vector<Ref<Component>>& known = _caches[object];
        for (const Ref<Component>& component : known)
            if (Ref<T> same = component.As<T>()) return same;
        Ref<T> found = object->GetComponent<T>();
        if (found) known.push_back(found);
        return found;
    }
    template <class T> static Ref<T> GetComponentGlobalCache(const Ref<SceneObject>& object) {
        return GetComponent<T>(object);
    }
    template <class T> static Ref<T> GetComponentGlobalCache(const Component& component) {
        return GetComponent<T>(component.GetObject());
    }
    static void ClearGlobalCache() { _caches.clear(); }

private:
    inline static std::unordered_map<Ref<SceneObject>, std::vector<Ref<Component>>> _caches;
};
