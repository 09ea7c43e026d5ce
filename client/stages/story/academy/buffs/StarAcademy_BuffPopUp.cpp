/*
 * Lists the buffs already won and describes the selected one. OpenPopup fills one item per buff
 * and selects the first; a touch on an item comes back to OnSelectBuffItem, which moves the mark
 * and rewrites the texts.
 */
#include "client/stages/story/academy/buffs/StarAcademy_BuffPopUp.h"

#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/academy/buffs/StarAcademy_StageUI_BuffItem.h"

DESCRIBE(StarAcademy_BuffPopUp, _instantiateBuffItem, _selectedBuffUIGroup, _nonSelectedBuffUIGroup, _buffNameText,
         _buffDescText)

Ref<StarAcademy_BuffPopUp> StarAcademy_BuffPopUp::CreatePopup() {
    return CreateFrom<StarAcademy_BuffPopUp>("Popup/StarAcademy/StarAcademyBuffPopUp");
}

void StarAcademy_BuffPopUp::OpenPopup() {
    OpenPop();
    // Ids that the table doesn't have are dropped here, so the list may be shorter than what the
    // player owns, or empty.
    const auto buffs =
        StarAcademyUtility::GetBuffList(NetDataManager::StarAcademyNetData().StageInfo.AlreadyBuffIndexList());
    auto items = _scrollItemList.Take(_instantiateBuffItem, buffs.size());
    for (size_t i = 0; i < buffs.size(); ++i)
        items[i]->SetData(buffs[i], {this, &StarAcademy_BuffPopUp::OnSelectBuffItem});
    _selectedBuffUIGroup->SetActive(!buffs.empty());
    _nonSelectedBuffUIGroup->SetActive(buffs.empty());
    if (!buffs.empty()) OnSelectBuffItem(*items.front());
}

void StarAcademy_BuffPopUp::OnSelectBuffItem(const StarAcademy_StageUI_BuffItem& selected) {
    // Compares addresses, not buff ids, so one item is marked even if two show the same buff.
    for (const auto& item : _scrollItemList.Taken()) item->SetSelectUI(&*item == &selected);
    const StarAcademyUtility::BuffRows buff = StarAcademyUtility::GetBuff(selected.BuffIndex());
    _buffNameText->SetText(buff.front()->BuffName());
    _buffDescText->SetText(StarAcademyUtility::GetBuffDescription(buff));
}
