/*
 * Answers questions about dance categories and modes from one shared resource asset. LoadData
 * fills that asset, and each lookup goes down from it: the category list, then the entry of one
 * category, then its mode or group. Lookups by pointer give null for what isn't found. The getters
 * for names, icons and defaults mostly go through InfoOrNone or GroupOrNone instead, which put an
 * empty object in place of null, so callers needn't check.
 */
#include "client/rhythm/GameModeResourceUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/storage/packages/ResourceLoad.h"

// Null until LoadData has run. It owns the category list, so pointers and references handed out
// below last no longer than the asset does.
static Shared<GameModeResourceAsset> gameModeResource;

void GameModeResourceUtility::LoadData() {
    gameModeResource = ResourceLoad::Load<GameModeResourceAsset>("ResourceTable/GameMode",
                                                                 "ResourceTable/GameMode/GameModeResource.asset");
}

const std::vector<Shared<GameCategoryResourceAsset>>& GameModeResourceUtility::GameCategoryList() {
    // The method returns a reference, so the empty list must outlive the call; a local one would
    // be gone when the caller reads it.
    static const std::vector<Shared<GameCategoryResourceAsset>> none;
    return gameModeResource ? gameModeResource->GameCategoryList : none;
}

const GameCategoryResourceAsset* GameModeResourceUtility::GetGameCategoryInfo(GameCategory category) {
    // Goes through the list from the front, so the first entry wins if a category is there twice.
    // Before LoadData the list is empty and the result is null.
    for (const Shared<GameCategoryResourceAsset>& info : GameCategoryList())
        if (info->GameCategory == category) return info.get();
    return nullptr;
}

const GameModeInfo* GameModeResourceUtility::GetGameModeInfo(GameCategory category, Gamemode gamemode) {
    const GameCategoryResourceAsset* info = GetGameCategoryInfo(category);
    return info ? info->GetGameModeInfo(gamemode) : nullptr;
}

// What isn't known has the empty fields of these.
static const GameCategoryResourceAsset& InfoOrNone(GameCategory category) {
    static const GameCategoryResourceAsset none;
    const GameCategoryResourceAsset* info = GameModeResourceUtility::GetGameCategoryInfo(category);
    return info ? *info : none;
}

static const GameModeGroup& GroupOrNone(GameCategory category, Gamemode gamemode) {
    // Static for the same reason as in InfoOrNone: the reference must stay valid after the return.
    static const GameModeGroup none;
    const GameCategoryResourceAsset& info = InfoOrNone(category);
    // A negative index means that no group has this mode. It must be caught before the list is
    // read with it.
    int index = info.GetGameModeGroupIndex(gamemode);
    return index < 0 ? none : info.GameGroupList[index];
}

std::string GameModeResourceUtility::GetTeamFormationName(TeamFormationType team) {
    // The prefix and the enum's name make up the text key, so TWO asks for "solo_" followed by its
    // name and each other value for "team_" followed by its own. Renaming an enum value changes
    // the key.
    const char* kind = team == TeamFormationType::TWO ? "solo_" : "team_";
    return LanguageUtility::GetDescription(kind + EnumName(team));
}

std::string GameModeResourceUtility::GetGameCategoryName(GameCategory category) {
    return InfoOrNone(category).CategoryName();
}

Shared<Sprite> GameModeResourceUtility::GetGameCategoryDefaultIcon(GameCategory category) {
    return InfoOrNone(category).CategoryDefaultIcon;
}

Shared<Sprite> GameModeResourceUtility::GetGameCategoryOnIcon(GameCategory category) {
    return InfoOrNone(category).CategoryOnIcon;
}

Shared<Sprite> GameModeResourceUtility::GetGameCategoryOffIcon(GameCategory category) {
    return InfoOrNone(category).CategoryOffIcon;
}

Shared<Sprite> GameModeResourceUtility::GetGameCategoryTitleSprite(GameCategory category) {
    return InfoOrNone(category).ResultTitleSprite();
}

GuideType GameModeResourceUtility::GetGameCategoryGuideType(GameCategory category) {
    return InfoOrNone(category).CategoryGuideType;
}

std::string GameModeResourceUtility::GetGameModeGroupName(GameCategory category, Gamemode gamemode) {
    return GroupOrNone(category, gamemode).GameModeGroupDescription();
}

std::string GameModeResourceUtility::GetGameModeGroupTitleName(GameCategory category, Gamemode gamemode) {
    return GroupOrNone(category, gamemode).GameModeGroupTitleDescription();
}

std::string GameModeResourceUtility::GetGameModeNoteTypeDifficultyDescription(GameCategory category,
                                                                              Gamemode gamemode) {
    const GameModeInfo* info = GetGameModeInfo(category, gamemode);
    return info ? info->NoteTypeDifficultyDescription() : "";
}

Gamemode GameModeResourceUtility::GetGameCategoryByDefaultGameMode(GameCategory category, int groupIndex) {
    return InfoOrNone(category).GetDefaultGameMode(groupIndex);
}
