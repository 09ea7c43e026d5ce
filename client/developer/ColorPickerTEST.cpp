/*
 * Logs the four channels of the current colour at every update, and does nothing while no gradient
 * entity is set.
 */
#include "client/developer/ColorPickerTEST.h"

#include "client/avatar/color/CustomGradientEntity.h"
#include "client/base/CommonDebug.h"

DESCRIBE(ColorPickerTEST, _gradientEntity)

void ColorPickerTEST::Update() {
    CommonBehaviour::Update();
    if (!_gradientEntity) return;
    const Color color = _gradientEntity->Evaluate();
    CommonDebug::Logf("{0} {1} {2} {3}", color.r, color.g, color.b, color.a);
}
