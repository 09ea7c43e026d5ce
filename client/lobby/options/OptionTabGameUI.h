#pragma once

#include "client/lobby/options/GameTimingTestPopUp.h"
#include "client/lobby/options/OptionTabUIBase.h"

class Slider;
class TextLabel;
class Toggle;

// Condition items that are used by themselves, and how late this phone plays in each mode.
class OptionTabGameUI : public OptionTabUIBase {
    COMPONENT(OptionTabGameUI, OptionTabUIBase)
public:
    void SetOptionTabUI() override;
    bool IsChangeRequestOption() const; // whether condition items may be due now

    struct TimingInfo {
        RECORD(TimingInfo)
        Ref<Slider> Slider;
        Ref<TextLabel> ValueText;
    };

private:
    using GameType = GameTimingTestPopUp::GameType;

    void OnToggleApItem(bool isOn);
    void OnChangeApValue(float value);
    void OnChangeDanceBattle(float value);
    void OnChangeOneSide(float value);
    void OnChangeMaxBeat(float value);
    void OnClickTest(GameType type);

    Ref<Toggle> _apItemToggle;
    Ref<Slider> _apValueSlider;
    Ref<TextLabel> _apValueText;
    std::vector<TimingInfo> _timings; // by GameType
    Ref<SceneObject> _maxBeatGroup;   // only where that mode is offered

    struct ApItems {
        bool isUsed;
        int below;
        friend bool operator==(const ApItems&, const ApItems&) = default;
    };
    static ApItems Now();
    std::optional<ApItems> _before; // none before the page was seen
};
