/*
 * Loads costumes into the grid and moves the selection mark by changing the loaded entries.
 */
#include "client/avatar/wardrobe/OwnCostumeList.h"

#include "client/avatar/wardrobe/OwnCostumeItemUI.h"

DESCRIBE(OwnCostumeRow)
DESCRIBE(OwnCostumeList)

void OwnCostumeList::ShowCostumes(const std::vector<OwnCostumeEntry>& costumes, bool resetScrollPosition,
                                  bool appearAction) {
    LoadItems(costumes);
    if (resetScrollPosition) ResetScrollPosition();
    if (!appearAction) return;
    // Runs after loading, so the animation starts on cells that already have their new content.
    for (const Ref<OwnCostumeItemUI>& item : GetObject().GetComponentsInChildren<OwnCostumeItemUI>())
        item->AppearAction();
}

void OwnCostumeList::SelectCostume(const Shared<OwnCostumeInfo>& costume) {
    // Compared by itemId, so another object for the same costume matches too; a null costume
    // unmarks every entry.
    for (std::vector<OwnCostumeEntry>& row : _tableData)
        for (OwnCostumeEntry& entry : row) entry.isSelect = costume && entry.ownCostumeInfo->itemId == costume->itemId;
    UpdateContents();
}
