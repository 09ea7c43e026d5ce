#pragma once

#include "engine/core/Action.h"
#include "engine/scene/SceneObject.h"

// The objects that are loaded and left together. Its content is the template "Scene/<name>".
class Scene {
public:
    const std::string& Name() const { return _name; }
    const std::vector<SceneObject*>& Roots() const { return _roots; }

private:
    friend class SceneWorld;
    friend class SceneObject;
    std::string _name; // empty before the first load
    std::vector<SceneObject*> _roots;
};

// A load in the background. It reports up to 0.9 and holds there until activation is allowed.
class SceneLoading {
public:
    float Progress() const;
    bool IsDone() const;
    bool HasFailed() const; // there is no such scene, or it can't be read
    void AllowActivation();
    // The old scene stays as it is.
    void Cancel();

private:
    friend class SceneWorld;
    struct State {
        std::string name;
        std::shared_ptr<class ObjectTemplate> content;
        bool isAllowed = false, isDone = false, hasFailed = false;
    };
    std::shared_ptr<State> _state;
};

// Loading and leaving scenes. The old scene's objects are destroyed before the first object of the new one wakes.
namespace Scenes {

const std::string& ActiveName();
Scene& Active();
// Complete when the call returns. An error when there is no such scene.
void Load(const std::string& name);
// The operation holds its activation only when asked: `isHeld`.
SceneLoading LoadInBackground(const std::string& name, bool isHeld);

// By scene name, between the wake and the start hooks of the new scene, in this order.
Event<const std::string&>& OnUnloaded();
Event<const std::string&>& OnLoaded();
Event<const std::string&>& OnActiveChanged();

std::vector<Ref<SceneObject>> Roots(); // those that survive scene changes included
// The first one on an active object.
template <class T> Ref<T> FindAny() {
    for (const Ref<SceneObject>& root : Roots())
        if (root)
            if (Ref<T> found = root->GetComponentInChildren<T>()) return found;
    return nullptr;
}
Ref<SceneObject> Find(std::string_view path); // from the roots, active or not

} // namespace Scenes
