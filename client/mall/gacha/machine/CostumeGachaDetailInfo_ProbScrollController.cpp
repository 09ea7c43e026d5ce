/*
 * Fills a scroll list with the collections of a machine for one gender, each cell showing its
 * costumes. The controller keeps the rows grouped by collection id and gives the base list only
 * the ids; cells and heights look the rows up through CostumesOf. A click goes past the controller
 * to the popup, which dresses the avatar and then sends the selection back to the cells.
 */
#include "client/mall/gacha/machine/CostumeGachaDetailInfo_ProbScrollController.h"

#include "client/items/InventoryUtility.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/mall/gacha/machine/PopCostumeGachaDetailInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeGachaDetailInfo_ProbScrollItem, _selectObjectGroup, _collectionNameText, _collectionSelectBtn,
         _rewardList, _selectCollectionNameTextColor, _nonSelectCollectionNameTextColor, OnClickSelect)
DESCRIBE(CostumeGachaDetailInfo_ProbScrollController, _baseHeight, _costumeHeight, _spacing, _columnCount)

void CostumeGachaDetailInfo_ProbScrollController::LoadCollections(int64_t masterIndex, GenderType gender) {
    _masterIndex = masterIndex;
    // Must be filled before LoadData: the ids are looked up here with at(), which throws for an id
    // that isn't in the map.
    _collections =
        CostumeGachaUtility::GroupByCollection(CostumeGachaUtility::GetCostumeGachaProbRewardList(masterIndex, gender));
    std::vector<int> ids;
    // The map is sorted by key, so the collections appear by ascending id, and the popup selects
    // the lowest one first.
    for (const auto& [id, costumes] : _collections) ids.push_back(id);
    DestroyCell(); // a cell of the other gender may have the same number
    LoadData(std::move(ids));
    ResetScrollPosition();
}

float CostumeGachaDetailInfo_ProbScrollController::CellHeightAtIndex(int index) {
    const int costumes = static_cast<int>(CostumesOf(_tableData[index]).size());
    // Rounds up, so a line that is only partly filled still counts: 7 costumes in 5 columns give
    // (7 + 4) / 5 = 2 lines. The column count must not be 0.
    const int lines = (costumes + _columnCount - 1) / _columnCount;
    // There is one gap fewer than there are lines, hence the last subtraction. With the default
    // sizes, 2 lines give 127 + 2 * 96 - 8 = 311.
    return _baseHeight + static_cast<float>(lines) * (_costumeHeight + _spacing) - _spacing;
}

// ---- A collection

void CostumeGachaDetailInfo_ProbScrollItem::UpdateContent(int collectionGroupId) {
    _collectionGroupId = collectionGroupId;
    const auto& list = *GetComponentInParent<CostumeGachaDetailInfo_ProbScrollController>();
    _collectionNameText->SetText(
        CostumeGachaUtility::GetLanguage_CostumeGachaCollection(list.MasterIndex(), collectionGroupId));

    const auto& costumes = list.CostumesOf(collectionGroupId);
    std::vector<ObtainItemInfo> items;
    for (const auto& row : costumes) items.emplace_back(row->ObtainType, row->ObtainId, row->Qty);
    _rewardList->SetItemList(items, /*useOptionIconBtn=*/false);
    // Slot i belongs to costume i, because the items were added in the order of the rows. Both
    // must keep that order, or the locks land on the wrong costumes.
    for (size_t i = 0; i < costumes.size(); ++i)
        _rewardList->Slots()[i]->SetActiveSlotLock(
            !InventoryUtility::MyInventory().HasForGood(ObtainType::Costume, costumes[i]->ObtainId));
}

void CostumeGachaDetailInfo_ProbScrollItem::SelectContent(int selectedId) {
    const bool isSelected = _collectionGroupId == selectedId;
    _selectObjectGroup->SetActive(isSelected);
    _collectionSelectBtn->SetInteractable(!isSelected);
    _collectionNameText->SetColor(isSelected ? _selectCollectionNameTextColor : _nonSelectCollectionNameTextColor);
}

void CostumeGachaDetailInfo_ProbScrollItem::OnClickSelect() {
    // Asks the popup and not the controller, so that the avatar changes along with the marked
    // cell.
    GetComponentInParent<PopCostumeGachaDetailInfo>()->SelectCollection(_collectionGroupId);
}
