/*
 * Offers one day of a daily event as a tab that can be locked, marked with a red dot or selected.
 */
#pragma once

#include "client/base/CommonBehaviour.h"

class Button;
class TextLabel;

// A day of an event with missions for each.
class MissionDailyTabUI : public CommonBehaviour {
    COMPONENT(MissionDailyTabUI, CommonBehaviour)
public:
    void SetTabUI(int dayIndex, bool isOpen, bool isRedDot);
    // Compares with the day from the last SetTabUI.
    void SetSelectTab(int selectDayIndex) { _selectObj->SetActive(selectDayIndex == _dayIndex); }

private:
    void OnClcickTab();

    Ref<TextLabel> _tabNameText;
    Ref<SceneObject> _redDotImage, _selectObj, _lockObject;
    Ref<Button> _bgButton;
    int _dayIndex = 0;
};
