/*
 * Opens the popup that shows more of an item, once the type of its row has proved that the popup
 * is meant for it.
 */
#include "client/items/ObtainItemUtility.h"

#include "client/avatar/wardrobe/decorations/PopCostumeDecoPreview.h"
#include "client/data/tables/CostumeTables.h"
#include "client/items/boxes/PopEventBoxInfo.h"

// The cast fails for a row of another kind and for none alike, so tableData can be read after it.
void ObtainItemUtility::OpenItemDetail(const ObtainTableUtility::ItemRow& tableData) {
    if (!tableData.As<ItemEventBoxCSVData>()) return;
    // Event boxes and fam event boxes share this row type, so the kind goes along with the index.
    if (Ref<PopEventBoxInfo> popup = PopEventBoxInfo::CreatePopup())
        popup->Open(tableData->Index, tableData->ObtainType);
}

void ObtainItemUtility::OpenItemDecoSlot(const ObtainTableUtility::ItemRow& tableData) {
    if (!tableData.As<CostumeCSVData>()) return;
    if (Ref<PopCostumeDecoPreview> popup = PopCostumeDecoPreview::CreatePopup()) popup->Open(tableData->Index);
}
