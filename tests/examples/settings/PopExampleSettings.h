/*
 * A popup of sliders, switches, tabs and a dropdown over the stored options. It keeps no copy of
 * them, so Open has to fill the controls and nothing is left to save at the end.
 */
#pragma once

#include "client/app/options/QualityLevelType.h"
#include "client/ui/PopUpBase.h"
#include "protocol/Enums.h"

class Dropdown;
class Slider;
class Toggle;

// The real options of the game; each acts at once.
class PopExampleSettings : public PopUpBase {
    COMPONENT(PopExampleSettings, PopUpBase)
public:
    static Ref<PopExampleSettings> CreatePopup() {
        return CreateFrom<PopExampleSettings>("Popup/Example/PopExampleSettings");
    }
    void Open();

private:
    void OnMusicVolume(float value);
    void OnMusicOn(bool isOn);
    void OnEffectVolume(float value);
    void OnEffectOn(bool isOn);
    void OnSelectQuality(QualityLevelType quality);
    void OnNicknames(bool isOn);
    void OnStage(bool isOn);
    void OnCamera(bool isOn);
    // The index is a place in the supported languages, not the value of a LanguageType.
    void OnLanguage(int index);

    Ref<Slider> _musicSlider, _effectSlider;
    Ref<Toggle> _musicSwitch, _effectSwitch, _nicknameSwitch, _stageSwitch, _cameraSwitch;
    std::vector<Ref<Toggle>> _qualityTabs; // in the order of their values
    Ref<Dropdown> _languageDropdown;
};
