/*
 * Shows one message at a time and keeps the others in a queue. MessageBoxPop shows a message at
 * once if the box is free; buttons, countdown and the end of a wait all lead to Answer, which runs
 * the callback and then shows the next message or hides the box. _messageState tells whether a
 * message is up, and _messageCount tells one message from the next.
 */
#include "client/ui/messages/MessageBox.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Afterimage.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MessageBox, _back, _messageGroup, _exitBtnImage, _notifyText, _confirmBtsGroup, _cancelBtsGroup, _confirmText,
         _progressImage, _progressRotationTime, ClickConfirmBtn, ClickCancelBtn, ClickExitBtn)

void MessageBox::OnAwake() {
    _back->SetActive(false);
    _messageGroup->SetActive(false);
}

void MessageBox::MessageBoxPop(MessageInfo message) {
    _messageQueue.push_back(std::move(message));
    if (!_messageState) ShowNext();
}

// The queue must not be empty. The count goes up with each message, so that Answer notices when
// its callback has brought up another one.
void MessageBox::ShowNext() {
    _currentMessage = std::move(_messageQueue.front());
    _messageQueue.pop_front();
    ++_messageCount;
    EndCurrent();
    _messageState = true;
    AddPopUpIInterface(); // on top again
    ShowParts(_currentMessage.Type);
    _notifyText->SetText(_currentMessage.Msg);
    _notifyText->GetRect().SetAnchoredPosition({}); // a long one can be scrolled, from its beginning
    if (_currentMessage.BtnstringType == BtnStringType::Confirm_Cancel)
        _confirmText->SetText(LanguageUtility::GetDescription("msg_btn_confirm"));
    else if (_currentMessage.BtnstringType == BtnStringType::Change_Cancel)
        _confirmText->SetText(LanguageUtility::GetDescription("msg_btn_change"));

    if (_currentMessage.Type == MessageBoxType::Type_Confirm_TimeWait) _waiting = StartTask(CountDown());
    if (_currentMessage.Type != MessageBoxType::Type_Waiting) return;
    TaskHandle waiting = StartTask(WaitForEnd());
    // If the wait is over at the first question, WaitForEnd answers within StartTask, and a nested
    // ShowNext may already have stored the task of its own message here.
    if (waiting.IsRunning()) _waiting = waiting; // otherwise the next message may be up by now
}

void MessageBox::ShowParts(MessageBoxType type) {
    using enum MessageBoxType;
    _back->SetActive(true);
    _messageGroup->SetActive(true);
    _exitBtnImage->GetObject().SetActive(type == Type_Confirm || type == Type_ConfirmCancel);
    _confirmBtsGroup->SetActive(type == Type_Confirm || type == Type_ConfirmCancel || type == Type_Confirm_TimeWait);
    _cancelBtsGroup->SetActive(type == Type_ConfirmCancel);
    _progressImage->SetEnabled(type == Type_Waiting);
    if (type == Type_Waiting)
        _progressRotation =
            Tween::Rotate(_progressImage->GetTransform(), {0, 0, -1}, 360, _progressRotationTime, {.repeats = -1});
}

void MessageBox::ClickConfirmBtn() { Answer(_currentMessage.Confirm); }
void MessageBox::ClickCancelBtn() { Answer(_currentMessage.Cancel); }
void MessageBox::ClickExitBtn() { Answer(_currentMessage.Exit); }

// Counts as Cancel where there is such a button, else as Exit. Countdown and waiting messages
// ignore it and stay.
void MessageBox::ClosePopUp(bool) {
    if (_currentMessage.Type == MessageBoxType::Type_ConfirmCancel)
        ClickCancelBtn();
    else if (_currentMessage.Type == MessageBoxType::Type_Confirm)
        ClickExitBtn();
}

// The callback is a copy, since _currentMessage can be replaced while it runs. A message that it
// merely adds is queued, as the box still counts as busy, and comes up through ShowNext below.
void MessageBox::Answer(Action<void()> callback) {
    int answered = _messageCount;
    Errors::Guard("the answer to a message", [&] { callback(); });
    if (!_messageState || _messageCount != answered) return; // it cleared the box, and may have shown another message
    if (_messageQueue.empty())
        Hide();
    else
        ShowNext();
}

bool MessageBox::Says(const std::string& msg) const {
    return (_messageState && _currentMessage.Msg == msg) ||
           std::ranges::count(_messageQueue, msg, &MessageInfo::Msg) > 0;
}

// The queue is emptied and the box hidden before any Cleared runs, so messages added by those
// callbacks are kept. The message on show is told first, then the queue in its order.
void MessageBox::Clear() {
    std::deque<MessageInfo> cleared = std::exchange(_messageQueue, {});
    if (_messageState) {
        cleared.push_front(_currentMessage);
        Hide();
    }
    for (const MessageInfo& message : cleared) message.Cleared();
}

void MessageBox::Hide() {
    EndCurrent();
    _messageState = false;
    Afterimage::Leave(GetObject());
    _back->SetActive(false);
    _messageGroup->SetActive(false);
}

void MessageBox::EndCurrent() {
    _waiting.Stop();
    _progressRotation.Cancel();
    RemovePopUpIInterface();
}

Task<> MessageBox::CountDown() {
    // With a WaitTime of 0 the answer would otherwise come before ShowNext has stored this task.
    co_await Wait::NextFrame();
    // A WaitTime of 3 shows 3, 2, 1 and 0, and confirms after three seconds. Negative times count
    // as 0.
    for (int left = std::max(0, _currentMessage.WaitTime);; --left) {
        _notifyText->SetText(_currentMessage.Msg +
                             LanguageUtility::GetDescriptionFormat("RETURN_TO_TITLE_SEC_COUNT", left));
        if (left == 0) break;
        co_await Wait::Seconds(1);
    }
    ClickConfirmBtn();
}

Task<> MessageBox::WaitForEnd() {
    auto mustWait = [this] {
        bool isOver = true; // also when the question fails: nobody could close the box
        if (_currentMessage.WaitEnd) Errors::Guard("a waiting message", [&] { isOver = _currentMessage.WaitEnd(); });
        return !isOver;
    };
    while (mustWait()) co_await Wait::Seconds(1);
    // The end of a wait runs none of the message's button callbacks.
    Answer({});
}
