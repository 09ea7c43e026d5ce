#pragma once

#include "client/data/tables/TutorialTables.h"
#include "engine/core/Asset.h"
#include "protocol/GameCategories.h"

class Sprite;
class TranslationSpriteAsset;

struct GameModeInfo {
    RECORD(GameModeInfo)
    Gamemode GameMode{};
    std::string _noteTypeDifficultyLanguageCode;
    bool IsClassic = false; // a wrong key begins the row anew

    KeyNoteType NoteType() const { return TraitsOf(GameMode).NoteType; }
    KeyNoteDifficulty NoteDifficulty() const { return TraitsOf(GameMode).Difficulty; }
    std::string NoteTypeDifficultyDescription() const;
};

// Modes that players see as one, with several keys and difficulties.
struct GameModeGroup {
    RECORD(GameModeGroup)
    std::string _groupLanguageCode, _groupTitleLanguageCode;
    Shared<Sprite> GameModeGroupSprite;
    std::vector<GameModeInfo> GameModeList;
    Gamemode DefaultGameMode{};

    std::string GameModeGroupDescription() const;
    std::string GameModeGroupTitleDescription() const;
    bool IsContainGameMode(Gamemode gameMode) const;
};

// One kind of dance.
class GameCategoryResourceAsset : public Asset {
public:
    RECORD(GameCategoryResourceAsset)
    ::GameCategory GameCategory{};
    Shared<Sprite> CategoryDefaultIcon, CategoryOnIcon, CategoryOffIcon;
    std::string _categoryLanguageCode;
    bool IsOnlyTeam = false;
    Shared<TranslationSpriteAsset> _resultTitle;
    std::vector<GameModeGroup> GameGroupList; // as they are shown
    GuideType CategoryGuideType{};            // what the "?" of a room explains

    std::string CategoryName() const;
    Shared<Sprite> ResultTitleSprite() const;
    const GameModeInfo* GetGameModeInfo(Gamemode gamemode) const;
    int GetGameModeGroupIndex(Gamemode gamemode) const; // -1 for none
    Gamemode GetDefaultGameMode(int groupIndex) const;
};

// All kinds of dances, with what players see of them.
class GameModeResourceAsset : public Asset {
public:
    RECORD(GameModeResourceAsset)
    const GameModeInfo* GetGameModeInfo(Gamemode gamemode) const; // of whatever category

    std::vector<Shared<GameCategoryResourceAsset>> GameCategoryList;
};
