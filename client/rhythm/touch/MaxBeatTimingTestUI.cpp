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
    HideBeat();
    _inputButtonFx->SetActive(true);
    _flash =
        Tween::Fade(*_inputButtonImage_Press, {0, 1}, OnceBeatTime() / 8,
                    {.repeats = 2, .loop = TweenEaseType::pingPong, .onEnd = {this, &MaxBeatTimingTestUI::HideBeat}});
}

// A tap counts within an eighth of a bar around its beginning; the value moves it within that.
Judgement MaxBeatTimingTestUI::GetJudgement() const {
    constexpr float Window = 0.25f; // of a bar
    float distance = CurrentBeat() > 0.5f ? CurrentBeat() - 1 : CurrentBeat();
    float rate = Clamp01(distance / Window + 0.5f);
    return _judgeMentRateContoller->GetJudgementMiddle(rate - static_cast<float>(ControlValue()) * 0.01f);
}

void MaxBeatTimingTestUI::ControlComplete() {
    OptionDataManager::Instance().SetMaxBeatJudgementControlValue(ControlValue());
}
