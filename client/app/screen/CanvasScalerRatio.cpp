/*
 * Sets the scaler's match value once, as the object wakes, and leaves scalers in other modes
 * alone.
 */
#include "client/app/screen/CanvasScalerRatio.h"

#include "engine/app/Screen.h"
#include "engine/ui/CanvasScaler.h"

DESCRIBE(CanvasScalerRatio, _canvasScaler)

void CanvasScalerRatio::Wake() {
    CommonBehaviour::Wake();
    Ref<CanvasScaler> scaler = _canvasScaler ? _canvasScaler : GetComponent<CanvasScaler>();
    if (!scaler || scaler->GetScaleMode() != CanvasScaler::ScaleMode::ScaleWithScreenSize ||
        scaler->GetScreenMatchMode() != CanvasScaler::ScreenMatchMode::MatchWidthOrHeight)
        return;
    // 0 follows the width, 1 the height; exactly 16:9 still gets 1.
    scaler->SetMatch(Screen::Size().x / Screen::Size().y > 16.0f / 9 ? 0 : 1);
}
