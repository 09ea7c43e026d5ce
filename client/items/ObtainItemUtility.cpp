#include "client/items/ObtainItemUtility.h"

void ObtainItemUtility::OpenItemDetail(const ObtainTableUtility::ItemRow& tableData) {}
void ObtainItemUtility::OpenItemDecoSlot(const ObtainTableUtility::ItemRow& tableData) {}
