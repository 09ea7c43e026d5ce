#pragma once

#include "client/stages/StageResultPopUp.h"

// Both ends of a stage on air. In the tutorial a new player is led on from here.
class ShowDancerResultBase : public StageResultPopUp {
    COMPONENT(ShowDancerResultBase, StageResultPopUp)
protected:
    bool IsValidBtn() const override;
    void LeaveStage() override;
    void OnRevealed() override;
};
