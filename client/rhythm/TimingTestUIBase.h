#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/base/ObjectPool.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Enums.h"

class AudioClip;
class AudioSource;
class Graphic;
class JudgeMentRateContoller;
class JudgementManager;
class TextLabel;

// A page on which the player finds out how late his phone plays a mode: he taps when a metronome begins a bar, and then
// tries what came out. GameTimingTestPopUp shows it; each mode derives its own.
class TimingTestUIBase : public CommonBehaviour {
    COMPONENT(TimingTestUIBase, CommonBehaviour)
public:
    virtual void OpenUI(); // begins with 0, whatever was kept
    virtual void CloseUI();
    void TestUI();  // tries the value
    void RetryUI(); // and measures again
    virtual void ValuePlus();
    virtual void ValueMinus();
    virtual void ControlComplete() {} // keeps it

    int ControlValue() const { return _controlValue; } // hundredths of a second, above 0 when late
    void SetControlValue(int value);
    float CurrentBeat() const { return _beat; } // how far the bar is, 0 to below 1

protected:
    void Update() override;
    void OnDestroyed() override;

    virtual float InitCurrentTime() const { return 0; } // where the clock begins
    virtual void HideBeat() {}                          // until the clock runs
    virtual void ShowBeat() {}                          // in every frame after that
    virtual void OnQuarter(int quarter);                // it is heard now; the bar begins with 0
    virtual Judgement GetJudgement() const;             // of a tap while the player tries the value
    void OnClickJudgeMent();

    bool IsTestUI() const { return _isTestUI; }
    float OnceBeatTime() const { return _onceBeatTime; } // seconds of a bar
    float CurrentQuarterBeat() const { return _divideBeat; }
    float TestBeat() const; // … as the game counts it with the value

    Ref<JudgeMentRateContoller> _judgeMentRateContoller;

private:
    void Restart(bool isTestUI);
    Task<> JudgementUIProcess();
    int MeasuredValue() const;
    int HeardQuarter() const; // counted from the start
    void PlayMetronome(int quarter);
    void StopMetronome();
    void SetMusicPaused(bool isPaused);

    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _valueText;
    float _totalDirectionTime = 0; // seconds of the count-in
    std::vector<Ref<SceneObject>> _numCountObjects;
    Ref<Graphic> _startImage;
    Ref<JudgementManager> _judgementManager;
    Shared<AudioClip> _metronomePerfectSound, _metronomeDefaultSound; // of the first quarter, and of the others

    int _controlValue = 0;
    bool isUpdate = false; // the clock runs
    bool _isTestUI = false;
    bool _isValidJudgement = false; // a tap counts; one in each bar
    float _onceBeatTime = 0, _currentTime = 0, _beat = 0, _divideBeat = 0;
    int _prevQuarter = 0;
    ObjectPoolWrapper<AudioSource> _prevMetronomeSound;
    bool _hasPausedMusic = false;
    TaskHandle _judgementProcess;
    TweenHandle _tweenAlpha;
};
