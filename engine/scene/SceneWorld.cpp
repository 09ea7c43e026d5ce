/*
 * Runs the component hooks of the active scene and of the survivors, and frees what was destroyed.
 * Waking an object enables its components, which puts them into _added and _toStart; the fixed and
 * update phases first run the start hooks, and each phase merges _added into sorted lists before
 * it walks its own. Disabling just clears _isRunning, and the entry stays in its list until
 * RefreshHookLists. Destroying ends the hooks at once but parks the object in _destroyed, whose
 * memory goes in FreeDestroyed after the lists have dropped it.
 */
#include "engine/scene/SceneWorld.h"

#include "engine/core/Errors.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/task/TaskRunner.h"

SceneWorld& SceneWorld::Instance() {
    // A reference to a heap object, so that no destructor runs at exit and late callers still find
    // the world.
    static SceneWorld& world = *new SceneWorld;
    return world;
}

SceneWorld::SceneWorld() : _active(std::make_unique<Scene>()) { _survivors._name = "Survivors"; }

bool SceneWorld::IsSurvivor(const SceneObject& object) const { return object.GetScene() == &_survivors; }

static void CollectComponents(SceneObject& object, std::vector<Ref<Component>>& found) {
    // Own components come before those of the children. The references let callers skip what a
    // hook destroys on the way.
    for (Component* component : object.Components()) found.push_back(component);
    for (SceneObject* child : object.Children()) CollectComponents(*child, found);
}

// A hook may destroy, move or switch off anything, also its own object: the others still wake in order.
void SceneWorld::Wake(SceneObject& object) {
    std::vector<Ref<Component>> components;
    CollectComponents(object, components);
    for (const Ref<Component>& component : components)
        if (component && component->_object->_isActive) WakeComponent(*component);
}

static std::vector<const Component*> waking; // whose wake hooks run right now: the enabled hooks have to wait for them

void SceneWorld::WakeComponent(Component& component) {
    Ref<Component> alive = &component;
    if (!component._hasWoken) {
        // Set before the hook, so that a nested Wake, started from inside the hook, doesn't run it
        // a second time.
        component._hasWoken = true;
        waking.push_back(&component);
        Errors::Guard("a wake hook", [&] { component.Wake(); });
        waking.pop_back();
    }
    if (alive && component._object->_isActive) Enable(component);
}

void SceneWorld::Enable(Component& component) {
    if (!component._isEnabled || component._isRunning || !component._hasWoken || component._isDestroyed) return;
    // An enable asked for inside the component's own wake hook is dropped here; WakeComponent
    // enables it once that hook is over.
    if (std::ranges::count(waking, &component)) return;
    component._isRunning = true;
    // _isListed outlives a disable until the next refresh: a component stopped and started again
    // in between is still in its lists and must not enter _added twice.
    if (!component._isListed) {
        component._isListed = true;
        _added.push_back(&component);
    }
    // Several stops and starts before the first frame may queue it more than once; RunStarts
    // passes over the repeats by _hasStarted.
    if (!component._hasStarted) _toStart.push_back(&component);
    Errors::Guard("an enabled hook", [&] { component.OnEnabled(); });
}

void SceneWorld::Disable(Component& component) {
    if (!component._isRunning) return;
    // Cleared before the hook, so that a walk over the lists skips the component and a nested
    // Disable does nothing.
    component._isRunning = false;
    _hasStopped = true;
    Errors::Guard("a disabled hook", [&] { component.OnDisabled(); });
}

void SceneWorld::Disable(SceneObject& object) {
    std::vector<Ref<Component>> components;
    CollectComponents(object, components);
    for (const Ref<Component>& component : components) {
        if (!component || component->_object->_isActive) continue;
        component->StopAllTasks();
        // What a task held may have ended the component or brought its object back.
        if (component && !component->_object->_isActive) Disable(*component);
    }
}

// Hooks by order of creation. The lists change only here, between the phases, so that walking them needs no copy.
void SceneWorld::RefreshHookLists() {
    if (_hasStopped) {
        for (auto* list : {&_updates, &_lateUpdates, &_fixedSteps, &_added})
            std::erase_if(*list, [](Component* component) {
                if (!component->_isRunning) component->_isListed = false;
                return !component->_isRunning;
            });
        _hasStopped = false;
    }
    if (_added.empty()) return;
    auto earlier = [](const Component* a, const Component* b) { return a->_serial < b->_serial; };
    std::sort(_added.begin(), _added.end(), earlier);
    auto merge = [&](std::vector<Component*>& list, uint32_t hook) {
        // Both halves are sorted by serial, which inplace_merge needs: a list of 2 and 7 that gets
        // 5 becomes 2, 5, 7. A component enters just the lists whose hook bit its type has.
        size_t old = list.size();
        std::copy_if(_added.begin(), _added.end(), std::back_inserter(list),
                     [&](Component* component) { return component->GetType().hooks & hook; });
        std::inplace_merge(list.begin(), list.begin() + old, list.end(), earlier);
    };
    merge(_updates, HasUpdate);
    merge(_lateUpdates, HasLateUpdate);
    merge(_fixedSteps, HasFixedStep);
    _added.clear();
}

void SceneWorld::RunStarts() {
    // A start hook may enable further components; they start in another round before the phase
    // goes on.
    while (!_toStart.empty()) {
        std::vector<Ref<Component>> starting = std::exchange(_toStart, {});
        // The sort reads serials through the references, so dead ones must be gone first.
        std::erase_if(starting, [](const Ref<Component>& component) { return !component; });
        std::stable_sort(starting.begin(), starting.end(),
                         [](const auto& a, const auto& b) { return a->_serial < b->_serial; });
        for (const Ref<Component>& component : starting) {
            // One disabled before its start leaves the queue here; Enable queues it again, as
            // _hasStarted is still false.
            if (!component || component->_hasStarted || !component->_isRunning) continue;
            component->_hasStarted = true;
            Errors::Guard("a start hook", [&] { component->Start(); });
        }
    }
}

// Memory outlives the frame, so a component that ends during the walk is only passed over.
#define RUN_HOOKS(list, hook, where)                                                                                   \
    for (Component * component : list)                                                                                 \
        if (component->_isRunning && component->_hasStarted) Errors::Guard(where, [&] { component->hook(); });

void SceneWorld::RunFixedSteps() {
    RunStarts();
    RefreshHookLists();
    RUN_HOOKS(_fixedSteps, FixedStep, "a fixed step")
}

void SceneWorld::RunUpdates() {
    RunStarts();
    RefreshHookLists();
    RUN_HOOKS(_updates, Update, "an update")
}

void SceneWorld::RunLateUpdates() {
    // Runs no start hooks: a component enabled during the updates may be listed by now but waits,
    // as RUN_HOOKS skips what hasn't started.
    RefreshHookLists();
    RUN_HOOKS(_lateUpdates, LateUpdate, "a late update")
}

void SceneWorld::EndComponent(Component& component) {
    if (component._isDestroyed) return;
    // Set before any hook, so that neither a second destroy nor an Enable from a hook gets
    // through.
    component._isDestroyed = true;
    component.StopAllTasks();
    Disable(component);
    if (component._hasWoken) Errors::Guard("a destroy hook", [&] { component.OnDestroyed(); });
}

void SceneWorld::DestroyNow(Component& component) {
    if (component._isDestroyed) return;
    EndComponent(component);
    component.ForgetReferences();
    std::erase(component._object->_components, &component);
    component._object->MarkChanged();
    _destroyed.emplace_back(&component, [](Object* object) { delete object; });
}

void SceneWorld::DestroyNow(SceneObject& object) {
    if (object._isDestroyed) return;
    object._isDestroyed = true;
    object.RefreshActive();
    std::vector<Ref<Component>> components;
    CollectComponents(object, components);
    for (const Ref<Component>& component : components) // one of them may have saved a child under another parent
        if (component && component->_object->IsChildOf(object)) EndComponent(*component);
    object.Detach();
    Forget(object);
    _destroyed.emplace_back(&object, [](Object* root) { delete static_cast<SceneObject*>(root); });
}

// Whatever was put under the object meanwhile goes with it. The hooks may change the tree even now.
void SceneWorld::Forget(SceneObject& object) {
    object._isDestroyed = true;
    for (Component* component : std::vector(object._components)) {
        EndComponent(*component);
        component->ForgetReferences();
    }
    for (SceneObject* child : std::vector(object._children))
        if (child->_parent == &object) Forget(*child);
    object.ForgetReferences();
}

void SceneWorld::FreeDestroyed() {
    // Destroy hooks may ask for more to be destroyed; the loop goes on until nothing is left.
    while (!_toDestroy.empty()) {
        for (const Ref<Object>& object : std::exchange(_toDestroy, {})) {
            if (!object) continue;
            if (auto component = object.As<Component>())
                DestroyNow(*component);
            else
                DestroyNow(*object.As<SceneObject>());
        }
    }
    if (_destroyed.empty()) return;
    // By index, since Forget runs hooks that may add to _destroyed and move its storage. This
    // round catches what was put under an object after its DestroyNow.
    for (size_t i = 0; i < _destroyed.size(); ++i)
        if (auto* object = dynamic_cast<SceneObject*>(_destroyed[i].get())) Forget(*object);
    // Has to come before the memory goes: the hook lists hold plain pointers to the components
    // freed below.
    RefreshHookLists();
    std::exchange(_destroyed, {}).clear();
}

template <class F> void SceneWorld::ForEachComponent(F call) {
    std::vector<Ref<Component>> components;
    ForEachRoot([&](SceneObject& root) { CollectComponents(root, components); });
    // Components on inactive objects are called too if they have woken once.
    for (const Ref<Component>& component : components)
        if (component && component->_hasWoken) call(*component);
}

void SceneWorld::PauseApplication(bool isPaused) {
    ForEachComponent(
        [&](Component& component) { Errors::Guard("a pause hook", [&] { component.OnApplicationPause(isPaused); }); });
}

void SceneWorld::QuitApplication() {
    ForEachComponent(
        [&](Component& component) { Errors::Guard("a quit hook", [&] { component.OnApplicationQuit(); }); });
}

void SceneWorld::Clear() {
    ForEachRoot([&](SceneObject& root) { DestroyNow(root); });
    _loading = nullptr;
    FreeDestroyed();
    _active = std::make_unique<Scene>();
}
