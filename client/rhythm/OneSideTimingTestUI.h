#pragma once

#include "client/rhythm/ArrowTimingTestUI.h"

// The page of the dances that are played with one hand.
class OneSideTimingTestUI : public ArrowTimingTestUI {
    COMPONENT(OneSideTimingTestUI, ArrowTimingTestUI)
public:
    void ControlComplete() override;

protected:
    float InitCurrentTime() const override { return 0.47f; }
};
