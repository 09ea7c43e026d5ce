/*
 * Shows the drawing quality and four switches for what a dance displays, and hands each change
 * straight to the options. The quality shown comes from the engine's current level, while a choice
 * is stored through the options. The handlers do not fill the page again, since a toggle that was
 * pressed already shows its new state.
 */
#include "client/lobby/options/OptionTabGraphicUI.h"

#include "client/app/options/OptionDataManager.h"
#include "engine/render/Quality.h"
#include "engine/ui/Toggle.h"

DESCRIBE(OptionTabGraphicUI, _qualityToggles, _directionButtonToggle, _nicknameToggle, _stageToggle, _cameraToggle,
         OnSelectQuality, OnToggleDirectionButton, OnToggleNickname, OnToggleStage, OnToggleCamera)

void OptionTabGraphicUI::SetOptionTabUI() {
    const OptionDataManager& options = OptionDataManager::Instance();
    // The level is the place in the list, so level 2 switches on the third toggle. A level without
    // a toggle makes at() throw.
    _qualityToggles.at(static_cast<size_t>(Quality::level))->SetOn(true); // the option can be any number
    // These four are set silently, so showing the page does not write the options back.
    _directionButtonToggle->SetOnWithoutNotify(options.IsIngameDirectionButtonOn());
    _nicknameToggle->SetOnWithoutNotify(options.IsIngameNicknameOn());
    _stageToggle->SetOnWithoutNotify(options.IsIngameStageOn());
    _cameraToggle->SetOnWithoutNotify(options.IsIngameCameraOn());
}

void OptionTabGraphicUI::OnSelectQuality(QualityLevelType quality) {
    OptionDataManager::Instance().SetQualityLevelType(quality);
}

void OptionTabGraphicUI::OnToggleDirectionButton(bool isOn) {
    OptionDataManager::Instance().SetIngameDirectionButtonOn(isOn);
}

void OptionTabGraphicUI::OnToggleNickname(bool isOn) { OptionDataManager::Instance().SetIngameNicknameOn(isOn); }
void OptionTabGraphicUI::OnToggleStage(bool isOn) { OptionDataManager::Instance().SetIngameStageOn(isOn); }
void OptionTabGraphicUI::OnToggleCamera(bool isOn) { OptionDataManager::Instance().SetIngameCameraOn(isOn); }
