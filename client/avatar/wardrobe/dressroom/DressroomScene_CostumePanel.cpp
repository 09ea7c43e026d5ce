#include "client/avatar/wardrobe/dressroom/DressroomScene_CostumePanel.h"

#include "client/avatar/CostumeInventoryInfo.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/InputField.h"

DESCRIBE(DressroomScene_CostumePanel, _findInputField, _findOnObject, _findOffObject, _scrollTopObject,
         _emptyItemObject, _notFoundObject, _scrollController, OnInputField_Find, OnClickFindModeOff)

static std::string WithoutSpaces(std::string text) {
    std::erase(text, ' ');
    return text;
}

void DressroomScene_CostumePanel::Initialize(OnCostume onSelect, OnCostume onDecoChange) {
    _scrollController->onSelectCostume = std::move(onSelect);
    _scrollController->onCostumeDecoChange = std::move(onDecoChange);
}

void DressroomScene_CostumePanel::SetCostumePanel(CostumeSlotType tab, const EquipAvatarInfo& outfit,
                                                  bool resetScrollPosition, bool appearAction) {
    _costumeList.clear();
    for (const Shared<OwnCostumeInfo>& costume : NetDataManager::PlayerData().CostumeInventoryInfo().CostumeList())
        if (costume->TableData() && costume->TableData()->CostumeSlot == tab)
            _costumeList.push_back({outfit.ContainsCostume(costume->itemId), costume});
    DefaultSortList(_costumeList);
    UpdateScrollItem(resetScrollPosition, appearAction);
}

// The finest first, and among equals the newest.
void DressroomScene_CostumePanel::DefaultSortList(std::vector<OwnCostumeEntry>& costumes) {
    std::ranges::stable_sort(costumes, {}, [](const OwnCostumeEntry& entry) {
        const CostumeCSVData& costume = *entry.ownCostumeInfo->TableData();
        return std::tuple(-static_cast<int>(costume.CostumeGrade), costume.PriceType, -costume.Index);
    });
}

void DressroomScene_CostumePanel::UpdateScrollItem(bool resetScrollPosition, bool appearAction) {
    _findInputField->SetTextWithoutNotify(_findMsg);
    _findOnObject->SetActive(_findMsg.empty());
    _findOffObject->SetActive(!_findMsg.empty());
    if (_costumeList.empty()) return SetViewMode(ViewModeType::Empty);
    std::vector<OwnCostumeEntry> found = FindItemList();
    SetViewMode(found.empty() ? ViewModeType::NotFound : ViewModeType::ScrollView);
    if (!found.empty()) _scrollController->ShowCostumes(found, resetScrollPosition, appearAction);
}

void DressroomScene_CostumePanel::SetViewMode(ViewModeType mode) {
    _scrollTopObject->SetActive(mode != ViewModeType::Empty);
    _emptyItemObject->SetActive(mode == ViewModeType::Empty);
    _notFoundObject->SetActive(mode == ViewModeType::NotFound);
    _scrollController->GetObject().SetActive(mode == ViewModeType::ScrollView);
}

std::vector<OwnCostumeEntry> DressroomScene_CostumePanel::FindItemList() const {
    if (_findMsg.empty()) return _costumeList;
    std::vector<OwnCostumeEntry> found;
    for (const OwnCostumeEntry& entry : _costumeList)
        if (WithoutSpaces(entry.ownCostumeInfo->TableData()->ItemName()).find(_findMsg) != std::string::npos)
            found.push_back(entry);
    return found;
}

void DressroomScene_CostumePanel::OnInputField_Find(const std::string& msg) {
    _findMsg = WithoutSpaces(msg);
    UpdateScrollItem(/*resetScrollPosition=*/true, /*appearAction=*/false);
}
