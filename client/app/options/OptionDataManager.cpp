/*
 * Holds the player's options and passes changes on to sound, quality and language. LoadOptionData
 * has to run before the values are used, as until then the language is merely the zero value.
 * Setters store first and notify afterwards, because the receivers read the option back from here.
 */
#include "client/app/options/OptionDataManager.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/options/QualityManager.h"
#include "client/app/sound/SoundManager.h"

// How loud a full slider is.
static constexpr float MasterBGMVolume = 0.25f, MasterSFXVolume = 0.8f;

OptionDataManager& OptionDataManager::Instance() {
    static OptionDataManager instance;
    return instance;
}

void OptionDataManager::LoadOptionData() {
    auto stored = static_cast<::LanguageType>(Preferences::GetInt("LanguageType"));
    // A stored language that this build doesn't offer is treated like a missing one. The default
    // chosen instead isn't written to the store, so it is worked out again at the next start.
    bool isOffered = Preferences::HasKey("LanguageType") && LanguageUtility::IsSupportLanguageType(stored);
    _languageType = isOffered ? stored : LanguageUtility::GetDefaultLanguage();

    // Loading comes before storing, or the defaults would overwrite what the player has set.
    _storedAtOnce.Load();
    _storedAtOnce.Store();
    _storedWhenSet.Load();

    ApplyBGMVolume();
    ApplySFXVolume();
    QualityManager::InvokeChangeQualityLevel();
}

void OptionDataManager::SetLanguageType(::LanguageType value) {
    _languageType = value;
    Preferences::SetInt("LanguageType", static_cast<int>(value));
    LanguageUtility::ChangeLanguage();
}

void OptionDataManager::ApplyBGMVolume() const {
    // Muting passes 0 but leaves the slider's value alone, so unmuting brings the old volume back.
    SoundManager::Instance().ChangeBGMVolume(MasterBGMVolume, BGMVolumeMute() ? 0 : BGMVolume());
}

void OptionDataManager::ApplySFXVolume() const {
    SoundManager::Instance().ChangeSFXVolume(MasterSFXVolume, SFXVolumeMute() ? 0 : SFXVolume());
}

void OptionDataManager::SetBGMVolume(float value) {
    _bgmVolume.Set(value);
    ApplyBGMVolume();
}

void OptionDataManager::SetSFXVolume(float value) {
    _sfxVolume.Set(value);
    ApplySFXVolume();
}

void OptionDataManager::SetBGMVolumeMute(bool value) {
    _bgmVolumeMute.Set(value);
    ApplyBGMVolume();
}

void OptionDataManager::SetSFXVolumeMute(bool value) {
    _sfxVolumeMute.Set(value);
    ApplySFXVolume();
}

void OptionDataManager::SetQualityLevelType(::QualityLevelType value) {
    _qualityLevelType.Set(value);
    QualityManager::InvokeChangeQualityLevel();
}
