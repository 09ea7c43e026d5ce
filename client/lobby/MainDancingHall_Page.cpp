/*
 * Switches the page on, then fades its content from 0 to 1 over _appearTime.
 */
#include "client/lobby/MainDancingHall_Page.h"

#include "engine/ui/CanvasGroup.h"

DESCRIBE(MainDancingHall_Page, _contentGroup, _appearTime, _appearType)

void MainDancingHall_Page::Open() {
    GetObject().SetActive(true);
    Tween::Fade(*_contentGroup, {0, 1}, _appearTime, {.ease = _appearType});
}
