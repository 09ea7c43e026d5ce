#pragma once

#include "client/avatar/OwnCostumeInfo.h"
#include "client/ui/lists/TableViewGrid.h"

struct OwnCostumeEntry {
    bool isSelect = false; // the avatar wears it, or it is chosen
    Shared<OwnCostumeInfo> ownCostumeInfo;
    friend bool operator==(const OwnCostumeEntry&, const OwnCostumeEntry&) = default;
};

class OwnCostumeRow : public TableViewRow<OwnCostumeEntry> {
    COMPONENT(OwnCostumeRow, TableViewRow<OwnCostumeEntry>)
};

// The player's costumes as a grid, in which they are chosen.
class OwnCostumeList : public TableViewGrid<OwnCostumeEntry> {
    COMPONENT(OwnCostumeList, TableViewGrid<OwnCostumeEntry>)
public:
    Action<void(const Shared<OwnCostumeInfo>&)> onSelectCostume;
    Action<void(const Shared<OwnCostumeInfo>&)> onCostumeDecoChange; // without it a slot only shows its decorations

    void ShowCostumes(const std::vector<OwnCostumeEntry>& costumes, bool resetScrollPosition, bool appearAction);
    void SelectCostume(const Shared<OwnCostumeInfo>& costume); // it alone; none clears the choice
};
