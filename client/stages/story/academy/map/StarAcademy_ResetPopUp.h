#pragma once

#include "client/ui/PopUpBase.h"
#include "engine/task/Task.h"

class Button;
class Image;
class TextLabel;

// The stage that is under way begins anew, for a price that rises each time. It can be done so often.
class StarAcademy_ResetPopUp : public PopUpBase {
    COMPONENT(StarAcademy_ResetPopUp, PopUpBase)
public:
    static Ref<StarAcademy_ResetPopUp> CreatePopup();
    void Show(Action<void()> resetAction); // when it has been reset

private:
    void ShowPrice();
    void OnClickReset();
    Task<> ResetStarAcademy();

    Ref<TextLabel> _msgText;
    Ref<Button> _resetButton;
    Ref<Image> _resetMonetaryTypeImage;
    Ref<TextLabel> _resetValueText, _resetCountText;
    Ref<SceneObject> _resetValueUIGroup;

    Action<void()> _resetAction;
    TaskHandle _resetting;
};
