/*
 * Draws one tab and passes its tap to the panel. The tap itself changes nothing here: the panel's
 * SetSubTab calls SetSelectTab on its tabs, and that sets the colour, the mark and the notice of
 * each.
 */
#include "client/fam/scene/FamSceneSubTabUI.h"

#include "client/fam/FamNoticeNetData.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FamSceneSubTabUI, _tabType, _tabBtn, _selectObject, _tabText, _noticeIconObject, _joinFamPanel,
         _selectTextColor, _nonSelectTextColor, OnClickTab)

void FamSceneSubTabUI::SetSelectTab(SubTabType selectTab) {
    const bool isSelected = selectTab == _tabType;
    _tabBtn->SetInteractable(!isSelected || _tabType == SubTabType::FamBoard); // another tap brings what is new there
    _selectObject->SetActive(isSelected);
    _tabText->SetColor(isSelected ? _selectTextColor : _nonSelectTextColor);
    UpdateNoticeIcon();
}

void FamSceneSubTabUI::UpdateNoticeIcon() {
    const FamNoticeNetData& notices = NetDataManager::FamNoticeNetData();
    // Only the board and the member list can have something new. On the other tabs both halves are
    // false and the icon stays hidden.
    const bool isNew = (_tabType == SubTabType::FamBoard && notices.CheckNotice_UpdateFamBoard()) ||
                       (_tabType == SubTabType::MemberList && notices.CheckNotice_JoinWaitUserList(true));
    _noticeIconObject->SetActive(isNew);
}

void FamSceneSubTabUI::OnClickTab() { _joinFamPanel->SetSubTab(_tabType); }
