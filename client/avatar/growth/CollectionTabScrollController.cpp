/*
 * Lists the collections of the chosen tab page by page and opens the buying cart for costumes that
 * the shown page lacks. A change of tab or filter runs SetScrollLoadData, which builds the whole
 * filtered list, counts its pages and loads the first. LoadPage then hands one slice to the table,
 * and the cell heights and the cart work from that slice.
 */
#include "client/avatar/growth/CollectionTabScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/growth/CollectionOffLineData.h"
#include "client/community/CoupleCostumeInventoryInfo.h"
#include "client/mall/buy/PopCostumeBuyCart.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(CollectionTabScrollController, _pageText, _pagesObject, _emptyTextObj, _prevButton, _nextButton,
         _costumeBuyCartObject, OnClickNextPage, OnClickPrevPage, OnClickCostumeBuyCart)

using namespace CollectionListUtility;

// A marked collection stays in its tab when its time is over.
CollectionUtility::MasterList CollectionTabScrollController::RowsOfTab() const {
    // The cast relies on the other tabs having the same numbers as the collection categories.
    // Favorite is kept away from it and builds its rows from the marks on this device.
    if (_tabType != PopCollection::TabType::Favorite)
        return CollectionUtility::GetCollectionMasterCSVList(
            static_cast<SharedDefine_Skill::CollectionCategoryType>(_tabType));
    CollectionUtility::MasterList rows;
    for (int64_t index : OffLineDataManager::CollectionData.FavoriteCollectionList())
        if (auto row = CollectionUtility::GetCollectionMasterCSVData(index)) rows.push_back(row);
    return rows;
}

void CollectionTabScrollController::SetScrollLoadData(PopCollection::TabType tabType) {
    _tabType = tabType;
    _currentTabList = GetCollectionScrollList(RowsOfTab(), _stateFilterType, _skillFilterType);
    // Rounds up and then takes one off, as pages count from 0: 30 collections give 44 / 15 - 1 = 1
    // and 31 give 45 / 15 - 1 = 2. An empty list gives -1, which turns both buttons off while the
    // page controls are hidden.
    _maxPageCount = (static_cast<int>(_currentTabList.size()) + PageMaxCount - 1) / PageMaxCount - 1;
    _emptyTextObj->SetActive(_currentTabList.empty());
    _pagesObject->SetActive(!_currentTabList.empty());
    _costumeBuyCartObject->SetActive(_tabType != PopCollection::TabType::DanecerGrade &&
                                     _tabType != PopCollection::TabType::Favorite);
    LoadPage(0);
}

void CollectionTabScrollController::SetFilterDataLoad(StateFilterType stateFilterType,
                                                      std::vector<SkillFilterType> skillFilterTypes) {
    _stateFilterType = stateFilterType;
    _skillFilterType = std::move(skillFilterTypes);
    // Builds the same tab anew, which also goes back to the first page, as the old page number may
    // not exist in the new list.
    SetScrollLoadData(_tabType);
}

// The page must lie between 0 and _maxPageCount, or the slice would begin beyond the list; page 0
// of an empty list is fine and loads nothing.
void CollectionTabScrollController::LoadPage(int page) {
    _currentPage = page;
    const size_t first = static_cast<size_t>(page) * PageMaxCount;
    // The last page may be short: with 31 collections page 2 runs from 30 to min(45, 31) and has
    // one entry.
    LoadData({_currentTabList.begin() + first,
              _currentTabList.begin() + std::min(first + PageMaxCount, _currentTabList.size())});
    ResetScrollPosition();
    _pageText->SetText(std::to_string(page + 1) + "/" + std::to_string(_maxPageCount + 1));
    _prevButton->SetInteractable(page > 0);
    _nextButton->SetInteractable(page < _maxPageCount);
}

void CollectionTabScrollController::OnClickNextPage() {
    if (_currentPage < _maxPageCount) LoadPage(_currentPage + 1);
}
void CollectionTabScrollController::OnClickPrevPage() {
    if (_currentPage > 0) LoadPage(_currentPage - 1);
}

// Materials that are not costumes, and those without an item row, don't count as missing, so they
// stay out of the cart.
static bool IsMissingCostume(const ObtainTableUtility::ItemRow& item) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    if (!item) return false;
    if (item->ObtainType == ObtainType::Costume) return !player.CostumeInventoryInfo().Contains(item->Index);
    return item->ObtainType == ObtainType::Couple_Costume && !player.CoupleCostumeInventoryInfo().Contains(item->Index);
}

void CollectionTabScrollController::OnClickCostumeBuyCart() {
    const bool isForCouples = _tabType == PopCollection::TabType::Couple;
    // Refused before anything is gathered, since the couple cart is only for a player who is in a
    // couple.
    if (isForCouples && !NetDataManager::PlayerData().Couple.IsCouple())
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("couplestore_fail_msg"));
    // Each costume goes in once, even if several collections on the page need it. The list may
    // stay empty, and the cart opens all the same.
    std::vector<int64_t> missing;
    for (const CollectionScrollInfo& collection : _tableData)
        for (const CollectionUtility::MaterialData& material : collection.materialList)
            if (const auto& item = material.obtainItemTableData;
                IsMissingCostume(item) && !std::ranges::count(missing, item->Index))
                missing.push_back(item->Index);
    constexpr auto Tab = PopCostumeBuyCart::SubTabType::CollectionTab;
    if (isForCouples)
        PopCostumeBuyCart::CreatePopup()->Open(EquipCoupleAvatarInfo(), Tab, missing);
    else
        PopCostumeBuyCart::CreatePopup()->Open(EquipAvatarInfo(), Tab, missing);
}

float CollectionTabScrollController::CellHeightAtIndex(int index) {
    // The index is that of the cell on the page, not in the tab. With addLine 2 the height is 90 +
    // 2 * 78 = 246.
    constexpr int FirstLine = 90, FurtherLine = 78;
    return static_cast<float>(FirstLine + FurtherLine * _tableData[index].addLine);
}
