#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/notes/SkillInfo.h"

class Animator;
class CommonText;
class Image;

// How full the gauge of the player's level is, or which finish it is.
class FreeStyleGaugeUI : public CommonBehaviour {
    COMPONENT(FreeStyleGaugeUI, CommonBehaviour)
public:
    void SetEnableUI(bool enable);
    void SetGauge(float gaugeRate); // 0 to 1
    void SetGaugeUIType(NoteLevel noteLevel);

protected:
    void Wake() override;

private:
    Ref<SceneObject> _uiGroup, _gaugeGroup, _finishGroup;
    Ref<Image> _gaugeImage;
    Ref<CommonText> _finishText;
    Ref<Animator> _finishLight; // flashes at each finish
};
