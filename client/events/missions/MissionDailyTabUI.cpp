/*
 * Shows one day of a daily event as a tab and passes a click on to the MissionDetailUI_Daily above
 * it.
 */
#include "client/events/missions/MissionDailyTabUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/events/missions/MissionDetailUI_Daily.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionDailyTabUI, _tabNameText, _redDotImage, _selectObj, _lockObject, _bgButton, OnClcickTab)

void MissionDailyTabUI::SetTabUI(int dayIndex, bool isOpen, bool isRedDot) {
    // SetSelectTab and OnClcickTab use this day, so SetTabUI has to come before them.
    _dayIndex = dayIndex;
    _tabNameText->SetText(LanguageUtility::GetDescriptionFormat("DailyMissionEvent_btn_Day", dayIndex));
    _bgButton->SetInteractable(isOpen);
    _lockObject->SetActive(!isOpen);
    _redDotImage->SetActive(isRedDot);
}

void MissionDailyTabUI::OnClcickTab() { GetComponentInParent<MissionDetailUI_Daily>()->SelectTab(_dayIndex); }
