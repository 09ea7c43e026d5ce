#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Enums.h"

#include <deque>

class TextLabel;

// Announcements of the servers run through a strip, one after the other, also from scene to scene.
class NotificationMessage : public DontDestroyOnLoadObject<NotificationMessage> {
    COMPONENT(NotificationMessage, DontDestroyOnLoadObject<NotificationMessage>)
public:
    // One that doesn't fit the scene when its turn comes is left out.
    void AddNotificationMessage(SceneLocationType locationType, std::string message);
    void ClearNotificationMessage();

protected:
    void OnAwake() override;
    void Update() override;

private:
    struct NotificationMessageInfo {
        SceneLocationType LocationType;
        std::string Message;
    };
    static bool IsDancing(); // in boot/
    Task<> ShowAll();
    Task<> Show(std::string message);

    Ref<SceneObject> _uiGroup;
    Ref<RectTransform> _maskRectTransform;
    Ref<TextLabel> _text;                      // hangs outside the right edge of the mask
    float _notificationMessageDelayTime = 2;   // seconds between two of them
    float _moveAnimationTime = 5;              // seconds for the width of the mask
    float _height = -74, _heightInDance = -74; // of the strip, below the upper edge
    std::deque<NotificationMessageInfo> _messageQueue;
    TaskHandle _showing;
    TweenHandle _moving;
};
