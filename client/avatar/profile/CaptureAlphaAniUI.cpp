/*
 * Fades one image in or out and calls back when the fade is over.
 */
#include "client/avatar/profile/CaptureAlphaAniUI.h"

DESCRIBE(CaptureAlphaAniUI, _captureAlphaImage, _caprtureAniTime)

void CaptureAlphaAniUI::CaptureAni(Flash flash, Action<void()> doneCallback) {
    const bool begins = flash == Flash::Begins;
    // Stops a fade still under way, so that two don't drive the same image.
    _fading.Cancel();
    _captureAlphaImage->GetObject().SetActive(true);
    _fading = Tween::Fade(*_captureAlphaImage, {begins ? 0 : 1, begins ? 1 : 0}, _caprtureAniTime,
                          {.onEnd = {this, [this, begins, done = std::move(doneCallback)] {
                                         // After Begins the image stays visible and opaque until
                                         // Ends.
                                         if (!begins) _captureAlphaImage->GetObject().SetActive(false);
                                         done();
                                     }}});
}
