/*
 * Shows and stores when condition items are used by themselves, and the timing value of each mode.
 * Each change is written at once and the page is then filled again from what was stored. The item
 * settings from the first showing are kept, so that OptionPopUp can ask at its end whether they
 * differ and have the items checked.
 */
#include "client/lobby/options/OptionTabGameUI.h"

#include "client/app/options/OptionDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/Toggle.h"

DESCRIBE(OptionTabGameUI::TimingInfo, Slider, ValueText)
DESCRIBE(OptionTabGameUI, _apItemToggle, _apValueSlider, _apValueText, _timings, _maxBeatGroup, OnToggleApItem,
         OnChangeApValue, OnChangeDanceBattle, OnChangeOneSide, OnChangeMaxBeat, OnClickTest)

OptionTabGameUI::ApItems OptionTabGameUI::Now() {
    const LocalUserData& data = OffLineDataManager::LocalUserData;
    return {data.UseApItem, data.AutoApValue};
}

// Compares the start with the end only: going from 500 to 800 and back to 500 is no change. It is
// also false if the page was never shown.
bool OptionTabGameUI::IsChangeRequestOption() const { return _before && *_before != Now(); }

void OptionTabGameUI::SetOptionTabUI() {
    const ApItems now = Now();
    // Set once. This method runs after each change too, so setting it again would make every
    // change look like none.
    if (!_before) _before = now;
    _apItemToggle->SetOnWithoutNotify(now.isUsed);
    _apValueSlider->SetValueWithoutNotify(static_cast<float>(now.below));
    _apValueText->SetText(Format("{0:n0}", now.below));

    const OptionDataManager& options = OptionDataManager::Instance();
    // The order must match GameType, as must the entries of _timings, of which there may be no
    // more than the three values here.
    const int timings[] = {options.DanceBattleJudgementControlValue(), options.OneSideJudgementControlValue(),
                           options.MaxBeatJudgementControlValue()};
    for (size_t mode = 0; mode < _timings.size(); ++mode) {
        _timings[mode].Slider->SetValueWithoutNotify(static_cast<float>(timings[mode]));
        _timings[mode].ValueText->SetText(std::to_string(timings[mode]));
    }
    // The MaxBeat controls are hidden where no category info exists for that mode.
    _maxBeatGroup->SetActive(GameModeResourceUtility::GetGameCategoryInfo(GameCategory::MaxBeat) != nullptr);
}

// ---- Condition items

void OptionTabGameUI::OnToggleApItem(bool isOn) {
    OffLineDataManager::LocalUserData.UseApItem = isOn;
    OffLineDataManager::LocalUserData.Save();
    SetOptionTabUI();
}

void OptionTabGameUI::OnChangeApValue(float value) {
    // The slider gives a float, and the cast drops any fraction. Save comes right after, so the
    // value outlasts the popup.
    OffLineDataManager::LocalUserData.AutoApValue = static_cast<int>(value);
    OffLineDataManager::LocalUserData.Save();
    SetOptionTabUI();
}

// ---- Timing

void OptionTabGameUI::OnChangeDanceBattle(float value) {
    OptionDataManager::Instance().SetDanceBattleJudgementControlValue(static_cast<int>(value));
    SetOptionTabUI();
}

void OptionTabGameUI::OnChangeOneSide(float value) {
    OptionDataManager::Instance().SetOneSideJudgementControlValue(static_cast<int>(value));
    SetOptionTabUI();
}

void OptionTabGameUI::OnChangeMaxBeat(float value) {
    OptionDataManager::Instance().SetMaxBeatJudgementControlValue(static_cast<int>(value));
    SetOptionTabUI();
}

void OptionTabGameUI::OnClickTest(GameType type) {
    // The popup gets the page's own filling method as its callback, so a value kept there shows on
    // these sliders at once.
    if (auto popup = GameTimingTestPopUp::CreatePopup()) popup->Open(type, {this, &OptionTabGameUI::SetOptionTabUI});
}
