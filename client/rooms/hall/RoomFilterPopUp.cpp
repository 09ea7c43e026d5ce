/*
 * Fills a popup with an entry for each game category and one that stands for all of them, and
 * keeps the player's choice in _gameCategoryList until he confirms. Opening copies the stored
 * filter into that list. A click changes list and entry together through SetGameCategoryFilter,
 * and SetSelecAllCheck has to follow, or the entry for all and the confirm button show an old
 * state. The store is written on confirming alone, before the list of rooms loads again.
 */
#include "client/rooms/hall/RoomFilterPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/hall/RoomListScrollController.h"
#include "engine/ui/Image.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RoomFilterPopUp, _roomListScrollController, _instantiateRoomFilterGameCategoryUI, _parentObject,
         _confirmButton, OnClickConfirm)
DESCRIBE(RoomFilterGameCategoryUI, _roomFilterPopUp, _gameCategoryText, _allCategoryBG, _button, _icon, _defaultSprite,
         _selectSprite, OnClickSelect)

void RoomFilterPopUp::OpenPop() {
    PopUpBase::OpenPop();
    Initialize();
}

void RoomFilterPopUp::Initialize() {
    if (_roomFilterGameCategoryUIList.empty()) CreateFilterUI();
    // The entries are made once and live on between openings, so a choice that was never confirmed
    // has to be wiped before the stored one is shown.
    for (const auto& entry : _roomFilterGameCategoryUIList) entry->SelectUI(false);
    _gameCategoryList.clear();
    for (GameCategory category : NetDataManager::RoomListNetData().FilterGameCategoryList)
        SetGameCategoryFilter(category, /*isSelect=*/true);
    SetSelecAllCheck();
}

void RoomFilterPopUp::CreateFilterUI() {
    // This entry must exist: SetSelecAllCheck looks it up without a test for null and leaves it
    // out of its count.
    AddEntry(GameCategory::None);
    for (const auto& resource : GameModeResourceUtility::GameCategoryList())
        if (resource->GameCategory != GameCategory::None) AddEntry(resource->GameCategory);
    _instantiateRoomFilterGameCategoryUI->GetObject().SetActive(false);
}

void RoomFilterPopUp::AddEntry(GameCategory gameCategory) {
    auto entry = Instantiate(_instantiateRoomFilterGameCategoryUI, &*_parentObject);
    entry->SetGameMode(gameCategory, /*isAllCategory=*/gameCategory == GameCategory::None);
    _roomFilterGameCategoryUIList.push_back(entry);
}

void RoomFilterPopUp::SetGameCategoryFilter(GameCategory gameCategory, bool isSelect) {
    // Erasing first keeps a category from being listed twice, as when all are switched on while
    // some already are. SetSelecAllCheck compares sizes and would be misled by a duplicate.
    std::erase(_gameCategoryList, gameCategory);
    if (isSelect) _gameCategoryList.push_back(gameCategory);
    if (auto entry = GetRoomFilterGameCategoryUI(gameCategory)) entry->SelectUI(isSelect);
}

void RoomFilterPopUp::SetSelecAllCheck() {
    // The entry for all is not a category itself: six entries mean five categories, and it lights
    // up when the list holds five.
    const size_t categories = _roomFilterGameCategoryUIList.size() - 1;
    GetRoomFilterGameCategoryUI(GameCategory::None)->SelectUI(_gameCategoryList.size() == categories);
    // With no entry lit, the choice can't be confirmed.
    _confirmButton->SetInteractable(GetSelectCount() > 0);
}

Ref<RoomFilterGameCategoryUI> RoomFilterPopUp::GetRoomFilterGameCategoryUI(GameCategory gameCategory) const {
    for (const auto& entry : _roomFilterGameCategoryUIList)
        if (entry->GameCategory() == gameCategory) return entry;
    return nullptr;
}

int RoomFilterPopUp::GetSelectCount() const {
    return static_cast<int>(
        std::ranges::count_if(_roomFilterGameCategoryUIList, [](const auto& entry) { return entry->IsSelected(); }));
}

void RoomFilterPopUp::OnClickConfirm() {
    // LoadData reads the filter from the store, so the store has to be written first.
    NetDataManager::RoomListNetData().FilterGameCategoryList = _gameCategoryList;
    ClosePop();
    _roomListScrollController->LoadData(/*isSorting=*/true, /*scrollInit=*/true);
}

void RoomFilterGameCategoryUI::SetGameMode(::GameCategory gameCategory, bool isAllCategory) {
    _gameCategory = gameCategory;
    _isAllCategory = isAllCategory;
    _gameCategoryText->SetText(isAllCategory ? LanguageUtility::GetDescription("all_gamemode")
                                             : GameModeResourceUtility::GetGameCategoryName(gameCategory));
    _allCategoryBG->SetActive(isAllCategory);
    _icon->GetObject().SetActive(!isAllCategory);
}

// Changes the entry's flag and look alone; the popup's list is the business of
// SetGameCategoryFilter.
void RoomFilterGameCategoryUI::SelectUI(bool isSelect) {
    _isSelected = isSelect;
    _button->SetSprite(isSelect ? _selectSprite : _defaultSprite);
    if (!_isAllCategory)
        _icon->SetSprite(isSelect ? GameModeResourceUtility::GetGameCategoryOnIcon(_gameCategory)
                                  : GameModeResourceUtility::GetGameCategoryOffIcon(_gameCategory));
}

void RoomFilterGameCategoryUI::OnClickSelect() {
    const bool isSelect = !_isSelected;
    // The entry for all hands its new state to each category: with three of five lit it is off
    // itself, so a click lights all five. Its own look follows from SetSelecAllCheck below.
    if (!_isAllCategory)
        _roomFilterPopUp->SetGameCategoryFilter(_gameCategory, isSelect);
    else
        for (const auto& resource : GameModeResourceUtility::GameCategoryList())
            if (resource->GameCategory != ::GameCategory::None)
                _roomFilterPopUp->SetGameCategoryFilter(resource->GameCategory, isSelect);
    _roomFilterPopUp->SetSelecAllCheck();
}
