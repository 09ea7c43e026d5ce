/*
 * Finds decorations in the tables, lists those that fit a costume and loads their models. The list
 * and the model both start from table rows, so an index is turned into a row first.
 */
#include "client/avatar/CostumeDecoUtility.h"

#include "client/items/ObtainTableUtility.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/scene/ObjectTemplate.h"

using Deco = TableRow<ItemCostumeDecoCSVData>;

static const std::string DECO_OBJECT_FOLDER_PATH = "Avatar/Parts_Deco";

Deco CostumeDecoUtility::GetItemCostumeDecoTableData(int64_t index) {
    return ObtainTableUtility::GetObtainItemTableData<ItemCostumeDecoCSVData>(ObtainType::Item_Costume_Deco, index);
}

std::vector<Deco> CostumeDecoUtility::GetItemCostumeDecoList(const TableRow<CostumeCSVData>& costumeTableData) {
    std::vector<Deco> fitting;
    // No row and no place for a decoration both give an empty list.
    if (!costumeTableData || !costumeTableData->HasDecoSlot) return fitting;
    // Keeps the order of the costume's own list and drops indices without a row or with a
    // decoration of another type.
    for (int64_t index : costumeTableData->DecoIndexList)
        if (Deco deco = GetItemCostumeDecoTableData(index);
            deco && deco->CostumeDecoType == costumeTableData->DecoType())
            fitting.push_back(deco);
    return fitting;
}

Shared<ObjectTemplate> CostumeDecoUtility::GetDecoObject(const ItemCostumeDecoCSVData& decoTableData) {
    return KvUtility::Load<ObjectTemplate>(DECO_OBJECT_FOLDER_PATH + "/" + decoTableData.FileFolder,
                                           decoTableData.FileName, decoTableData.IsDefaultResource, "");
}
