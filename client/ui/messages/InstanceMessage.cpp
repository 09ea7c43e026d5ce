/*
 * Shows queued messages one at a time: SetInstanceMessage adds to the queue and starts ShowAll
 * unless it is running, and ShowAll unfolds, holds and folds the group for each entry until none
 * is left.
 */
#include "client/ui/messages/InstanceMessage.h"

#include "engine/core/Text.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(InstanceMessage, _uiGroup, _alphaObjectList, _messageText, _appearTime, _waitTime, _disAppearTime,
         _appearTweenType, _disAppearTweenType)

void InstanceMessage::OnAwake() { _uiGroup->SetActive(false); }

void InstanceMessage::SetInstanceMessage(std::string msg, Vector3 pos) {
    // A backslash followed by an n, as typed in a text, becomes a real line break.
    _instanceMessageQueue.push_back({Text::Replace(msg, "\\n", "\n"), pos});
    if (!_showing.IsRunning()) _showing = StartTask(ShowAll());
}

Task<> InstanceMessage::ShowAll() {
    while (!_instanceMessageQueue.empty()) {
        _messageText->SetText(_instanceMessageQueue.front().Message);
        _uiGroup->GetTransform().SetPosition(_instanceMessageQueue.front().Pos);
        _instanceMessageQueue.pop_front();
        SetSize(0);
        _uiGroup->SetActive(true);
        Tween::Value(this, {0, 1}, _appearTime, &InstanceMessage::SetSize, {.ease = _appearTweenType});
        // The tween is not awaited, so its time is part of the wait. With 0.2, 2 and 0.2 seconds a
        // message takes 2.4.
        co_await Wait::Seconds(_appearTime + _waitTime);
        Tween::Value(this, {1, 0}, _disAppearTime, &InstanceMessage::SetSize, {.ease = _disAppearTweenType});
        co_await Wait::Seconds(_disAppearTime);
        _uiGroup->SetActive(false);
    }
}

void InstanceMessage::SetSize(float value) {
    _uiGroup->GetTransform().SetLocalScale({1, value, 1});
    for (const Ref<Graphic>& graphic : _alphaObjectList) graphic->SetAlpha(value);
}
