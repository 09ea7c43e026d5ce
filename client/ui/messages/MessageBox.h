#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/base/DontDestroyOnLoadObject.h"
#include "client/ui/messages/MessageInfo.h"
#include "engine/tween/TweenHandle.h"

#include <deque>

class Image;
class TextLabel;

// Shows the requested boxes one after the other. Everybody asks through MessageBoxUtility, which waits until a box can
// be seen.
class MessageBox : public DontDestroyOnLoadObject<MessageBox>, public IPopUp {
    COMPONENT(MessageBox, DontDestroyOnLoadObject<MessageBox>)
public:
    void MessageBoxPop(MessageInfo message);
    bool IsEmpty() const { return !_messageState && _messageQueue.empty(); }
    bool Says(const std::string& msg) const; // now, or in a moment
    void Clear();                            // no button counts as pressed
    void ClosePopUp(bool isUnconditional) override;

protected:
    void OnAwake() override;

private:
    void ClickConfirmBtn();
    void ClickCancelBtn();
    void ClickExitBtn();
    void ShowNext();
    void ShowParts(MessageBoxType type);
    void Answer(Action<void()> callback); // and on to the next one
    void Hide();
    void EndCurrent();
    Task<> CountDown();
    Task<> WaitForEnd();

    Ref<SceneObject> _back, _messageGroup;
    Ref<Image> _exitBtnImage; // the button works while the image is there
    Ref<TextLabel> _notifyText;
    Ref<SceneObject> _confirmBtsGroup, _cancelBtsGroup;
    Ref<TextLabel> _confirmText;
    Ref<Image> _progressImage;
    float _progressRotationTime = 1; // seconds for a turn

    std::deque<MessageInfo> _messageQueue;
    MessageInfo _currentMessage;
    bool _messageState = false; // a box is up
    int _messageCount = 0;      // shown so far
    TaskHandle _waiting;
    TweenHandle _progressRotation;
};
