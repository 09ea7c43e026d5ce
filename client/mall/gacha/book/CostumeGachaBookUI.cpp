/*
 * Runs the book from its category tabs down to the machines. Open resets the machine list, loads
 * the tabs and selects the first, and each selection loads the machines of that category. A click
 * on a tab goes up to the CostumeGachaBookUI among its parents, which remembers the category so
 * that a packet result can load the same one again.
 */
#include "client/mall/gacha/book/CostumeGachaBookUI.h"

#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/book/CostumeGachaBookList.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeGachaBook_CategoryScrollItem, _tabBtn, _tabText, _noticeIconObject, OnClickSelect)
DESCRIBE(CostumeGachaBook_CategoryScrollController)
DESCRIBE(CostumeGachaBookUI, _categoryScrollController, _costumeGachaList)

// ---- Categories

void CostumeGachaBook_CategoryScrollItem::UpdateContent(int categoryId) {
    _curGachaCategoryId = categoryId;
    _tabText->SetText(CostumeGachaUtility::GetLanguage_CostumeGachaCategory(categoryId));
}

void CostumeGachaBook_CategoryScrollItem::SelectContent(int selectedId) {
    // The chosen tab can't be pressed, so a click always means a change of category.
    _tabBtn->SetInteractable(_curGachaCategoryId != selectedId);
    // Read here and not in UpdateContent, so that the dot is asked for again whenever the
    // selection is applied, also after a packet.
    _noticeIconObject->SetActive(
        NetDataManager::CostumeGachaNetData().CheckNotice_CostumeGachaComplete(_curGachaCategoryId));
}

void CostumeGachaBook_CategoryScrollItem::OnClickSelect() {
    GetComponentInParent<CostumeGachaBookUI>()->SelectCategoryTab(_curGachaCategoryId);
}

void CostumeGachaBookUI::LoadScrollData_Category() {
    const std::vector<int> ids = CostumeGachaUtility::GetCostumeGachaCategoryIdList();
    // Without categories there is no first one to select, and front() needs at least one.
    if (ids.empty()) return;
    _categoryScrollController->LoadData(ids);
    _categoryScrollController->ResetScrollPosition();
    SelectCategoryTab(ids.front());
}

void CostumeGachaBookUI::SelectCategoryTab(int gachaCategoryId) {
    _curCategoryId = gachaCategoryId;
    LoadScrollData_CostumeGacha(gachaCategoryId, /*resetScrollPosition=*/true);
}

// ---- Machines

void CostumeGachaBookUI::Open() {
    OpenPanel("back_costumegacha_book");
    // Has to come before the categories, because loading them selects a tab and so fills this list
    // at once.
    _costumeGachaList->Initialize();
    LoadScrollData_Category();
}

void CostumeGachaBookUI::LoadScrollData_CostumeGacha(int gachaCategoryId, bool resetScrollPosition) {
    _categoryScrollController->SelectContent(gachaCategoryId);
    const auto machines = CostumeGachaUtility::GetCostumeGachaCategoryList(gachaCategoryId);
    if (!machines.empty()) _costumeGachaList->ShowMachines(machines, resetScrollPosition);
}

void CostumeGachaBookUI::PacketResultCallback(PacketHeader header, int result) {
    // The player stays in the same category, so the list keeps its scroll position. A failed
    // result changes nothing on the screen.
    if (Succeeded(result)) LoadScrollData_CostumeGacha(_curCategoryId, /*resetScrollPosition=*/false);
}
