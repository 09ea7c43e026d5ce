#pragma once

#include "client/lobby/options/OptionTabUIBase.h"

class Slider;
class TextLabel;
class Toggle;

// How loud music and effects are.
class OptionTabAudioUI : public OptionTabUIBase {
    COMPONENT(OptionTabAudioUI, OptionTabUIBase)
public:
    void SetOptionTabUI() override;

private:
    void OnChangeBGM(float value);
    void OnChangeSFX(float value);
    void OnToggleBGM(bool isOn);
    void OnToggleSFX(bool isOn);

    Ref<Slider> _bgmSlider, _sfxSlider; // 0 to 100
    Ref<TextLabel> _bgmText, _sfxText;
    Ref<Toggle> _bgmToggle, _sfxToggle; // on while it is heard
};
