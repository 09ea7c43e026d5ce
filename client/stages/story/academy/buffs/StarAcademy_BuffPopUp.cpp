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
    const auto buffs =
        StarAcademyUtility::GetBuffList(NetDataManager::StarAcademyNetData().StageInfo.AlreadyBuffIndexList());
    auto items = _scrollItemList.Take(_instantiateBuffItem, buffs.size());
    for (size_t i = 0; i < buffs.size(); ++i)
        items[i]->SetData(buffs[i], {this, &StarAcademy_BuffPopUp::OnSelectBuffItem});
    OnSelectBuffItem(buffs.empty() ? -1 : buffs.front().front()->BuffIndex);
}

void StarAcademy_BuffPopUp::OnSelectBuffItem(int buffIndex) {
    for (const auto& item : _scrollItemList.Taken()) item->SetSelectUI(item->BuffIndex() == buffIndex);
    StarAcademyUtility::BuffRows buff = StarAcademyUtility::GetBuff(buffIndex);
    _selectedBuffUIGroup->SetActive(!buff.empty());
    _nonSelectedBuffUIGroup->SetActive(buff.empty());
    if (buff.empty()) return;
    _buffNameText->SetText(buff.front()->BuffName());
    _buffDescText->SetText(StarAcademyUtility::GetBuffDescription(buff));
}
