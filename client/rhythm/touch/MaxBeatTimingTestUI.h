#pragma once

#include "client/rhythm/TimingTestUIBase.h"

class Image;

// The page of the falling notes: a button flashes when a bar begins, and is tapped along.
class MaxBeatTimingTestUI : public TimingTestUIBase {
    COMPONENT(MaxBeatTimingTestUI, TimingTestUIBase)
public:
    void ControlComplete() override;

protected:
    void HideBeat() override;
    void OnQuarter(int quarter) override;
    Judgement GetJudgement() const override;

private:
    void Flash();

    Ref<Image> _inputButtonImage_Press;
    Ref<SceneObject> _inputButtonFx;
    TweenHandle _flash;
};
