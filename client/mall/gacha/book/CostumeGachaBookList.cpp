/*
 * Builds the collection book's list of machines, and searches and sorts it. ShowMachines turns
 * table rows into items with their title, percentage and state, and UpdateCostumeGachaScrollUI
 * filters and orders a copy of them for the scroll view. A new search or sort therefore works on
 * the same items, without reckoning the progress again. A cell shows one item, and a click on it
 * opens the window of that machine.
 */
#include "client/mall/gacha/book/CostumeGachaBookList.h"

#include "client/app/language/LanguageUtility.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/book/PopCostumeGachaReOpen.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/widgets/ImageUtility.h"
#include "client/ui/widgets/SearchField.h"
#include "engine/core/Text.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeGachaBookCell, _costumeGachaBgImage, _costumeGachaTitleText, _curGaugeText, _curGaugeImage,
         _percentGaugeGroup, _noticeObject, _completeObject, _lockObject, OnClickSelect)
DESCRIBE(CostumeGachaBookRow)
DESCRIBE(CostumeGachaBookGrid)
DESCRIBE(CostumeGachaBookList, _costumeGachaScrollController, _emptyObject, _search, _sortDropdown,
         OnDropdownChangedSort, OnSearch)

using Items = std::vector<CostumeGachaBookItem>;

// The item is a snapshot: progress or a claimed reward shows only after ShowMachines has built the
// items anew.
CostumeGachaBookItem CostumeGachaBookItem::Of(const CostumeGachaUtility::MasterRow& machine) {
    const CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
    return {.masterTableData = machine,
            .Title = machine->Title(),
            .Percent = CostumeGachaUtility::GetCostumeGachaPercent(machine->MasterIndex),
            .CanComplete = store.CanCostumeGachaComplete(machine),
            .IsComplete = store.IsCostumeGachaComplete(machine->MasterIndex)};
}

// ---- A machine

void CostumeGachaBookCell::UpdateContent(const CostumeGachaBookItem& item) {
    const CostumeGachaMasterCSVData& machine = *item.masterTableData;
    // Kept for OnClickSelect, which needs nothing else of the item.
    _masterIndex = machine.MasterIndex;
    ImageUtility::ShowSprite(_costumeGachaBgImage, CostumeGachaUtility::GetSprite_CostumeGachaBookThumb(
                                                       machine, NetDataManager::PlayerData().Gender));
    _costumeGachaTitleText->SetText(item.Title);
    _percentGaugeGroup->SetActive(!item.IsComplete);
    _completeObject->SetActive(item.IsComplete);
    // The gauge takes a fraction and the text the percentage itself: 45 fills it to 0.45.
    _curGaugeImage->SetValue(static_cast<float>(item.Percent) * 0.01f);
    _curGaugeText->SetText(LanguageUtility::GetDescriptionFormat("collectionbook_costumegacha_gage", item.Percent));
    _noticeObject->SetActive(item.CanComplete);
    // It is drawn from among the open machines, and not opened here.
    _lockObject->SetActive(!item.IsComplete && !item.CanComplete &&
                           NetDataManager::CostumeGachaNetData().IsOpenCostumeGacha(item.masterTableData));
}

void CostumeGachaBookCell::OnClickSelect() {
    if (auto popup = PopCostumeGachaReOpen::CreatePopup()) popup->Open(_masterIndex);
}

// ---- All of them

void CostumeGachaBookList::Initialize() {
    std::vector<std::string> names;
    // The order here is that of the dropdown's entries, and OnDropdownChangedSort relies on it.
    for (SortType sort : {SortType::Index, SortType::Percent, SortType::Name})
        names.push_back(LanguageUtility::GetDescription(Format("collectionbook_sort{0}", static_cast<int>(sort))));
    _curSortType = SortType::Index;
    _sortDropdown->SetTexts(names);
    // Set without notice, as the change handler would refresh the view from the list of the
    // previous visit.
    _sortDropdown->SetValueWithoutNotify(0);
    _search->Clear();
}

void CostumeGachaBookList::ShowMachines(const std::vector<CostumeGachaUtility::MasterRow>& machines,
                                        bool resetScrollPosition) {
    _curCostumeGachaList.clear();
    for (const auto& machine : machines) _curCostumeGachaList.push_back(CostumeGachaBookItem::Of(machine));
    UpdateCostumeGachaScrollUI(resetScrollPosition);
}

void CostumeGachaBookList::UpdateCostumeGachaScrollUI(bool resetScrollPosition) {
    // Search and Sort work on copies, so the full list remains and a shorter search text brings
    // machines back.
    const Items items = Sort(_curSortType, Search(_curCostumeGachaList, _search->Words()));
    _emptyObject->SetActive(items.empty());
    _costumeGachaScrollController->GetObject().SetActive(!items.empty());
    // The scroll view is hidden by now and keeps its former items until there is something to
    // load.
    if (items.empty()) return;
    if (resetScrollPosition) _costumeGachaScrollController->ResetScrollPosition();
    _costumeGachaScrollController->LoadItems(items);
}

Items CostumeGachaBookList::Search(Items items, std::string_view title) {
    // A title stays if it contains the text exactly as typed, upper and lower case included; an
    // empty text is found in every title.
    std::erase_if(items, [=](const CostumeGachaBookItem& item) { return item.Title.find(title) == std::string::npos; });
    return items;
}

Items CostumeGachaBookList::Sort(SortType sortType, Items items) {
    // The negated index turns an ascending sort around: 3, 12 and 7 become -3, -12 and -7, which
    // gives 12, 7, 3.
    auto newest = [](const CostumeGachaBookItem& item) { return -item.masterTableData->MasterIndex; };
    if (sortType == SortType::Index) std::ranges::stable_sort(items, {}, newest);
    if (sortType == SortType::Percent)
        std::ranges::stable_sort(items, {}, [=](const CostumeGachaBookItem& item) {
            // The lowest percentage comes first. Among equals, a machine not yet complete goes
            // before a complete one, and then the higher index wins.
            return std::tuple(item.Percent, item.IsComplete, newest(item));
        });
    if (sortType == SortType::Name)
        std::ranges::stable_sort(items, [](const CostumeGachaBookItem& a, const CostumeGachaBookItem& b) {
            // Equal titles keep the order in which ShowMachines received them, as the sort is
            // stable.
            return Text::Compare(a.Title, b.Title, "") < 0;
        });
    return items;
}

void CostumeGachaBookList::OnDropdownChangedSort(int sortIndex) {
    // Entries count from 0 and sort types from 1, so entry 2 becomes type 3. A new sort type needs
    // its place both in the enum and in Initialize, in the same order.
    _curSortType = static_cast<SortType>(sortIndex + 1);
    UpdateCostumeGachaScrollUI(/*resetScrollPosition=*/true);
}
