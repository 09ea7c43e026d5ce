#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/events/rockscissorspaper/ScissorsRockPaperType.h"

// The three hands from which the player chooses. They are there, and float, while it is his turn.
class ScissorsRockPaperButtonUI : public CommonBehaviour {
    COMPONENT(ScissorsRockPaperButtonUI, CommonBehaviour)
public:
    void InitUI() { SetTouchUIAnimation(false); }
    void SetTouchUIAnimation(bool isEnabled);
    Task<ScissorsRockPaperType> Choose(); // waits for his choice

private:
    void OnClickHand(ScissorsRockPaperType hand) { _chosen = hand; }

    Ref<SceneObject> _moveYGroup;
    ScissorsRockPaperType _chosen{};
};
