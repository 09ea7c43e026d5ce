/*
 * Keeps the player's settings in memory and mirrors them in Preferences. LoadOptionData reads what
 * is stored, or a default, mostly through the setters, so loading also applies a value and writes
 * it back. A setter changes its field, stores the value under a fixed key and, where something
 * else depends on it, passes it on. Volume and mute are separate settings that meet in the two
 * Apply methods, which give the sound manager one effective volume.
 */
#include "client/app/OptionDataManager.h"

#include "client/app/LanguageUtility.h"
#include "client/app/QualityManager.h"
#include "client/app/SoundManager.h"
#include "engine/content/Preferences.h"

namespace {

// How loud a full slider is.
constexpr float MasterBGMVolume = 0.25f, MasterSFXVolume = 0.8f;

// Only a 1 counts as on; another number, such as 2, reads as off. The fallback goes in as 0 or 1
// and passes through the same comparison.
bool GetSwitch(std::string_view key, bool otherwise) { return Preferences::GetInt(key, otherwise) == 1; }

} // namespace

OptionDataManager& OptionDataManager::Instance() {
    // Built on the first call with the defaults from the header, which the getters return until
    // LoadOptionData has run.
    static OptionDataManager instance;
    return instance;
}

// What a setter sets exists in the store afterwards, also when nothing was there. The others are only read.
void OptionDataManager::LoadOptionData() {
    // The enum has eight bits, so the -1 becomes 255, which is no language. The HasKey test below
    // rules out a missing key in any case.
    auto stored = static_cast<::LanguageType>(Preferences::GetInt("LanguageType", -1));
    bool isOffered = Preferences::HasKey("LanguageType") && LanguageUtility::IsSupportLanguageType(stored);
    // Assigned without SetLanguageType, so loading doesn't store the default language or call
    // ChangeLanguage. As long as no supported language is stored, the default is worked out anew
    // at each load.
    _languageType = isOffered ? stored : LanguageUtility::GetDefaultLanguage();
    SetBGMVolume(Preferences::GetFloat("BgmVolume", 0.3f));
    SetSFXVolume(Preferences::GetFloat("SfxVolume", 0.7f));
    // The mute setters apply the volume once more with both fields known, so a muted player ends
    // up at 0 whatever the volume setters sent before.
    SetBGMVolumeMute(GetSwitch("BgmVolumeMute", false));
    SetSFXVolumeMute(GetSwitch("SfxVolumeMute", false));
    SetQualityLevelType(static_cast<::QualityLevelType>(
        Preferences::GetInt("QualityLevelType", static_cast<int>(::QualityLevelType::High))));
    SetIngameDirectionButtonOn(GetSwitch("InGameDirectionButtonOn", true));
    SetIngameNicknameOn(GetSwitch("InGameNicknameOn", true));
    SetIngameStageOn(GetSwitch("InGameStageOn", true));
    SetIngameCameraOn(GetSwitch("InGameCameraOn", true));
    _webViewDonShowToDayState = GetSwitch("WebViewShow", false);
    _webViewDonShowDay = Preferences::GetText("WebViewDay");
    SetDanceBattleJudgementControlValue(Preferences::GetInt("DanceBattleJudgementControlValue"));
    SetOneSideJudgementControlValue(Preferences::GetInt("OneSideJudgementControlValue"));
    SetMaxBeatJudgementControlValue(Preferences::GetInt("MaxBeatJudgementControlValue"));
    _isSysteamNotification = GetSwitch("SysteamNotification", true);
}

void OptionDataManager::SetLanguageType(::LanguageType value) {
    _languageType = value;
    Preferences::SetInt("LanguageType", static_cast<int>(value));
    // Takes no argument, so the new language has to be in the field before this call.
    LanguageUtility::ChangeLanguage();
}

void OptionDataManager::ApplyBGMVolume() const {
    // Muting sends 0 but leaves _bgmVolume alone, so a slider at 0.3 is back at 0.3 when the mute
    // is turned off.
    SoundManager::Instance().ChangeBGMVolume(MasterBGMVolume, _bgmVolumeMute ? 0 : _bgmVolume);
}

void OptionDataManager::ApplySFXVolume() const {
    SoundManager::Instance().ChangeSFXVolume(MasterSFXVolume, _sfxVolumeMute ? 0 : _sfxVolume);
}

void OptionDataManager::SetBGMVolume(float value) {
    _bgmVolume = value;
    ApplyBGMVolume();
    Preferences::SetFloat("BgmVolume", value);
}

void OptionDataManager::SetSFXVolume(float value) {
    _sfxVolume = value;
    ApplySFXVolume();
    Preferences::SetFloat("SfxVolume", value);
}

void OptionDataManager::SetBGMVolumeMute(bool value) {
    _bgmVolumeMute = value;
    ApplyBGMVolume();
    Preferences::SetInt("BgmVolumeMute", value);
}

void OptionDataManager::SetSFXVolumeMute(bool value) {
    _sfxVolumeMute = value;
    ApplySFXVolume();
    Preferences::SetInt("SfxVolumeMute", value);
}

void OptionDataManager::SetQualityLevelType(::QualityLevelType value) {
    _qualityLevelType = value;
    Preferences::SetInt("QualityLevelType", static_cast<int>(value));
    // This call carries no level either, so it comes after the field and the store have the new
    // one.
    QualityManager::InvokeChangeQualityLevel();
}

void OptionDataManager::SetIngameDirectionButtonOn(bool value) {
    _isInGameDirectionButtonOn = value;
    Preferences::SetInt("InGameDirectionButtonOn", value);
}

void OptionDataManager::SetIngameNicknameOn(bool value) {
    _isInGameNicknameOn = value;
    Preferences::SetInt("InGameNicknameOn", value);
}

void OptionDataManager::SetIngameStageOn(bool value) {
    _isInGameStageOn = value;
    Preferences::SetInt("InGameStageOn", value);
}

void OptionDataManager::SetIngameCameraOn(bool value) {
    _isIngameCameraOn = value;
    Preferences::SetInt("InGameCameraOn", value);
}

void OptionDataManager::SetDanceBattleJudgementControlValue(int value) {
    _danceBattleJudgementControlValue = value;
    Preferences::SetInt("DanceBattleJudgementControlValue", value);
}

void OptionDataManager::SetOneSideJudgementControlValue(int value) {
    _oneSideJudgementControlValue = value;
    Preferences::SetInt("OneSideJudgementControlValue", value);
}

void OptionDataManager::SetMaxBeatJudgementControlValue(int value) {
    _maxBeatJudgementControlValue = value;
    Preferences::SetInt("MaxBeatJudgementControlValue", value);
}

void OptionDataManager::SetSystemNotification(bool value) {
    _isSysteamNotification = value;
    Preferences::SetInt("SysteamNotification", value);
}

void OptionDataManager::SetGuest(bool value) {
    _isGuest = value;
    // Stored as text, unlike the other switches, so GetSwitch is not the way to read it.
    Preferences::SetText("LoginType", value ? "True" : "False");
}

void OptionDataManager::SetWebViewDontShowToDayState(bool value) {
    _webViewDonShowToDayState = value;
    Preferences::SetInt("WebViewShow", value);
}

void OptionDataManager::SetWebViewDonShowDay(std::string value) {
    _webViewDonShowDay = std::move(value);
    // The argument was moved from in the line above, so the text to store comes from the field.
    Preferences::SetText("WebViewDay", _webViewDonShowDay);
}
