#pragma once

#include "client/rhythm/notes/ObjectInput.h"
#include "engine/input/Input.h"

#include <unordered_map>

class Camera;

enum class InputCallbackType : int { Interface, SendMessage }; // SendMessage calls described handlers by their names
DESCRIBED_ENUM(InputCallbackType)

// Tells the objects of a play field which fingers, or the mouse where there are none, are on them.
class InputManager : public CommonBehaviour {
    COMPONENT(InputManager, CommonBehaviour)
public:
    static const Ref<InputManager>& Instance() { return _instance; } // the first one of the scene; the others end

    // With everything that the provider implements. The first one of an object counts.
    void AddInputObject(const Ref<SceneObject>& object, const Ref<IObjectInputBase>& inputbase);
    void RemoveInputObject(const Ref<SceneObject>& object, const Ref<IObjectInputBase>& inputbase);

    Event<int, TouchPhase, Vector3> _touchCallback; // every touch, with its finger and its point of the world

    Ref<Camera> InputCheckCamera;                 // through which the player sees the field
    bool IsCheck = false;                         // otherwise nobody hears anything
    int CurrentFinger() const { return _finger; } // whose touch is being told

protected:
    void Wake() override;
    void Update() override;

private:
    template <class T> using Registry = std::unordered_map<Ref<SceneObject>, Ref<T>>;

    void CheckTouch(int finger, Vector2 screen, TouchPhase phase);
    void CheckMouse();
    void Hit(int finger, const Ref<SceneObject>& object, TouchPhase phase);
    void Miss(int finger);
    void Release(int finger);
    Ref<SceneObject> FindObject(Vector2 screen);
    template <class T, class... A> void Send(const Ref<SceneObject>& object, const char* message,
                                             bool (T::*isValid)() const, void (T::*handler)(A...), A... arguments);

    inline static Ref<InputManager> _instance;
    InputCallbackType _type = InputCallbackType::Interface;
    bool _inputCheckRay = false; // looks for colliders of the 3D scene, otherwise for flat ones
    bool _checkUI = false;       // what lies under a widget can't be pressed
    std::tuple<Registry<IObjectInputDown>, Registry<IObjectInputUp>, Registry<IObjectInputMove>,
               Registry<IObjectInputNotHitMove>, Registry<IObjectInputPressOutFocus>>
        _inputObjects;
    std::map<int, std::vector<Ref<SceneObject>>> _inputDownObjectList; // by finger, in the order of the presses
    Vector3 _hitPos;
    bool _touchState = false; // the mouse is down
    int _finger = 0;
};
