/*
 * Shows the mark while the player owns at least one costume of this slot that the academy wants,
 * and hides it otherwise.
 */
#include "client/avatar/wardrobe/dressroom/DressCodeTabMark.h"

#include "client/avatar/CostumeInventoryInfo.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/StarAcademyUtility.h"

DESCRIBE(DressCodeTabMark, _slotType)

void DressCodeTabMark::Refresh() {
    const CostumeInventoryInfo& costumes = NetDataManager::PlayerData().CostumeInventoryInfo();
    GetObject().SetActive(std::ranges::any_of(costumes.CostumeList(), [this](const auto& costume) {
        // Costumes without a table row are passed over.
        return costume->TableData() && costume->TableData()->CostumeSlot == _slotType &&
               StarAcademyUtility::IsWantedCostume(costume->itemId);
    }));
}
