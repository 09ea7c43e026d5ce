/*
 * Shows the bag or the fam storage as tabs, a grid and a panel for the selected item. The tabs and
 * the item lists both go by _openType, so Open sets it before filling either. Tab changes and news
 * of the player alike run through RefreshUI, which builds the list anew and settles the selection
 * through SelectItem.
 */
#include "client/items/bag/PopMyBag.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamPacket.h"
#include "client/items/InventoryUtility.h"
#include "client/items/bag/ItemUseUtility.h"
#include "client/items/bag/MyBag_ItemScrollController.h"
#include "client/items/bag/MyBag_SelectItemPanel.h"
#include "client/items/bag/MyBag_TabUIList.h"
#include "client/net/PacketManager.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopMyBag, _popWindowObject, _titleText, _tabUIListGroup, _emptyGroup, _itemScrollGroup, _itemScrollController,
         _selectItemPanel)

using Item = PopMyBag::Item;

Ref<PopMyBag> PopMyBag::CreatePopup() { return CreateFrom<PopMyBag>("Popup/MyBag/PopMyBag"); }

void PopMyBag::Open(ItemInventoryType openType) {
    OpenPop();
    _openType = openType;
    _titleText->SetText(
        LanguageUtility::GetDescription(openType == ItemInventoryType::Fam ? "pop_fam_storage_title" : "my_item_text"));
    _tabUIListGroup->Initialize(TabList());
    SetTab(ItemTabType::All);
    if (openType == ItemInventoryType::Fam) StartTask(LoadFamStorage());
}

// Other members may have put something into it, or opened it.
Task<> PopMyBag::LoadFamStorage() {
    // Hidden until the answer is there, so what Open has already filled in from the earlier data
    // isn't seen.
    _popWindowObject->SetActive(false);
    if (!co_await PacketManager::GetPacketProc<FamPacket>().RequestFamStorage().Succeeds()) co_return ClosePop();
    _popWindowObject->SetActive(true);
    // Builds the lists again from the storage as it is after the request.
    SetTab(ItemTabType::All);
}

std::vector<ItemTabType> PopMyBag::TabList() const {
    if (_openType == ItemInventoryType::Fam)
        return {std::begin(InventoryUtility::TABLIST_FAM_STORAGE), std::end(InventoryUtility::TABLIST_FAM_STORAGE)};
    return {std::begin(InventoryUtility::TABLIST_MYBAG), std::end(InventoryUtility::TABLIST_MYBAG)};
}

static auto OrderOf(const Item& item) {
    auto functional = item->GetTableData<ItemGlobalFunctionalCSVData>();
    auto function = functional ? functional->ItemGlobalFuncType : ItemGlobalFuncType::None;
    // Compared from left to right: of two entries with the same type, function and id, the one
    // with fewer expiry ticks comes first.
    return std::tuple(item->obtainType, function, item->itemId, item->expireTime.ticks);
}

std::vector<Item> PopMyBag::GetItemList_Type(ItemTabType tab) const {
    std::vector<Item> items;
    // Without an inventory the list stays empty, and RefreshUI shows the empty group.
    if (const ItemInventoryInfo* inventory = InventoryManager::Instance().GetInventory(_openType))
        items = inventory->ItemList();
    std::erase_if(items, [tab](const Item& item) {
        // The null test has to stay first, as the next one reads through BaseTableData.
        return !item->BaseTableData || item->BaseTableData->TabType != tab || !item->CheckExpireTime();
    });
    // Stable, so entries with equal keys keep their order from the inventory.
    std::ranges::stable_sort(items, {}, OrderOf);
    return items;
}

std::vector<Item> PopMyBag::GetItemList_All() const {
    std::vector<Item> items;
    // Goes tab by tab, so the order of the tabs outranks OrderOf: if Normal stands before Buff,
    // its items all come first, whatever their obtainType.
    for (ItemTabType tab : TabList())
        if (tab != ItemTabType::All) std::ranges::copy(GetItemList_Type(tab), std::back_inserter(items));
    return items;
}

void PopMyBag::SetTab(ItemTabType tab) {
    _curTab = tab;
    // Cleared so that RefreshUI picks the first item even where the old choice is also in the new
    // tab.
    _curSelectItem = nullptr;
    RefreshUI();
    // Done here and not in RefreshUI, so news of the player doesn't ask for a jump to the top.
    _itemScrollController->ResetScrollPosition();
}

void PopMyBag::RefreshUI() {
    _tabUIListGroup->RefreshNotice();
    std::vector<Item> items = _curTab == ItemTabType::All ? GetItemList_All() : GetItemList_Type(_curTab);
    _emptyGroup->SetActive(items.empty());
    _itemScrollGroup->SetActive(!items.empty());
    _selectItemPanel->GetObject().SetActive(!items.empty());
    _itemScrollController->LoadItems(items);
    // Nothing can be selected, and front() needs at least one item.
    if (items.empty()) return;
    bool isStillThere = std::ranges::count(items, _curSelectItem) > 0;
    SelectItem(isStillThere ? _curSelectItem : items.front());
}

void PopMyBag::SelectItem(const Item& item) {
    _curSelectItem = item;
    _itemScrollController->SelectContent({item});
    _selectItemPanel->SetData(item);
}

// Here, since the panel that asks for it is hidden once the tab is empty.
void PopMyBag::Use(const Item& item, int count) {
    // A call during a running use is dropped, not queued, so a double click uses the item once.
    if (!_using.IsRunning()) _using = StartTask(ItemUseUtility::Use(item, count));
}
