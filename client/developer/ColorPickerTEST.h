#pragma once

#include "client/base/CommonBehaviour.h"

class CustomGradientEntity;

// Spare: no screen uses it yet.
// Writes the colour that is picked to the console.
class ColorPickerTEST : public CommonBehaviour {
    COMPONENT(ColorPickerTEST, CommonBehaviour)
protected:
    void Update() override;

private:
    Ref<CustomGradientEntity> _gradientEntity;
};
