#pragma once

#include "client/rhythm/GameModeResourceAsset.h"

// What the kinds of dances and their modes are called, look like and demand. All give none or an empty text for what
// isn't known, and before the packages are there.
namespace GameModeResourceUtility {

void LoadData(); // when the packages are there
const std::vector<Shared<GameCategoryResourceAsset>>& GameCategoryList();

const GameCategoryResourceAsset* GetGameCategoryInfo(GameCategory category);
const GameModeInfo* GetGameModeInfo(GameCategory category, Gamemode gamemode);

std::string GetGameCategoryName(GameCategory category);
Shared<Sprite> GetGameCategoryDefaultIcon(GameCategory category);
Shared<Sprite> GetGameCategoryOnIcon(GameCategory category);
Shared<Sprite> GetGameCategoryOffIcon(GameCategory category);
Shared<Sprite> GetGameCategoryTitleSprite(GameCategory category); // above the results
GuideType GetGameCategoryGuideType(GameCategory category);

std::string GetGameModeGroupName(GameCategory category, Gamemode gamemode);
std::string GetGameModeGroupTitleName(GameCategory category, Gamemode gamemode);
std::string GetGameModeNoteTypeDifficultyDescription(GameCategory category, Gamemode gamemode);
std::string GetTeamFormationName(TeamFormationType team); // how many dance against how many
Gamemode GetGameCategoryByDefaultGameMode(GameCategory category, int groupIndex);

} // namespace GameModeResourceUtility
