/*
 * Runs texts through a masked strip, one at a time. Adding a text queues it and starts the ShowAll
 * task unless that is running; the task takes texts from the front until none is left, and Show
 * moves each one across and waits out its time.
 */
#include "client/ui/messages/NotificationMessage.h"

#include "engine/tween/Tween.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(NotificationMessage, _uiGroup, _maskRectTransform, _text, _notificationMessageDelayTime, _moveAnimationTime,
         _height, _heightInDance)

void NotificationMessage::OnAwake() { _uiGroup->SetActive(false); }

// It may run on into a dance, or out of it.
void NotificationMessage::Update() {
    Base::Update();
    if (_uiGroup->IsActiveSelf()) _uiGroup->GetRect().SetAnchoredPosition({0, IsDancing() ? _heightInDance : _height});
}

void NotificationMessage::AddNotificationMessage(SceneLocationType locationType, std::string message) {
    _messageQueue.push_back({locationType, std::move(message)});
    if (!_showing.IsRunning()) _showing = StartTask(ShowAll());
}

void NotificationMessage::ClearNotificationMessage() {
    // The movement has its own handle and would run on if only the task were stopped.
    _showing.Stop();
    _moving.Cancel();
    _messageQueue.clear();
    _uiGroup->SetActive(false);
}

Task<> NotificationMessage::ShowAll() {
    while (!_messageQueue.empty()) {
        NotificationMessageInfo next = std::move(_messageQueue.front());
        _messageQueue.pop_front();
        // Judged when its turn comes, not when it was added: a text for the main lobby is dropped
        // during a dance.
        const bool fits = next.LocationType != SceneLocationType::MainLobby || !IsDancing();
        if (fits) co_await Show(std::move(next.Message));
    }
}

Task<> NotificationMessage::Show(std::string message) {
    _uiGroup->SetActive(true);
    _text->SetText(std::move(message));
    Layouts::Refresh(*_uiGroup);
    // The layout is refreshed first because the width of the new text counts here. With a mask of
    // 400 and a text of 600 the way is 1000, which takes 5 * 1000 / 400 = 12.5 seconds, so long
    // and short texts move equally fast.
    float maskWidth = _maskRectTransform->Size().x, way = _text->GetRect().Size().x + maskWidth;
    float seconds = _moveAnimationTime * way / maskWidth;
    _moving = Tween::AnchoredMove(_text->GetRect(), TweenAxis::X, {0, -way}, seconds);
    co_await Wait::Seconds(seconds);
    _uiGroup->SetActive(false);
    co_await Wait::Seconds(_notificationMessageDelayTime);
}
