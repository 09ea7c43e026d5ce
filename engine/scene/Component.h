#pragma once

#include "engine/core/Describe.h"
#include "engine/task/Task.h"

class SceneObject;
class Transform;
class RectTransform;

// Which of a component's per-frame hooks do something. The others cost nothing.
enum ComponentHooks : uint32_t { HasUpdate = 1, HasLateUpdate = 2, HasFixedStep = 4 };

// Declares a component in its class; DESCRIBE in the .cpp lists its fields and handlers.
#define COMPONENT(Type, ...)                                                                                           \
public:                                                                                                                \
    using Base = __VA_ARGS__;                                                                                          \
    static const TypeInfo& StaticType();                                                                               \
    const TypeInfo& GetType() const override { return StaticType(); }                                                  \
    COMPONENT_HOOKS(Type)

// The same for a class template: its fields are described right here.
#define COMPONENT_TEMPLATE(Type, BaseType, ...)                                                                        \
public:                                                                                                                \
    using Base = BaseType;                                                                                             \
    const TypeInfo& GetType() const override { return StaticType(); }                                                  \
    COMPONENT_HOOKS(Type)                                                                                              \
    DESCRIBE_INSIDE(Type __VA_OPT__(, ) __VA_ARGS__)

#define COMPONENT_HOOKS(Type)                                                                                          \
    static constexpr uint32_t OverriddenHooks() {                                                                      \
        using Hook = void (Component::*)();                                                                            \
        return (std::same_as<decltype(&Type::Update), Hook> ? 0 : HasUpdate) |                                         \
               (std::same_as<decltype(&Type::LateUpdate), Hook> ? 0 : HasLateUpdate) |                                 \
               (std::same_as<decltype(&Type::FixedStep), Hook> ? 0 : HasFixedStep);                                    \
    }                                                                                                                  \
                                                                                                                       \
private:

// A part of a scene object that does something. The engine calls its hooks; whoever overrides one calls the base's
// first.
class Component : public Object {
public:
    using Base = void;
    static const TypeInfo& StaticType();
    virtual const TypeInfo& GetType() const { return StaticType(); }

    SceneObject& GetObject() const { return *_object; }
    Transform& GetTransform() const;
    RectTransform& GetRect() const;  // raises an error on an object outside the 2D interface
    const std::string& Name() const; // of the object

    // The component's own switch. It acts only while its object is active in the tree.
    bool IsEnabled() const { return _isEnabled; }
    void SetEnabled(bool enabled);
    bool IsActiveAndEnabled() const;

    template <class T> Ref<T> GetComponent() const;
    template <class T> Ref<T> GetComponentInChildren(bool withInactive = false) const;
    template <class T> Ref<T> GetComponentInParent() const;

    // Runs the task at once up to its first wait; it ends when the object is deactivated or destroyed.
    TaskHandle StartTask(Task<> task);
    void StopAllTasks();

protected:
    // In this order. Fields are bound and the whole tree exists when Wake runs.
    virtual void Wake() {}      // once, when the object is active for the first time
    virtual void OnEnabled() {} // each time it becomes active and enabled
    virtual void Start() {}     // once, before the first per-frame hook
    virtual void FixedStep() {}
    virtual void Update() {}
    virtual void LateUpdate() {} // after tasks, tweens and animators
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {} // only if it ever woke

    virtual void OnApplicationPause(bool isPaused) {}
    virtual void OnApplicationQuit() {}
    // Described fields were set from outside: by an animation or the template.
    virtual void OnFieldsSet() {}

private:
    friend class SceneObject;
    friend class SceneWorld;
    friend class TaskRunner;
    friend class ObjectCopier;
    friend class Transform;
    friend class AnimatedFields;
    SceneObject* _object = nullptr;
    uint64_t _serial = 0;            // in order of creation
    mutable uint32_t _taskCount = 0; // that belong to this component
    bool _isEnabled = true;
    bool _hasWoken = false, _hasStarted = false;
    bool _isRunning = false; // its enabled hook was called, and not yet its disabled one
    bool _isListed = false;  // for per-frame hooks
    bool _isDestroyed = false;
};
