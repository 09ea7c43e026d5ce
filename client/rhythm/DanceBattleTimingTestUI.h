#pragma once

#include "client/rhythm/ArrowTimingTestUI.h"

// The page of the dance battle, and of all modes like it.
class DanceBattleTimingTestUI : public ArrowTimingTestUI {
    COMPONENT(DanceBattleTimingTestUI, ArrowTimingTestUI)
public:
    void ControlComplete() override;

protected:
    float InitCurrentTime() const override { return 0.4f; }
};
