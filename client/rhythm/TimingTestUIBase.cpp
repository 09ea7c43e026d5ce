/*
 * Runs a metronome and turns a player's tap into a correction value, or judges the tap with that
 * value applied. Both modes go through Restart, which replaces the running count-in task; when the
 * count-in ends, the task sets the clock and lets Update and the taps work. Update moves the clock
 * and derives from it the place in the bar, the quarter to be heard and the click. A tap reads the
 * place that the last Update left in _beat, so its precision is one frame.
 */
#include "client/rhythm/TimingTestUIBase.h"

#include "client/app/sound/SoundManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/stage/JudgeMentRateContoller.h"
#include "client/rhythm/stage/JudgementManager.h"
#include "engine/audio/Audio.h"
#include "engine/core/Clock.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/TextLabel.h"

#include <cmath>

DESCRIBE(TimingTestUIBase, _uiGroup, _valueText, _totalDirectionTime, _numCountObjects, _startImage,
         _judgeMentRateContoller, _judgementManager, _metronomePerfectSound, _metronomeDefaultSound, OnClickJudgeMent)

static constexpr float TestBpm = 120;
static constexpr int Quarters = 4;
static constexpr int MostValue = 20;

void TimingTestUIBase::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    StopMetronome();
    SetMusicPaused(false); // the scene may have changed under it
}

// ---- Opening

void TimingTestUIBase::OpenUI() {
    SetControlValue(0);
    SetMusicPaused(true);
    _uiGroup->SetActive(true);
    // Has to come before Restart: the bar length is 0 until then, and HeardQuarter divides by it.
    _onceBeatTime = GameModeUtility::BPM2BeatTime(TestBpm);
    Restart(/*isTestUI=*/false);
}

void TimingTestUIBase::CloseUI() {
    SetMusicPaused(false);
    // Stopped before isUpdate is cleared, since a count-in that went on would set it again on a
    // closed page.
    _judgementProcess.Stop();
    isUpdate = false;
    StopMetronome();
    _uiGroup->SetActive(false);
}

// Silence that the player has chosen stays.
void TimingTestUIBase::SetMusicPaused(bool isPaused) {
    const Ref<BGMPlayer>& player = BGMPlayer::Instance();
    // Pausing needs music that plays, and resuming needs a pause made here. So a second resume, as
    // when OnDestroyed follows CloseUI, does nothing.
    if (!player || (isPaused ? !player->IsPlay() : !_hasPausedMusic)) return;
    _hasPausedMusic = isPaused;
    player->OnClickPause();
}

void TimingTestUIBase::TestUI() { Restart(/*isTestUI=*/true); }
void TimingTestUIBase::RetryUI() { Restart(/*isTestUI=*/false); }

// The value itself stays: after RetryUI the old one is shown until a tap replaces it.
void TimingTestUIBase::Restart(bool isTestUI) {
    _isTestUI = isTestUI;
    _judgementProcess.Stop();
    _judgementProcess = StartTask(JudgementUIProcess());
}

Task<> TimingTestUIBase::JudgementUIProcess() {
    isUpdate = _isValidJudgement = false;
    HideBeat();
    _tweenAlpha.Cancel();
    _startImage->SetAlpha(0);
    // A task that was stopped halfway may have left a number showing.
    for (const Ref<SceneObject>& count : _numCountObjects) count->SetActive(false);

    // The start image takes one step as well. With three numbers and 4 seconds each step is 1
    // second: the clock starts at 4, and the image fades during the second after that.
    float step = _totalDirectionTime / static_cast<float>(_numCountObjects.size() + 1);
    for (const Ref<SceneObject>& count : _numCountObjects) {
        count->SetActive(true);
        co_await Wait::Seconds(step);
        count->SetActive(false);
    }
    _startImage->SetAlpha(1);
    co_await Wait::Seconds(step);
    _tweenAlpha = Tween::Fade(*_startImage, 0, step);

    _currentTime = InitCurrentTime();
    _prevQuarter = HeardQuarter();
    isUpdate = _isValidJudgement = true;
}

// ---- The metronome

// The clock is what the player hears: a click begins earlier by what the device needs.
int TimingTestUIBase::HeardQuarter() const {
    // With a bar of 2 seconds and a delay of 0.1, quarter 1 is reached when the clock reads 0.4,
    // not 0.5.
    return static_cast<int>((_currentTime + static_cast<float>(Audio::Delay())) / (_onceBeatTime / Quarters));
}

void TimingTestUIBase::Update() {
    CommonBehaviour::Update();
    if (!isUpdate) return;
    _currentTime += Clock::DeltaTime();
    _beat = GameModeUtility::GetCompactCheckBeat(_currentTime, 0, _onceBeatTime);
    _divideBeat = GameModeUtility::GetDivideBeat(_beat, Quarters);
    ShowBeat();
    if (std::exchange(_prevQuarter, HeardQuarter()) != _prevQuarter) OnQuarter(_prevQuarter % Quarters);
}

void TimingTestUIBase::OnQuarter(int quarter) {
    // Not at quarter 0: a tap shortly before the line and another shortly after it belong to the
    // same bar line, and only the first counts.
    if (quarter == 1) _isValidJudgement = true;
    PlayMetronome(quarter);
}

void TimingTestUIBase::PlayMetronome(int quarter) {
    StopMetronome();
    _prevMetronomeSound =
        SoundManager::Instance().TakePlay(*this, quarter == 0 ? _metronomePerfectSound : _metronomeDefaultSound, 1, 1,
                                          0, /*repeat=*/false, /*ignoreOptionValume=*/true);
}

void TimingTestUIBase::StopMetronome() {
    if (const Ref<AudioSource> sound = _prevMetronomeSound.Value()) sound->Stop();
    // The member is emptied as the source is given back, so a second call has nothing to return.
    std::exchange(_prevMetronomeSound, nullptr).Release();
}

// ---- The player's taps

void TimingTestUIBase::OnClickJudgeMent() {
    if (!std::exchange(_isValidJudgement, false)) return;
    if (_isTestUI)
        _judgementManager->ShowJudgement(GetJudgement(), 0);
    else
        SetControlValue(std::clamp(MeasuredValue(), -MostValue, MostValue));
}

float TimingTestUIBase::TestBeat() const {
    // The value becomes a part of the bar: 10 is 0.1 seconds, or 0.05 of a bar of 2 seconds. A tap
    // at 0.02 gives -0.03, which the next line wraps to 0.97.
    const float beat = _beat - static_cast<float>(_controlValue) * 0.01f / _onceBeatTime;
    return beat - std::floor(beat);
}

Judgement TimingTestUIBase::GetJudgement() const { return _judgeMentRateContoller->GetJudgement(TestBeat()); }

// How far the tap is from the nearest line between two bars, in hundredths of a second: a bar lasts two. On the edge
// between two values the order of these steps decides.
int TimingTestUIBase::MeasuredValue() const {
    // Half a bar is added so that the line lies at 1. A beat of 0.05 gives 0.55 and about 10,
    // late; 0.95 gives 1.45 and about -10, early. Exactly half a bar counts as late, 100, and the
    // caller clamps it to 20.
    const float place = _beat + 0.5f;
    if (place > 1) return static_cast<int>(((0.5f - std::abs(place - 1.5f)) * 2 - 1) * 100);
    return static_cast<int>((1 - (0.5f - std::abs(place - 0.5f)) * 2) * 100);
}

// Takes any number; the limits of 20 either way are kept by the tap and by the plus and minus
// steps.
void TimingTestUIBase::SetControlValue(int value) {
    _controlValue = value;
    _valueText->SetText(std::to_string(value));
}

void TimingTestUIBase::ValuePlus() { SetControlValue(std::min(_controlValue + 1, MostValue)); }
void TimingTestUIBase::ValueMinus() { SetControlValue(std::max(_controlValue - 1, -MostValue)); }
