/*
 * Computes window sizes that keep an aspect, which is width divided by height, for a dragged
 * window and for a full screen.
 */
#include "client/app/WindowProcedureManager.h"

namespace WindowProcedureManager {

static int Round(float value) { return static_cast<int>(std::nearbyint(value)); }

RECT FitDraggedRect(RECT dragged, WMSZ_Message edge, float aspect) {
    using enum WMSZ_Message;
    if (edge == None) return dragged;
    int width = std::clamp(dragged.Right - dragged.Left, MIN_PIXEL, MAX_PIXEL);
    int height = std::clamp(dragged.Bottom - dragged.Top, MIN_PIXEL, MAX_PIXEL);
    // Dragging the top or bottom edge lets the height lead: at an aspect of 1.5, a height of 600
    // gives a width of 900. The sides and corners let the width lead.
    if (edge == WMSZ_TOP || edge == WMSZ_BOTTOM)
        width = Round(static_cast<float>(height) * aspect);
    else
        height = Round(static_cast<float>(width) / aspect);

    // The edges that the player doesn't hold stay.
    RECT fitted = dragged;
    if (edge == WMSZ_LEFT || edge == WMSZ_TOPLEFT || edge == WMSZ_BOTTOMLEFT)
        fitted.Left = dragged.Right - width;
    else
        fitted.Right = dragged.Left + width;
    if (edge == WMSZ_TOP || edge == WMSZ_TOPLEFT || edge == WMSZ_TOPRIGHT)
        fitted.Top = dragged.Bottom - height;
    else
        fitted.Bottom = dragged.Top + height;
    return fitted;
}

Size FullScreenSize(Size monitor, float aspect) {
    float width = static_cast<float>(monitor.Width), height = static_cast<float>(monitor.Height);
    // The largest size that fits: on 1920 by 1080, an aspect of 1.5 gives 1620 by 1080, and 2
    // gives 1920 by 960.
    if (aspect < width / height) return {Round(aspect * height), monitor.Height};
    return {monitor.Width, Round(width / aspect)};
}

void InitializeWindowProcedure() {}
void SetFullScreen(bool) {}

} // namespace WindowProcedureManager
