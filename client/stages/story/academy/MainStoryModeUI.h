#pragma once

#include "client/lobby/MainPanelBase.h"

class TextLabel;

// From the lobby to both campaigns.
class MainStoryModeUI : public MainPanelBase {
    COMPONENT(MainStoryModeUI, MainPanelBase)
public:
    void Open();

private:
    void StartResetTime();
    void OnClickStarAcademy();
    void OnClickLoadOfStar();
    void OnClickStarAcademyGuide();
    void OnClickLoadOfStarGuide();

    Ref<SceneObject> _remainTimeObject; // until the academy's progress begins anew
    Ref<TextLabel> _remainTimeText;
    Ref<SceneObject> _lordOfStarRedDot;
};
