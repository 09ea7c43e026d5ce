/*
 * Loads the pages and keeps a row of dots in step with them. The data must be loaded before the
 * dots are made, since their number is taken from it.
 */
#include "client/mall/gacha/CostumeGachaSeason_ScrollController.h"

#include "engine/ui/Button.h"

DESCRIBE(CostumeGachaSeason_ScrollController, _baseIndexItem)

void CostumeGachaSeason_ScrollController::LoadPages(const std::vector<CostumeGachaUtility::MasterRow>& machines) {
    LoadData(machines);
    ResetScrollPosition();
    const Action<void(int)> update(this, &CostumeGachaSeason_ScrollController::UpdateIndexList);
    Snap().SetEventCallback({}, update, update);
    MakeIndexList();
    UpdateIndexList(0);
}

void CostumeGachaSeason_ScrollController::MakeIndexList() {
    // The list is emptied before its dots are destroyed, so it never holds a dead one.
    for (const Ref<Button>& dot : std::exchange(_indexItemList, {})) DestroyNow(dot->GetObject());
    _baseIndexItem->GetObject().SetActive(false);
    for (size_t i = 0; i < TableData().size(); ++i) {
        _indexItemList.push_back(Instantiate(_baseIndexItem, _baseIndexItem->GetObject().Parent()));
        _indexItemList.back()->GetObject().SetActive(true);
    }
}

void CostumeGachaSeason_ScrollController::UpdateIndexList(int selectTableIndex) {
    // The dot of the current page is the one that cannot be pressed.
    for (int i = 0; i < std::ssize(_indexItemList); ++i) _indexItemList[i]->SetInteractable(i != selectTableIndex);
}
