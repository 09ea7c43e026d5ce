#include "client/stages/story/academy/buffs/StarAcademy_StageUI_BuffItem.h"

#include "client/stages/story/academy/StarAcademyUtility.h"

DESCRIBE(StarAcademy_StageUI_BuffItem, _itemBgImage, _itemIconImage, _buffNameText, _itemSelectionObject, OnClickSelect)

using namespace StarAcademyUtility;

void StarAcademy_StageUI_BuffItem::SetData(int buffIndex, Action<void(int)> onSelect) {
    _buffIndex = buffIndex;
    _onSelect = std::move(onSelect);
    _itemBgImage->SetSprite(_buffNameText ? GetBuffBigBgSprite(buffIndex) : GetBuffBgSprite(buffIndex));
    _itemIconImage->SetSprite(GetBuffIconSprite(buffIndex));
    if (BuffRows buff = GetBuff(buffIndex); _buffNameText && !buff.empty())
        _buffNameText->SetText(buff.front()->BuffName());
}

void StarAcademy_StageUI_BuffItem::SetSelectUI(bool isSelection) { _itemSelectionObject->SetActive(isSelection); }
