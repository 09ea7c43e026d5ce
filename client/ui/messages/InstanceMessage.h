/*
 * Declares a message display that keeps texts with their positions in a queue and works them off
 * in a single task.
 */
#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "engine/tween/Tween.h"

#include <deque>

class Graphic;
class TextLabel;

// Short messages at places of the scene, one after the other.
class InstanceMessage : public DontDestroyOnLoadObject<InstanceMessage> {
    COMPONENT(InstanceMessage, DontDestroyOnLoadObject<InstanceMessage>)
public:
    void SetInstanceMessage(std::string msg, Vector3 pos);

protected:
    void OnAwake() override;

private:
    struct InstanceMessageInfo {
        std::string Message;
        Vector3 Pos; // in the world
    };
    Task<> ShowAll();
    void SetSize(float value); // 0 to 1

    Ref<SceneObject> _uiGroup;
    // These fade in step with the height of the group, as SetSize gives both the same value.
    std::vector<Ref<Graphic>> _alphaObjectList;
    Ref<TextLabel> _messageText;
    float _appearTime = 0.2f, _waitTime = 2, _disAppearTime = 0.2f;
    TweenEaseType _appearTweenType = TweenEaseType::linear, _disAppearTweenType = TweenEaseType::linear;
    std::deque<InstanceMessageInfo> _instanceMessageQueue;
    // While this runs, new messages are only queued; the running task picks them up.
    TaskHandle _showing;
};
