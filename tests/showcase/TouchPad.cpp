/*
 * Passes the name of an event on to the ControlsPage above the pad.
 */
#include "tests/showcase/TouchPad.h"

#include "tests/showcase/ControlsPage.h"

DESCRIBE(TouchPad)

void TouchPad::Say(const std::string& event) { GetComponentInParent<ControlsPage>()->Say(event); }
