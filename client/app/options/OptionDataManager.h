#pragma once

#include "client/app/options/QualityLevelType.h"
#include "client/base/StoredOption.h"
#include "protocol/Enums.h"

// What the player has set on this device. A change acts at once and is stored at once.
class OptionDataManager {
public:
    static OptionDataManager& Instance();
    void LoadOptionData();

    ::LanguageType LanguageType() const { return _languageType; }
    void SetLanguageType(::LanguageType value);
    float BGMVolume() const { return _bgmVolume.Get(); } // 0 to 1
    void SetBGMVolume(float value);
    float SFXVolume() const { return _sfxVolume.Get(); }
    void SetSFXVolume(float value);
    bool BGMVolumeMute() const { return _bgmVolumeMute.Get(); }
    void SetBGMVolumeMute(bool value);
    bool SFXVolumeMute() const { return _sfxVolumeMute.Get(); }
    void SetSFXVolumeMute(bool value);
    ::QualityLevelType QualityLevelType() const { return _qualityLevelType.Get(); }
    void SetQualityLevelType(::QualityLevelType value);

    // What a dance shows, and whether its pause screen has switches for that.
    bool IsIngameDirectionButtonOn() const { return _isInGameDirectionButtonOn.Get(); }
    void SetIngameDirectionButtonOn(bool value) { _isInGameDirectionButtonOn.Set(value); }
    bool IsIngameNicknameOn() const { return _isInGameNicknameOn.Get(); }
    void SetIngameNicknameOn(bool value) { _isInGameNicknameOn.Set(value); }
    bool IsIngameStageOn() const { return _isInGameStageOn.Get(); }
    void SetIngameStageOn(bool value) { _isInGameStageOn.Set(value); }
    bool IsIngameCameraOn() const { return _isIngameCameraOn.Get(); }
    void SetIngameCameraOn(bool value) { _isIngameCameraOn.Set(value); }

    // Hundredths of a second by which this device plays late.
    int DanceBattleJudgementControlValue() const { return _danceBattleJudgementControlValue.Get(); }
    void SetDanceBattleJudgementControlValue(int value) { _danceBattleJudgementControlValue.Set(value); }
    int OneSideJudgementControlValue() const { return _oneSideJudgementControlValue.Get(); }
    void SetOneSideJudgementControlValue(int value) { _oneSideJudgementControlValue.Set(value); }
    int MaxBeatJudgementControlValue() const { return _maxBeatJudgementControlValue.Get(); }
    void SetMaxBeatJudgementControlValue(int value) { _maxBeatJudgementControlValue.Set(value); }

    bool IsSystemNotification() const { return _isSysteamNotification.Get(); }
    void SetSystemNotification(bool value) { _isSysteamNotification.Set(value); }
    // Whether the player wants to see no more of the web notice today, and which day that was.
    bool IsWebViewDontShowToDayState() const { return _webViewDonShowToDayState.Get(); }
    void SetWebViewDontShowToDayState(bool value) { _webViewDonShowToDayState.Set(value); }
    const std::string& WebViewDonShowDay() const { return _webViewDonShowDay.Get(); }
    void SetWebViewDonShowDay(std::string value) { _webViewDonShowDay.Set(std::move(value)); }

private:
    void ApplyBGMVolume() const;
    void ApplySFXVolume() const;

    StoredOptions _storedAtOnce;  // in the store from the first start on
    StoredOptions _storedWhenSet; // only when the player has set them
    ::LanguageType _languageType{};
    StoredOption<float> _bgmVolume{_storedAtOnce, "BgmVolume", 0.3f};
    StoredOption<float> _sfxVolume{_storedAtOnce, "SfxVolume", 0.7f};
    StoredOption<bool> _bgmVolumeMute{_storedAtOnce, "BgmVolumeMute", /*otherwise=*/false};
    StoredOption<bool> _sfxVolumeMute{_storedAtOnce, "SfxVolumeMute", /*otherwise=*/false};
    StoredOption<::QualityLevelType> _qualityLevelType{_storedAtOnce, "QualityLevelType", ::QualityLevelType::High};
    StoredOption<bool> _isInGameDirectionButtonOn{_storedAtOnce, "InGameDirectionButtonOn", /*otherwise=*/true};
    StoredOption<bool> _isInGameNicknameOn{_storedAtOnce, "InGameNicknameOn", /*otherwise=*/true};
    StoredOption<bool> _isInGameStageOn{_storedAtOnce, "InGameStageOn", /*otherwise=*/true};
    StoredOption<bool> _isIngameCameraOn{_storedAtOnce, "InGameCameraOn", /*otherwise=*/true};
    StoredOption<int> _danceBattleJudgementControlValue{_storedAtOnce, "DanceBattleJudgementControlValue", 0};
    StoredOption<int> _oneSideJudgementControlValue{_storedAtOnce, "OneSideJudgementControlValue", 0};
    StoredOption<int> _maxBeatJudgementControlValue{_storedAtOnce, "MaxBeatJudgementControlValue", 0};
    StoredOption<bool> _isSysteamNotification{_storedWhenSet, "SysteamNotification", /*otherwise=*/true};
    StoredOption<bool> _webViewDonShowToDayState{_storedWhenSet, "WebViewShow", /*otherwise=*/false};
    StoredOption<std::string> _webViewDonShowDay{_storedWhenSet, "WebViewDay", ""};
};
