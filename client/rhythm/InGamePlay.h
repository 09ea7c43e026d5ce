#pragma once

#include "client/rhythm/GameType.h"
#include "client/rhythm/stage/dancers/GameLobbyAvatarDataInfo.h"

// What is danced next, where and by whom.
struct InGamePlay {
    ::GameType GameType{};
    ::GameCategory Category{};
    Gamemode Mode{};
    int MusicIndex = 0, StageIndex = 0;
    int RandomSeed = 0; // everybody draws the same rows from it
    std::vector<GameLobbyAvatarDataInfo> Dancers;
    ::TeamSetting TeamSetting = ::TeamSetting::Private;
    ::TeamFormationType TeamFormationType{};

    // As the room or the stage has prepared it; none when something of it is missing.
    static std::optional<InGamePlay> Prepare(::GameType gameType);
};
