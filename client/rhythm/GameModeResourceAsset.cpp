/*
 * Answers questions about game modes from nested lists: categories hold groups, and groups hold
 * modes. Searches run in list order and return the first match, so the order of the assets decides
 * if a mode is listed twice. Names are stored as language codes and turned into text on each call.
 */
#include "client/rhythm/GameModeResourceAsset.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/TranslationAsset.h"
#include "engine/content/Content.h"
#include "engine/render/Sprite.h"
#include "engine/scene/TemplateReader.h"

using LanguageUtility::GetDescription;

DESCRIBE(GameModeInfo, GameMode, _noteTypeDifficultyLanguageCode, IsClassic)
DESCRIBE(GameModeGroup, _groupLanguageCode, _groupTitleLanguageCode, GameModeGroupSprite, GameModeList, DefaultGameMode)
DESCRIBE_ASSET(GameCategoryResourceAsset, GameCategory, CategoryDefaultIcon, CategoryOnIcon, CategoryOffIcon,
               _categoryLanguageCode, IsOnlyTeam, _resultTitle, GameGroupList, CategoryGuideType)
DESCRIBE_ASSET(GameModeResourceAsset, GameCategoryList)

std::string GameModeInfo::NoteTypeDifficultyDescription() const {
    return GetDescription(_noteTypeDifficultyLanguageCode);
}

std::string GameModeGroup::GameModeGroupDescription() const { return GetDescription(_groupLanguageCode); }
std::string GameModeGroup::GameModeGroupTitleDescription() const { return GetDescription(_groupTitleLanguageCode); }

bool GameModeGroup::IsContainGameMode(Gamemode gameMode) const {
    return std::ranges::find(GameModeList, gameMode, &GameModeInfo::GameMode) != GameModeList.end();
}

std::string GameCategoryResourceAsset::CategoryName() const { return GetDescription(_categoryLanguageCode); }

// A category without a title asset gives null.
Shared<Sprite> GameCategoryResourceAsset::ResultTitleSprite() const {
    return _resultTitle ? _resultTitle->GetSprite() : nullptr;
}

const GameModeInfo* GameCategoryResourceAsset::GetGameModeInfo(Gamemode gamemode) const {
    for (const GameModeGroup& group : GameGroupList)
        for (const GameModeInfo& info : group.GameModeList)
            if (info.GameMode == gamemode) return &info;
    return nullptr;
}

int GameCategoryResourceAsset::GetGameModeGroupIndex(Gamemode gamemode) const {
    auto group = std::ranges::find_if(GameGroupList, [&](const auto& g) { return g.IsContainGameMode(gamemode); });
    // The distance from the first group is the index: a mode found in the third group gives 2.
    return group == GameGroupList.end() ? -1 : static_cast<int>(group - GameGroupList.begin());
}

Gamemode GameCategoryResourceAsset::GetDefaultGameMode(int groupIndex) const {
    // The check also covers the -1 that GetGameModeGroupIndex returns for an unknown mode, so its
    // result can be passed on directly and leads to None.
    bool isThere = groupIndex >= 0 && groupIndex < std::ssize(GameGroupList);
    return isThere ? GameGroupList[groupIndex].DefaultGameMode : Gamemode::None;
}

const GameModeInfo* GameModeResourceAsset::GetGameModeInfo(Gamemode gamemode) const {
    // Each category searches its own groups, and the first one that knows the mode ends the
    // search.
    for (const Shared<GameCategoryResourceAsset>& category : GameCategoryList)
        if (const GameModeInfo* info = category->GetGameModeInfo(gamemode)) return info;
    return nullptr;
}
