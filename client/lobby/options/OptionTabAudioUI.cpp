/*
 * Shows how loud music and effects are and writes each change to the options at once. The sliders
 * count from 0 to 100 and the options from 0 to 1, so values are multiplied on the way to the page
 * and divided on the way back. Every handler fills the page again, which keeps number, slider and
 * toggle in step.
 */
#include "client/lobby/options/OptionTabAudioUI.h"

#include "client/app/options/OptionDataManager.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/Toggle.h"

DESCRIBE(OptionTabAudioUI, _bgmSlider, _sfxSlider, _bgmText, _sfxText, _bgmToggle, _sfxToggle, OnChangeBGM, OnChangeSFX,
         OnToggleBGM, OnToggleSFX)

static constexpr float Percent = 100;

static void ShowVolume(Slider& slider, TextLabel& text, Toggle& toggle, float volume, bool isMuted) {
    // A volume of 0.756 shows as 76. The slider is set silently, or it would call the handler that
    // is just filling the page.
    slider.SetValueWithoutNotify(std::round(volume * Percent));
    slider.SetInteractable(!isMuted);
    // Read back from the slider, so the number shows what the slider really stands at.
    text.SetText(std::to_string(static_cast<int>(slider.Value())));
    toggle.SetOnWithoutNotify(!isMuted);
}

void OptionTabAudioUI::SetOptionTabUI() {
    const OptionDataManager& options = OptionDataManager::Instance();
    ShowVolume(*_bgmSlider, *_bgmText, *_bgmToggle, options.BGMVolume(), options.BGMVolumeMute());
    ShowVolume(*_sfxSlider, *_sfxText, *_sfxToggle, options.SFXVolume(), options.SFXVolumeMute());
}

void OptionTabAudioUI::OnChangeBGM(float value) {
    OptionDataManager::Instance().SetBGMVolume(value / Percent);
    SetOptionTabUI();
}

void OptionTabAudioUI::OnChangeSFX(float value) {
    OptionDataManager::Instance().SetSFXVolume(value / Percent);
    SetOptionTabUI();
}

void OptionTabAudioUI::OnToggleBGM(bool isOn) {
    // The toggle is on while there is sound, but the option says muted, hence the negation here
    // and in ShowVolume.
    OptionDataManager::Instance().SetBGMVolumeMute(!isOn);
    SetOptionTabUI();
}

void OptionTabAudioUI::OnToggleSFX(bool isOn) {
    OptionDataManager::Instance().SetSFXVolumeMute(!isOn);
    SetOptionTabUI();
}
