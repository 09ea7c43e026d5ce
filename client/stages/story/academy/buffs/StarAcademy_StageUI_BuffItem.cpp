/*
 * Fills one buff item from the rows of its buff and keeps the buff's id, by which the owner looks
 * up the rest when the item is touched.
 */
#include "client/stages/story/academy/buffs/StarAcademy_StageUI_BuffItem.h"

DESCRIBE(StarAcademy_StageUI_BuffItem, _itemBgImage, _itemIconImage, _buffNameText, _itemSelectionObject, OnClickSelect)

using namespace StarAcademyUtility;

void StarAcademy_StageUI_BuffItem::SetData(const BuffRows& buff, OnSelect onSelect) {
    // The buff must have at least one row; the first speaks for all its effects.
    _buffIndex = buff.front()->BuffIndex;
    _onSelect = std::move(onSelect);
    _itemBgImage->SetSprite(_buffNameText ? GetBuffBigBgSprite(_buffIndex) : GetBuffBgSprite(_buffIndex));
    _itemIconImage->SetSprite(GetBuffIconSprite(_buffIndex));
    if (_buffNameText) _buffNameText->SetText(buff.front()->BuffName());
}

void StarAcademy_StageUI_BuffItem::SetSelectUI(bool isSelection) { _itemSelectionObject->SetActive(isSelection); }
