/*
 * Fills one tab of the event popup from the event's tab row and marks whether that tab is
 * selected. SetTabUI stores the event index that SetSelectTab later compares and that a click
 * passes to the parent popup's SelectTab.
 */
#include "client/events/EventTabUI.h"

#include "client/events/EventPopUp.h"
#include "client/events/EventUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(EventTabUI, _iconImage, _tabNameText, _newImage, _redDotImage, _selectObject, _bgButton, OnClcickTab)

void EventTabUI::SetTabUI(int eventIndex, bool isNew, bool isRedDot) {
    _eventIndex = eventIndex;
    auto tab = EventUtility::GetEventTabInfo(eventIndex);
    if (!tab) return;
    _iconImage->SetSprite(EventPopUp::LoadSprite("Icon", tab->IconFileName));
    _tabNameText->SetText(tab->TabDescription());
    _tabNameText->SetColor(tab->TabTextColor);
    _newImage->SetActive(isNew);
    SetRedDot(isRedDot);
    // Selects event 0, so a tab with any other index starts unselected and clickable until the
    // caller selects it.
    SetSelectTab(0);
}

void EventTabUI::SetSelectTab(int selectEventIndex) {
    const bool isSelected = _eventIndex == selectEventIndex;
    _selectObject->SetActive(isSelected);
    _bgButton->SetInteractable(!isSelected);
}

void EventTabUI::OnClcickTab() { GetComponentInParent<EventPopUp>()->SelectTab(_eventIndex); }
