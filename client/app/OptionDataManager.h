#pragma once

#include "client/app/LanguageType.h"
#include "client/app/QualityLevelType.h"

// What the player has set on this device. A change acts at once and is stored at once.
class OptionDataManager {
public:
    static OptionDataManager& Instance();
    void LoadOptionData();

    ::LanguageType LanguageType() const { return _languageType; }
    void SetLanguageType(::LanguageType value);
    float BGMVolume() const { return _bgmVolume; } // 0 to 1
    void SetBGMVolume(float value);
    float SFXVolume() const { return _sfxVolume; }
    void SetSFXVolume(float value);
    bool BGMVolumeMute() const { return _bgmVolumeMute; }
    void SetBGMVolumeMute(bool value);
    bool SFXVolumeMute() const { return _sfxVolumeMute; }
    void SetSFXVolumeMute(bool value);
    ::QualityLevelType QualityLevelType() const { return _qualityLevelType; }
    void SetQualityLevelType(::QualityLevelType value);

    // What a dance shows, and whether its pause screen has switches for that.
    bool IsIngameDirectionButtonOn() const { return _isInGameDirectionButtonOn; }
    void SetIngameDirectionButtonOn(bool value);
    bool IsIngameNicknameOn() const { return _isInGameNicknameOn; }
    void SetIngameNicknameOn(bool value);
    bool IsIngameStageOn() const { return _isInGameStageOn; }
    void SetIngameStageOn(bool value);
    bool IsIngameCameraOn() const { return _isIngameCameraOn; }
    void SetIngameCameraOn(bool value);

    // Hundredths of a second by which this device plays late.
    int DanceBattleJudgementControlValue() const { return _danceBattleJudgementControlValue; }
    void SetDanceBattleJudgementControlValue(int value);
    int OneSideJudgementControlValue() const { return _oneSideJudgementControlValue; }
    void SetOneSideJudgementControlValue(int value);
    int MaxBeatJudgementControlValue() const { return _maxBeatJudgementControlValue; }
    void SetMaxBeatJudgementControlValue(int value);

    bool IsSystemNotification() const { return _isSysteamNotification; }
    void SetSystemNotification(bool value);
    bool IsGuest() const { return _isGuest; }
    void SetGuest(bool value);
    // Whether the player wants to see no more of the web notice today, and which day that was.
    bool IsWebViewDontShowToDayState() const { return _webViewDonShowToDayState; }
    void SetWebViewDontShowToDayState(bool value);
    const std::string& WebViewDonShowDay() const { return _webViewDonShowDay; }
    void SetWebViewDonShowDay(std::string value);

private:
    void ApplyBGMVolume() const;
    void ApplySFXVolume() const;

    ::LanguageType _languageType{};
    float _bgmVolume = 0.3f, _sfxVolume = 0.7f;
    bool _bgmVolumeMute = false, _sfxVolumeMute = false;
    ::QualityLevelType _qualityLevelType = ::QualityLevelType::High;
    bool _isInGameDirectionButtonOn = true, _isInGameNicknameOn = true, _isInGameStageOn = true,
         _isIngameCameraOn = true;
    bool _isGuest = false;
    bool _webViewDonShowToDayState = false;
    std::string _webViewDonShowDay;
    int _danceBattleJudgementControlValue = 0, _oneSideJudgementControlValue = 0, _maxBeatJudgementControlValue = 0;
    bool _isSysteamNotification = true;
};
