/*
 * Runs one tab button: its selected look, its notice icon, and the touch that asks the enclosing
 * SeasonPassMain to open the tab.
 */
#include "client/events/seasonpass/SeasonPassTabUI.h"

#include "client/events/seasonpass/SeasonPassMain.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SeasonPassTabUI, _tabType, _tabBtn, _selectObject, _noticeIconObject, _tabText, _selectTextColor,
         _nonSelectTextColor, OnClickSelectTab)

void SeasonPassTabUI::SetSelectTab(SeasonPassTab selected) {
    const bool isSelected = selected == _tabType;
    // The open tab's button is switched off, so a touch can't open it again.
    _tabBtn->SetInteractable(!isSelected);
    _selectObject->SetActive(isSelected);
    _tabText->SetColor(isSelected ? _selectTextColor : _nonSelectTextColor);
}

void SeasonPassTabUI::UpdateNotice() { _noticeIconObject->SetActive(SeasonPassUtility::IsNotice(_tabType)); }
// The result isn't tested, so the button has to sit below a SeasonPassMain.
void SeasonPassTabUI::OnClickSelectTab() { GetComponentInParent<SeasonPassMain>()->OpenTab(_tabType); }
