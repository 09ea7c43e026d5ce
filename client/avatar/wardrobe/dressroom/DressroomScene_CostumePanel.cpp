/*
 * Fills the panel in two steps: SetCostumePanel collects and sorts a tab's costumes in
 * _costumeList, then UpdateScrollItem shows those that match the search. The whole list is kept,
 * so a new search needs only the second step.
 */
#include "client/avatar/wardrobe/dressroom/DressroomScene_CostumePanel.h"

#include "client/avatar/CostumeInventoryInfo.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(DressroomScene_CostumePanel, _scrollController)

void DressroomScene_CostumePanel::Initialize(OnCostume onSelect, OnCostume onDecoChange) {
    _scrollController->onSelectCostume = std::move(onSelect);
    _scrollController->onCostumeDecoChange = std::move(onDecoChange);
}

void DressroomScene_CostumePanel::SetCostumePanel(CostumeSlotType tab, const EquipAvatarInfo& outfit,
                                                  bool resetScrollPosition, bool appearAction) {
    _costumeList.clear();
    // Costumes without a table row are left out here, which is why sorting and searching can use
    // TableData() unchecked.
    for (const Shared<OwnCostumeInfo>& costume : NetDataManager::PlayerData().CostumeInventoryInfo().CostumeList())
        if (costume->TableData() && costume->TableData()->CostumeSlot == tab)
            _costumeList.push_back({outfit.ContainsCostume(costume->itemId), costume});
    DefaultSortList(_costumeList);
    UpdateScrollItem(resetScrollPosition, appearAction);
}

// The finest first, and among equals the newest.
void DressroomScene_CostumePanel::DefaultSortList(std::vector<OwnCostumeEntry>& costumes) {
    // The sort is ascending, so grade and index are negated: grades 3 and 5 become -3 and -5, and
    // 5 comes first. Between them PriceType counts, the lower one first.
    std::ranges::stable_sort(costumes, {}, [](const OwnCostumeEntry& entry) {
        const CostumeCSVData& costume = *entry.ownCostumeInfo->TableData();
        return std::tuple(-static_cast<int>(costume.CostumeGrade), costume.PriceType, -costume.Index);
    });
}

void DressroomScene_CostumePanel::UpdateScrollItem(bool resetScrollPosition, bool appearAction) {
    // Empty means that he owns nothing for this tab, NotFound that the search left nothing of it.
    if (_costumeList.empty()) return SetViewMode(ViewModeType::Empty);
    std::vector<OwnCostumeEntry> found = FindItemList();
    SetViewMode(found.empty() ? ViewModeType::NotFound : ViewModeType::ScrollView);
    if (!found.empty()) _scrollController->ShowCostumes(found, resetScrollPosition, appearAction);
}

std::vector<OwnCostumeEntry> DressroomScene_CostumePanel::FindItemList() const {
    std::vector<OwnCostumeEntry> found = _costumeList;
    std::erase_if(found, [this](const OwnCostumeEntry& entry) {
        const std::string name = entry.ownCostumeInfo->TableData()->ItemName();
        // Blanks are taken out of the name only: "Red Hat" is searched as "RedHat". Any part of it
        // will do, and an empty search matches every name.
        return StringFilterUtility::WithoutBlanks(name).find(FindMsg()) == std::string::npos;
    });
    return found;
}
