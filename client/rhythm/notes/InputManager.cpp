/*
 * Turns touches, or the mouse when there are none, into events for scene objects. Update passes
 * each pointer to CheckTouch, which looks for an object under it and goes on to Hit, Miss or
 * Release. The objects a finger has met are kept per finger, so that they can be told when it
 * leaves them or lifts. Send delivers an event either through the interfaces registered with
 * AddInputObject or by the name of a method, depending on _type.
 */
#include "client/rhythm/notes/InputManager.h"

#include "client/base/ListExtension.h"
#include "engine/input/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/ui/EventSystem.h"

DESCRIBE_ENUM(InputCallbackType, Interface, SendMessage)
DESCRIBE(InputManager, _type, _inputCheckRay, _checkUI)

void InputManager::Wake() {
    CommonBehaviour::Wake();
    // The first manager stays the instance; a later one destroys its own object and never takes
    // its place.
    if (_instance) return DestroyNow(Ref<SceneObject>(&GetObject()));
    _instance = this;
}

void InputManager::AddInputObject(const Ref<SceneObject>& object, const Ref<IObjectInputBase>& inputbase) {
    if (!object) return;
    // Runs once for each registry, so one component is entered under every input interface that it
    // implements.
    auto add = [&]<class T>(Registry<T>& registry) {
        Ref<T> provider = inputbase.As<T>();
        if (!provider) return;
        Ref<T>& known = registry[object];
        // A filled entry stays, so of several providers for one object and interface the first is
        // kept.
        if (!known) known = provider;
    };
    std::apply([&](auto&... registry) { (add(registry), ...); }, _inputObjects);
}

void InputManager::RemoveInputObject(const Ref<SceneObject>& object, const Ref<IObjectInputBase>& inputbase) {
    auto remove = [&]<class T>(Registry<T>& registry) {
        if (inputbase.As<T>()) registry.erase(object);
    };
    std::apply([&](auto&... registry) { (remove(registry), ...); }, _inputObjects);
}

void InputManager::Update() {
    CommonBehaviour::Update();
    if (!IsCheck || !InputCheckCamera) return;
    if (Input::Touches().empty()) return CheckMouse();
    // Goes over a copy, so that a handler that changes the touches cannot disturb the loop.
    for (const Touch& touch : std::vector(Input::Touches())) CheckTouch(touch.finger, touch.position, touch.phase);
}

void InputManager::CheckMouse() {
    if (Input::MouseDown()) {
        // The mouse plays finger 0. If a press comes while the last one has not been seen to end,
        // it goes on as a move and not as a second beginning.
        CheckTouch(0, Input::MousePosition(), _touchState ? TouchPhase::Moved : TouchPhase::Began);
        _touchState = true;
    } else if (_touchState && Input::MouseHeld()) {
        // _touchState makes sure that a hold or release counts only after a press was seen here.
        CheckTouch(0, Input::MousePosition(), TouchPhase::Moved);
    } else if (_touchState && Input::MouseUp()) {
        CheckTouch(0, Input::MousePosition(), TouchPhase::Ended);
        _touchState = false;
    }
}

void InputManager::CheckTouch(int finger, Vector2 screen, TouchPhase phase) {
    _finger = finger;
    // Listeners get each phase with its world position before any object is looked for, even when
    // nothing is hit.
    _touchCallback(finger, phase, InputCheckCamera->ScreenToWorld(Vector3(screen)));
    // The end of a touch needs no search: the objects met before get InputUp wherever the finger
    // is now.
    if (phase == TouchPhase::Ended || phase == TouchPhase::Canceled) return Release(finger);
    if (Ref<SceneObject> object = FindObject(screen))
        Hit(finger, object, phase);
    else if (phase != TouchPhase::Began)
        Miss(finger);
}

Ref<SceneObject> InputManager::FindObject(Vector2 screen) {
    uint32_t layers = 1u << Layers::Index("InputObject");
    // Without rays the x and y of the world point decide. With rays _hitPos changes only on a hit,
    // so Miss passes on the last point that was hit.
    if (!_inputCheckRay) {
        _hitPos = InputCheckCamera->ScreenToWorld(Vector3(screen));
        return Colliders::PointHit(_hitPos.XY(), layers);
    }
    std::optional<Colliders::RayHit> hit = Colliders::Raycast(InputCheckCamera->ScreenRay(screen), layers);
    if (!hit) return nullptr;
    _hitPos = hit->point;
    return hit->object;
}

// A mouse that only rests there is none.
static bool IsAnyFingerOverUI() {
    return std::ranges::any_of(Input::Touches(),
                               [](const Touch& touch) { return EventSystem::IsPointerOverUI(touch.finger); });
}

void InputManager::Hit(int finger, const Ref<SceneObject>& object, TouchPhase phase) {
    if (phase == TouchPhase::Began) {
        // One finger over the UI blocks new presses of all fingers. Returning here also keeps the
        // object out of the list of this finger.
        if (_checkUI && IsAnyFingerOverUI()) return;
        Send(object, "InputDown", &IObjectInputDown::ValidInputDown, &IObjectInputDown::InputDown, _hitPos);
    } else {
        // A finger that slides onto an object gets here without InputDown; the object is still
        // recorded below and so gets InputUp at the end.
        Send(object, "InputMove", &IObjectInputMove::ValidInputMove, &IObjectInputMove::InputMove, _hitPos);
    }
    ListExtension::AddOnce(_inputDownObjectList[finger], object);
}

void InputManager::Miss(int finger) {
    // A copy, because handlers may change the list. The objects stay recorded, so these two events
    // repeat with each update off the objects until the finger lifts or hits again.
    std::vector<Ref<SceneObject>> pressed = _inputDownObjectList[finger];
    for (const Ref<SceneObject>& object : pressed)
        Send(object, "InputNotHitMove", &IObjectInputNotHitMove::ValidInputNotHitMove,
             &IObjectInputNotHitMove::InputNotHitMove, _hitPos);
    // A second loop, so that all of them have had InputNotHitMove before the first one gets
    // InputPressOutFocus.
    for (const Ref<SceneObject>& object : pressed)
        Send(object, "InputPressOutFocus", &IObjectInputPressOutFocus::ValidInputPressOutFocus,
             &IObjectInputPressOutFocus::InputPressOutFocus);
}

void InputManager::Release(int finger) {
    // The list is emptied before the first handler runs, so a release started from within a
    // handler cannot send InputUp twice.
    for (const Ref<SceneObject>& object : std::exchange(_inputDownObjectList[finger], {}))
        Send(object, "InputUp", &IObjectInputUp::ValidInputUp, &IObjectInputUp::InputUp);
}

template <class T, class... A> void InputManager::Send(const Ref<SceneObject>& object, const char* message,
                                                       bool (T::*isValid)() const, void (T::*handler)(A...),
                                                       A... arguments) {
    // A recorded object may be gone by the time its event is due.
    if (!object) return;
    if (_type == InputCallbackType::Interface) {
        const Registry<T>& registry = std::get<Registry<T>>(_inputObjects);
        auto found = registry.find(object);
        if (found == registry.end() || !found->second) return;
        Ref<T> receiver = found->second; // its handler may remove it
        // The validity check belongs to this way of delivery; calls by name below do not ask for
        // it.
        if (((*receiver).*isValid)()) ((*receiver).*handler)(arguments...);
        return;
    }
    // Holds the addresses of the arguments in order. The closing null also keeps the array from
    // being empty for events without arguments, such as InputUp.
    const void* values[] = {&arguments..., nullptr};
    // Here no registration is needed: each component whose type has a method of that name is
    // called, not just the first.
    for (const Ref<Component>& component : object->GetComponents<Component>())
        if (const Member* method = component ? component->GetType().Find(message) : nullptr;
            method && method->IsMethod())
            MethodBinding{component, method, {}}.Call(values);
}
