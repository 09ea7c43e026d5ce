#pragma once

#include "client/ui/motion/TweenSession.h"

struct TweenSessionActionItem {
    RECORD(TweenSessionActionItem)
    int index = 0; // of the record in the session
    bool reverse = false;
};

// Spare: no screen uses it yet.
// Plays chosen records of a TweenSession, by default that on the same object, and tells when half their time is over.
class TweenSessionAction : public CommonBehaviour {
    COMPONENT(TweenSessionAction, CommonBehaviour)
public:
    void Play(); // after the delay
    void PlayDirect();
    void Cancel();
    bool IsPlay() const { return bool(compRoutine); } // stays so until Cancel
    BindableEvent<> complete;

protected:
    void Wake() override;

private:
    Ref<TweenSession> tweenSession;
    float delay = 0; // seconds
    std::vector<TweenSessionActionItem> tweens;
    TaskHandle routine, compRoutine;
};
