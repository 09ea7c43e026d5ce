#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;

// A party has missed its task. Who has only watched is led back to the room after a while.
class PartyMissionFailUI : public CommonBehaviour {
    COMPONENT(PartyMissionFailUI, CommonBehaviour)
public:
    void ShowUI(bool isPlayer);

private:
    void OnClickConfirm();

    Ref<Animator> _animator; // shows the panel
    std::string _animationStateName = "Show";
    TaskHandle _delayCallTween;
};
