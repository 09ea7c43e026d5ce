/*
 * Offers preset skin colours beside a gradient slider and reports the chosen colour through
 * OnPick. Presets come in through Choose and slider colours through OnPickGradient; both clear the
 * marks first, so at most one preset stays marked.
 */
#include "client/avatar/color/SkinColorPicker.h"

#include "client/avatar/color/CustomGradientEntity.h"
#include "engine/ui/Image.h"

DESCRIBE(SkinColorPicker, _skinColors, _swatches, _swatchOn, _customGradientSlide, _sliderGradientEntity,
         OnClickToggleSkin)

void SkinColorPicker::Wake() {
    CommonBehaviour::Wake();
    for (size_t i = 0; i < std::min(_swatches.size(), _skinColors.size()); ++i) _swatches[i]->SetColor(_skinColors[i]);
    _customGradientSlide->SetPositionNotifySelect(0.5f, 0.5f, /*send=*/false);
    _sliderGradientEntity->SetPositionNotifySelect(0, 0.5f, /*send=*/false);
    // Added after the slider has its start position, so that placing it in Wake can't end in
    // OnPickGradient.
    _sliderGradientEntity->OnPickerSelect.Add(this, &SkinColorPicker::OnPickGradient);
    Clear();
}

void SkinColorPicker::Clear() {
    for (const Ref<SceneObject>& mark : _swatchOn) mark->SetActive(false);
}

void SkinColorPicker::Choose(int preset) {
    if (preset < 0 || preset >= std::ssize(_skinColors)) return;
    Clear();
    // With fewer marks than colours, a preset without a mark is still reported.
    if (preset < std::ssize(_swatchOn)) _swatchOn[preset]->SetActive(true);
    OnPick(_skinColors[preset]);
}

void SkinColorPicker::OnPickGradient() {
    Clear();
    OnPick(_sliderGradientEntity->Evaluate());
}
