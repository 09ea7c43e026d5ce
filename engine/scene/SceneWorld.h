#pragma once

#include "engine/scene/Scenes.h"

// The frame's side of all scenes: which hooks are due, what wakes, what is freed.
class SceneWorld {
public:
    static SceneWorld& Instance();

    // The places of the frame.
    void ContinueLoading();
    void RunFixedSteps(); // one of them
    void RunUpdates();    // start hooks first
    void RunLateUpdates();
    void FreeDestroyed();
    void PauseApplication(bool isPaused);
    void QuitApplication();
    void Clear(); // everything, survivors included

    void Load(const std::string& name);
    SceneLoading LoadInBackground(const std::string& name, bool isHeld);
    void CancelLoading(const std::shared_ptr<SceneLoading::State>& state);

    Scene& Active() { return *_active; }
    Scene& Survivors() { return _survivors; }
    bool IsSurvivor(const SceneObject& object) const; // itself, or with an object above it
    template <class F> void ForEachRoot(F call) const {
        for (const Scene* scene : {&_survivors, static_cast<const Scene*>(_active.get())})
            for (SceneObject* root : std::vector<SceneObject*>(scene->_roots)) call(*root);
    }

    // Wakes and enables what is active below the object and not yet running, parents first.
    void Wake(SceneObject& object);
    void Disable(SceneObject& object); // the disabled hooks of everything below it
    void Enable(Component& component);
    void Disable(Component& component);
    void DestroyLater(Object& object) { _toDestroy.emplace_back(&object); }
    void DestroyNow(SceneObject& object);
    void DestroyNow(Component& component);

private:
    friend class SceneObject;
    SceneWorld();
    void WakeComponent(Component& component);
    void EndComponent(Component& component);
    void Forget(SceneObject& object);
    void Switch(std::shared_ptr<class ObjectTemplate> content, const std::string& name);
    void RefreshHookLists();
    void RunStarts();
    template <class F> void ForEachComponent(F call);

    std::unique_ptr<Scene> _active;
    Scene _survivors;
    std::shared_ptr<SceneLoading::State> _loading;

    uint64_t _serial = 0;
    std::vector<Component*> _added;                              // running, but not yet in a list
    std::vector<Component*> _updates, _lateUpdates, _fixedSteps; // in order of creation
    std::vector<Ref<Component>> _toStart;
    bool _hasStopped = false; // something listed runs no more
    std::vector<Ref<Object>> _toDestroy;
    std::vector<std::unique_ptr<Object, void (*)(Object*)>> _destroyed; // freed at the end of the frame
};
