#pragma once

#include "client/app/sound/FXSound.h"
#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Enums.h"

class CanvasGroup;
class Image;
class ParticleSystem;
class TextLabel;

// A grade that pops up, stays for a moment and goes.
class JudgementUI : public CommonBehaviour {
    COMPONENT(JudgementUI, CommonBehaviour)
public:
    void SetJudgement(Judgement judgement, int xPerfect); // with how often Perfect followed on Perfect
    float GetEndTime() const { return _uptime + _downtime + _delayTime + _endTime; } // seconds until it is gone
    float GetHalfUpTime() const { return _uptime * 0.5f; }

private:
    void PlaySound(Judgement judgement, int xPerfect) const;
    void ShowCount(int xPerfect);
    void PlayImage();
    void PlayBackground();
    void FadeOut();
    void End();

    Ref<ParticleSystem> _effectParticle; // may be none
    Ref<RectTransform> _imageGroup;      // swells and shrinks
    Ref<CanvasGroup> _canvasGroup;
    Ref<TextLabel> _xPerfectCountText;

    // Up in two halves, down, a rest, and away.
    Vector3 _statrScale{1, 1, 1}, _upScale{1, 1, 1}, _upScale2nd{1, 1, 1}, _downScale{1, 1, 1}, _endScale{1, 1, 1};
    TweenEaseType _upScaleTweenType = TweenEaseType::linear, _upScale2ndTweenType = TweenEaseType::linear,
                  _downScaleTweenType = TweenEaseType::linear, _endScaleTweenType = TweenEaseType::linear;
    float _uptime = 0, _downtime = 0, _delayTime = 0, _endTime = 0, _endAlpha = 0;

    Ref<Image> _bgImage; // a flash behind it; may be none
    Vector2 _bgScale_1, _bgScale_2, _bgScale_3;
    float _bgScaleTime_1 = 0, _bgScaleTime_2 = 0;
    TweenEaseType _bgScaleTweenType_1 = TweenEaseType::linear, _bgScaleTweenType_2 = TweenEaseType::linear,
                  _bgAlphaTweenType = TweenEaseType::linear;
    float _bgStartAlpha = 1, _bgEndAlpha = 0, _bgAlphaDelayTime = 0, _bgAlphaAnimationTime = 0;

    std::vector<FXSound> perpectSound = {// by that count; the last one for all beyond
                                         FXSound::Ingame_JudgeMent_Perfect,    FXSound::Ingame_JudgeMent_Perfect_X2,
                                         FXSound::Ingame_JudgeMent_Perfect_X3, FXSound::Ingame_JudgeMent_Perfect_X4,
                                         FXSound::Ingame_JudgeMent_Perfect_X5, FXSound::Ingame_JudgeMent_Perfect_X6};

    TweenHandle _countTween;
};
