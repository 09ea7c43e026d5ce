/*
 * Fades an image over the screen in or out and tells listeners and one callback about it. FadeIn
 * and FadeOut share Begin, which sets the state and starts a tween; the tween's end leads to End.
 * A new fade takes the place of a running one, whose callback is then lost.
 */
#include "client/app/scenes/FadeInOut.h"

#include "client/app/scenes/SceneLoader.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(FadeInOut, _fadeImage, _fadeDurationTime, _defaultColor, _fadeInStart, _fadeInEnd, _fadeOutStart, _fadeOutEnd)

void FadeInOut::OnAwake() { Cover(); }

void FadeInOut::Cover() {
    _tween.Cancel();
    _fadeImage->SetEnabled(true);
    _fadeImage->SetColor(_defaultColor);
    _isFade = true;
    _isFading = _isFadeIn = false;
}

void FadeInOut::FadeIn(Action<void()> onComplete) { Begin(/*isFadeIn=*/true, std::move(onComplete)); }
void FadeInOut::FadeOut(Action<void()> onComplete) { Begin(/*isFadeIn=*/false, std::move(onComplete)); }

void FadeInOut::Begin(bool isFadeIn, Action<void()> onComplete) {
    if (SceneLoader::IsLeaving()) return;
    _isFade = _isFading = true;
    _isFadeIn = isFadeIn;
    _onFadeEnd = std::move(onComplete);
    _fadeImage->SetEnabled(true);
    (isFadeIn ? _fadeInStart : _fadeOutStart).Execute();
    _tween.Cancel();
    _tween = Tween::Fade(*_fadeImage, {isFadeIn ? 1 : 0, isFadeIn ? 0 : 1}, _fadeDurationTime,
                         {.isRealTime = true, .onEnd = {this, &FadeInOut::End}});
}

void FadeInOut::End() {
    _fadeImage->SetEnabled(!_isFadeIn); // after a fade-out the screen stays covered
    (_isFadeIn ? _fadeInEnd : _fadeOutEnd).Execute();
    _isFade = _isFading = false;
    // Comes last and empties the field first, so the callback may start the next fade, and neither
    // its state nor its own callback is overwritten here.
    std::exchange(_onFadeEnd, {})();
}
