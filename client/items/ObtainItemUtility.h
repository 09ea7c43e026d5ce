#pragma once

#include "client/items/ObtainTableUtility.h"

// What more there is to see of an item.
namespace ObtainItemUtility {

void OpenItemDetail(const ObtainTableUtility::ItemRow& tableData);   // what a box may hold; nothing for other kinds
void OpenItemDecoSlot(const ObtainTableUtility::ItemRow& tableData); // a costume with its decorations

} // namespace ObtainItemUtility
