#pragma once

#include "client/base/CommonBehaviour.h"

class CustomGradientEntity;
class Image;

// Where the player chooses a skin colour: one of some good ones, or any in the field, and how deep it is on the slider.
// Its template is "UI/SkinColorPicker".
class SkinColorPicker : public CommonBehaviour {
    COMPONENT(SkinColorPicker, CommonBehaviour)
public:
    Event<Color> OnPick;

    void Choose(int preset); // as a touch does
    void Clear();            // none of the good ones is chosen

protected:
    void Wake() override;

private:
    void OnClickToggleSkin(int index) { Choose(index); }
    void OnPickGradient();

    std::vector<Color> _skinColors;
    std::vector<Ref<Image>> _swatches;                                     // as many
    std::vector<Ref<SceneObject>> _swatchOn;                               // around the chosen one
    Ref<CustomGradientEntity> _customGradientSlide, _sliderGradientEntity; // the field; the slider shows its colour
};
