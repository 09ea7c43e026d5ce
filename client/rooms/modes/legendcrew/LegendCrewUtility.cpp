/*
 * Looks up crews, their tickets and their pictures for the room's screens, and clears the crew out
 * of the play slots. Crews come from the loaded tables: one by its index, or the list for a kind
 * of game. Nothing is kept here between calls.
 */
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/SpriteAtlas.h"

// Gives null when the atlas can't be loaded.
static Shared<Sprite> GetSprite(const char* atlasPath, const std::string& fileName) {
    auto atlas = ResourceLoad::Load<SpriteAtlas>(LegendCrewUtility::RESOURCE_ROOT_PATH, atlasPath);
    return atlas ? atlas->GetSprite(fileName) : nullptr;
}

TableRow<LegendCrewCSVData> LegendCrewUtility::GetLegendCrewData(int64_t index) {
    return CSVDataManager::LEGENDCREW.First([=](const LegendCrewCSVData& row) { return row.Index == index; });
}
const std::vector<TableRow<LegendCrewCSVData>>& LegendCrewUtility::GetLegendCrewDanceBattle() {
    return CSVDataManager::LEGENDCREW_DANCEBATTLE;
}
const std::vector<TableRow<LegendCrewCSVData>>& LegendCrewUtility::GetLegendCrewOneSide() {
    return CSVDataManager::LEGENDCREW_ONESIDE;
}

ItemDefine::Item LegendCrewUtility::GetTicket(GameCategory category) {
    // Every category but the dance battle against a crew gets the one-side ticket.
    return category == GameCategory::DanceBattle_LegendCrew ? ItemDefine::LEGENDCREW_DANCEBATTLE_TICKET
                                                            : ItemDefine::LEGENDCREW_ONESIDE_TICKET;
}

bool LegendCrewUtility::HasTicket(int64_t index) {
    const TableRow<LegendCrewCSVData> crew = GetLegendCrewData(index);
    // An index without a row asks for no ticket, so it doesn't hold anybody back.
    if (!crew) return true;
    const ItemDefine::Item ticket = GetTicket(crew->GameCategory);
    // Exactly enough will do: a crew that costs 2 accepts an owner of 2.
    return InventoryUtility::MyInventory().GetItemTotalQty(ticket.ObtainType, ticket.Index) >= crew->TicketCount;
}

std::string LegendCrewUtility::GetDifficultyTitle(LegendCrewDifficulty difficulty) {
    switch (difficulty) {
    case LegendCrewDifficulty::Easy: return LanguageUtility::GetDescription("riduvev_legendcrew_title_difficulty_easy");
    case LegendCrewDifficulty::Normal:
        return LanguageUtility::GetDescription("riduvev_legendcrew_title_difficulty_normal");
    case LegendCrewDifficulty::Hard: return LanguageUtility::GetDescription("riduvev_legendcrew_title_difficulty_hard");
    // An empty title can be appended to a crew's name without a check.
    default: return "";
    }
}

Shared<Sprite> LegendCrewUtility::GetLegendCrewBannerSprite(const std::string& fileName) {
    return GetSprite(BannerAssetPath, fileName);
}
Shared<Sprite> LegendCrewUtility::GetLegendCrewThumbnailSprite(const std::string& fileName) {
    return GetSprite(ThumbnailAssetPath, fileName);
}

void LegendCrewUtility::ClearNpc() {
    auto& slots = NetDataManager::GameRoomNetData().PlaySlotData;
    // Three slots are cleared, counted from the first crew slot; the players' slots lie below it
    // and stay.
    for (int slot = FIRST_CREW_SLOT; slot < FIRST_CREW_SLOT + 3; ++slot) slots.Remove(slot);
}
