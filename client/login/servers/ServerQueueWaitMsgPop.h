#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/base/CommonBehaviour.h"

class TextLabel;

// Tells the player how many are before him in the queue, and lets him leave it.
class ServerQueueWaitMsgPop : public CommonBehaviour, public IPopUp {
    COMPONENT(ServerQueueWaitMsgPop, CommonBehaviour)
public:
    static const Ref<ServerQueueWaitMsgPop>& Instance() { return _instance; } // of the title; otherwise none

    void Open(std::string msg); // or shows another text
    void Close();
    void Cancel(); // as the player does it: asks first where no other server is left to choose
    void ClosePopUp(bool isUnconditional) override { Cancel(); }
    bool IsOpen() const { return _uiGroup->IsActiveSelf(); }

protected:
    void Wake() override;

private:
    void LeaveQueue();
    void QuitGame();

    inline static Ref<ServerQueueWaitMsgPop> _instance;
    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _msgText;
};
