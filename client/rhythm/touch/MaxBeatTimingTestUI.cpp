/*
 * Flashes a button on quarter 0 and grades taps by their distance from that beat. OnQuarter starts
 * the flash, HideBeat ends it, and ControlComplete stores the value that was found in the options.
 */
#include "client/rhythm/touch/MaxBeatTimingTestUI.h"

#include "client/app/options/OptionDataManager.h"
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(MaxBeatTimingTestUI, _inputButtonImage_Press, _inputButtonFx)

void MaxBeatTimingTestUI::HideBeat() {
    _flash.Cancel();
    _inputButtonImage_Press->SetAlpha(0);
    _inputButtonFx->SetActive(false);
}

void MaxBeatTimingTestUI::OnQuarter(int quarter) {
    TimingTestUIBase::OnQuarter(quarter);
    if (quarter == 0) Flash();
}

void MaxBeatTimingTestUI::Flash() {
    // Cancels a flash that still runs, so that its end cannot switch off the new one.
    HideBeat();
    _inputButtonFx->SetActive(true);
    _flash =
        Tween::Fade(*_inputButtonImage_Press, {0, 1}, OnceBeatTime() / 8,
                    {.repeats = 2, .loop = TweenEaseType::pingPong, .onEnd = {this, &MaxBeatTimingTestUI::HideBeat}});
}

// A tap counts within an eighth of a bar around its beginning.
Judgement MaxBeatTimingTestUI::GetJudgement() const {
    constexpr float Window = 0.25f; // of a bar
    // The second half of the bar counts as early for the next one. At 0.9 the distance is -0.1 and
    // the rate 0.1; at 0.05 the rate is 0.7; at 0.4 it is clamped to 1.
    const float distance = TestBeat() > 0.5f ? TestBeat() - 1 : TestBeat();
    return _judgeMentRateContoller->GetJudgementMiddle(Clamp01(distance / Window + 0.5f));
}

void MaxBeatTimingTestUI::ControlComplete() {
    OptionDataManager::Instance().SetMaxBeatJudgementControlValue(ControlValue());
}
