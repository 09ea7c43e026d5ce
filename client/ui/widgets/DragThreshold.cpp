/*
 * Turns a length in centimetres into pixels of this screen and makes it the event system's drag
 * threshold.
 */
#include "client/ui/widgets/DragThreshold.h"

#include "engine/app/Screen.h"
#include "engine/ui/EventSystem.h"

DESCRIBE(DragThreshold, dragThresholdCM)

void DragThreshold::Wake() {
    constexpr float inchToCm = 2.54f;
    // At 320 dots per inch 0.5 cm comes to 62.99, which the cast cuts to 62 pixels.
    EventSystem::SetDragThreshold(static_cast<int>(dragThresholdCM * Screen::DotsPerInch() / inchToCm));
}
