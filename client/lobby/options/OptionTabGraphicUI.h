#pragma once

#include "client/app/options/QualityLevelType.h"
#include "client/lobby/options/OptionTabUIBase.h"

class Toggle;

// How much is drawn, and what a dance shows.
class OptionTabGraphicUI : public OptionTabUIBase {
    COMPONENT(OptionTabGraphicUI, OptionTabUIBase)
public:
    void SetOptionTabUI() override;

private:
    void OnSelectQuality(QualityLevelType quality);
    void OnToggleDirectionButton(bool isOn);
    void OnToggleNickname(bool isOn);
    void OnToggleStage(bool isOn);
    void OnToggleCamera(bool isOn);

    std::vector<Ref<Toggle>> _qualityToggles; // in the order of their values
    Ref<Toggle> _directionButtonToggle, _nicknameToggle, _stageToggle, _cameraToggle;
};
