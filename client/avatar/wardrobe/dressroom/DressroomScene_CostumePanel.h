#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/avatar/wardrobe/OwnCostumeList.h"
#include "client/ui/lists/SearchPanel.h"

// The costumes of one tab, which can be searched by name. A search goes on in the next tab, until the player ends it.
class DressroomScene_CostumePanel : public SearchPanel {
    COMPONENT(DressroomScene_CostumePanel, SearchPanel)
public:
    using OnCostume = Action<void(const Shared<OwnCostumeInfo>&)>;
    void Initialize(OnCostume onSelect, OnCostume onDecoChange);
    void SetCostumePanel(CostumeSlotType tab, const EquipAvatarInfo& outfit, bool resetScrollPosition,
                         bool appearAction);

protected:
    void UpdateScrollItem(bool resetScrollPosition, bool appearAction) override;

private:
    static void DefaultSortList(std::vector<OwnCostumeEntry>& costumes);
    std::vector<OwnCostumeEntry> FindItemList() const;

    Ref<OwnCostumeList> _scrollController;
    std::vector<OwnCostumeEntry> _costumeList;
};
