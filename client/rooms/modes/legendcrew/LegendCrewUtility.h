#pragma once

#include "client/data/CSVTable.h"
#include "client/data/ItemDefine.h"
#include "client/data/tables/NpcTables.h"

class Sprite;

// The crews against which a room dances. Each stands in the table once for every difficulty.
namespace LegendCrewUtility {

inline constexpr const char* RESOURCE_ROOT_PATH = "Thumbnail/LegendCrew";
inline constexpr const char* BannerAssetPath = "Thumbnail/LegendCrew/Banner/LegendCrewBanner.spriteatlas";
inline constexpr const char* ThumbnailAssetPath = "Thumbnail/LegendCrew/Thumbnail/LegendCrewThumbnail.spriteatlas";

constexpr int FIRST_CREW_SLOT = 4; // a crew dances in the slots from here on, the players before them

TableRow<LegendCrewCSVData> GetLegendCrewData(int64_t index);
const std::vector<TableRow<LegendCrewCSVData>>& GetLegendCrewDanceBattle();
const std::vector<TableRow<LegendCrewCSVData>>& GetLegendCrewOneSide();

ItemDefine::Item GetTicket(GameCategory category); // what each player brings to face a crew
bool HasTicket(int64_t index);                     // the player, for that crew

std::string GetDifficultyTitle(LegendCrewDifficulty difficulty); // as it follows the name of a crew

// None when there is no such picture, or its package isn't here.
Shared<Sprite> GetLegendCrewBannerSprite(const std::string& fileName);
Shared<Sprite> GetLegendCrewThumbnailSprite(const std::string& fileName);

void ClearNpc(); // the crew leaves the slots of the room

} // namespace LegendCrewUtility
