/*
 * Shows the stored options in controls and writes each change straight back to OptionDataManager.
 * Open reads the values into the controls, and from then on each handler passes on the one value
 * its control reports. Languages travel as places in the supported list, so Open and OnLanguage
 * have to use the same list in the same order.
 */
#include "tests/examples/settings/PopExampleSettings.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/SupportLanguageInfo.h"
#include "client/app/options/OptionDataManager.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"

DESCRIBE(PopExampleSettings, _musicSlider, _effectSlider, _musicSwitch, _effectSwitch, _nicknameSwitch, _stageSwitch,
         _cameraSwitch, _qualityTabs, _languageDropdown, OnMusicVolume, OnMusicOn, OnEffectVolume, OnEffectOn,
         OnSelectQuality, OnNicknames, OnStage, OnCamera, OnLanguage)

void PopExampleSettings::Open() {
    OpenPop();
    OptionDataManager& options = OptionDataManager::Instance();
    _musicSlider->SetValue(options.BGMVolume());
    // The option says mute and the switch says on, so the value is turned round here and again in
    // the handler.
    _musicSwitch->SetOn(!options.BGMVolumeMute());
    _effectSlider->SetValue(options.SFXVolume());
    _effectSwitch->SetOn(!options.SFXVolumeMute());
    // The level's value is the index of its tab, so there has to be a tab for each level.
    _qualityTabs[static_cast<int>(options.QualityLevelType())]->SetOn(true);
    _nicknameSwitch->SetOn(options.IsIngameNicknameOn());
    _stageSwitch->SetOn(options.IsIngameStageOn());
    _cameraSwitch->SetOn(options.IsIngameCameraOn());

    std::vector<std::string> names;
    const std::vector<LanguageType>& languages = SupportLanguageInfo::SupportLanguageTypeList();
    for (LanguageType language : languages) names.push_back(EnumName(language));
    // The texts go in before the value, so that the index has an entry to point at. The third
    // supported language, for instance, gives 2.
    _languageDropdown->SetTexts(names);
    _languageDropdown->SetValue(std::ranges::find(languages, options.LanguageType()) - languages.begin());
}

void PopExampleSettings::OnMusicVolume(float value) { OptionDataManager::Instance().SetBGMVolume(value); }
void PopExampleSettings::OnEffectVolume(float value) { OptionDataManager::Instance().SetSFXVolume(value); }

void PopExampleSettings::OnMusicOn(bool isOn) {
    OptionDataManager::Instance().SetBGMVolumeMute(!isOn);
    // Muting leaves the volume as it is and only locks the slider, so the old level is there when
    // the sound is switched on again.
    _musicSlider->SetInteractable(isOn);
}

void PopExampleSettings::OnEffectOn(bool isOn) {
    OptionDataManager::Instance().SetSFXVolumeMute(!isOn);
    _effectSlider->SetInteractable(isOn);
}

void PopExampleSettings::OnSelectQuality(QualityLevelType quality) {
    OptionDataManager::Instance().SetQualityLevelType(quality);
}

void PopExampleSettings::OnNicknames(bool isOn) { OptionDataManager::Instance().SetIngameNicknameOn(isOn); }
void PopExampleSettings::OnStage(bool isOn) { OptionDataManager::Instance().SetIngameStageOn(isOn); }
void PopExampleSettings::OnCamera(bool isOn) { OptionDataManager::Instance().SetIngameCameraOn(isOn); }

void PopExampleSettings::OnLanguage(int index) {
    // An index outside the list throws here instead of storing some other language.
    OptionDataManager::Instance().SetLanguageType(SupportLanguageInfo::SupportLanguageTypeList().at(index));
}
