/*
 * Runs one showing of a grade from SetJudgement: particles, a sound, the chain of scalings of the
 * picture and, if there is one, the flash behind it. All the timings start together and are set
 * apart by delays, not by waiting for each other. GetEndTime is the sum of the picture's phases;
 * the count is hidden after that time too.
 */
#include "client/rhythm/stage/JudgementUI.h"

#include "client/app/sound/SoundManager.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/core/Format.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(JudgementUI, _effectParticle, _imageGroup, _canvasGroup, _xPerfectCountText, _statrScale, _upScale,
         _upScaleTweenType, _upScale2nd, _upScale2ndTweenType, _uptime, _downScale, _downScaleTweenType, _downtime,
         _delayTime, _endScale, _endScaleTweenType, _endTime, _endAlpha, _bgImage, _bgScale_1, _bgScale_2, _bgScale_3,
         _bgScaleTime_1, _bgScaleTime_2, _bgScaleTweenType_1, _bgScaleTweenType_2, _bgStartAlpha, _bgEndAlpha,
         _bgAlphaDelayTime, _bgAlphaAnimationTime, _bgAlphaTweenType, perpectSound)

void JudgementUI::SetJudgement(Judgement judgement, int xPerfect) {
    // The last showing faded the group to its end alpha, so a display used again must be made
    // opaque first.
    _canvasGroup->SetAlpha(1);
    if (judgement == Judgement::Perfect) ShowCount(xPerfect);
    GetObject().SetActive(true);
    // A Miss gets no particles.
    if (judgement != Judgement::Miss && _effectParticle) _effectParticle->Play();
    PlaySound(judgement, xPerfect);
    PlayImage();
    if (_bgImage) PlayBackground();
}

void JudgementUI::PlaySound(Judgement judgement, int xPerfect) const {
    FXSound sound = FXSound::None;
    switch (judgement) {
    case Judgement::Miss: sound = FXSound::Ingame_JudgeMent_Miss; break;
    case Judgement::Bad: sound = FXSound::Ingame_JudgeMent_Bad; break;
    case Judgement::Cool: sound = FXSound::Ingame_JudgeMent_Cool; break;
    case Judgement::Great: sound = FXSound::Ingame_JudgeMent_Great; break;
    case Judgement::Perfect:
        // With six sounds, a count of 0 takes the first, 5 the sixth, and 9 is held at the sixth
        // too. An empty list leaves the sound at None.
        if (!perpectSound.empty())
            sound = perpectSound[std::clamp(xPerfect, 0, static_cast<int>(perpectSound.size()) - 1)];
        break;
    default: break;
    }
    SoundManager::Instance().Play(sound);
}

void JudgementUI::ShowCount(int xPerfect) {
    SceneObject& text = _xPerfectCountText->GetObject();
    // Otherwise the timer of an earlier showing could hide the new count too soon.
    _countTween.Cancel();
    text.SetActive(xPerfect >= 1);
    // A first Perfect has a count of 0 and shows no number.
    if (xPerfect < 1) return;
    _xPerfectCountText->SetText(Format("x{0}", xPerfect));
    _countTween = Tween::DelayedCall(&text, GetEndTime(), [&text] { text.SetActive(false); });
}

void JudgementUI::PlayImage() {
    _imageGroup->SetLocalScale(_statrScale);
    // With 0.2 seconds up, 0.1 down, 0.5 of rest and 0.3 for the end, the scalings begin at 0,
    // 0.1, 0.2 and 0.8, and the last is over at 1.1, the same as GetEndTime.
    float half = GetHalfUpTime();
    Tween::Scale(*_imageGroup, _upScale, half, {.ease = _upScaleTweenType});
    Tween::Scale(*_imageGroup, _upScale2nd, half, {.ease = _upScale2ndTweenType, .delay = half});
    Tween::Scale(*_imageGroup, _downScale, _downtime, {.ease = _downScaleTweenType, .delay = _uptime});
    Tween::Scale(*_imageGroup, _endScale, _endTime,
                 {.ease = _endScaleTweenType,
                  .delay = _uptime + _downtime + _delayTime,
                  .onStart = {this, &JudgementUI::FadeOut},
                  .onEnd = {this, &JudgementUI::End}});
}

// Called as the last scaling starts and given the same duration, so the picture fades while it
// takes its end scale.
void JudgementUI::FadeOut() { Tween::Fade(*_canvasGroup, _endAlpha, _endTime); }
void JudgementUI::End() { GetObject().SetActive(false); }

static Vector3 Flat(Vector2 scale) { return {scale.x, scale.y, 0}; }

void JudgementUI::PlayBackground() {
    Transform& transform = _bgImage->GetTransform();
    transform.SetLocalScale(Flat(_bgScale_1));
    // Alpha and scale are set back here, as the flash of an earlier showing left them at their end
    // values.
    _bgImage->SetAlpha(_bgStartAlpha);
    Tween::Scale(transform, Flat(_bgScale_2), _bgScaleTime_1, {.ease = _bgScaleTweenType_1});
    Tween::Scale(transform, Flat(_bgScale_3), _bgScaleTime_2, {.ease = _bgScaleTweenType_2, .delay = _bgScaleTime_1});
    Tween::Fade(*_bgImage, _bgEndAlpha, _bgAlphaAnimationTime, {.ease = _bgAlphaTweenType, .delay = _bgAlphaDelayTime});
}
