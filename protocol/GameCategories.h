#pragma once

#include "protocol/Enums.h"

// What the dances of a category are like, for the game and its servers.
struct GameCategoryTraits {
    bool IsTouched = false;     // its notes are touched as they come; others have rows that are entered
    bool IsOneSide = false;     // rows for one hand
    bool IsCoupleParty = false; // a couple dances, all others watch
    bool IsLegendCrew = false;  // up to three dance against a crew
    int MostDancers = 6;
};

constexpr GameCategoryTraits TraitsOf(GameCategory category) {
    switch (category) {
    case GameCategory::None:
    case GameCategory::DanceBattle:
    case GameCategory::CoupleBattle:
    case GameCategory::Extreme:
    case GameCategory::FreeStyle: break;
    case GameCategory::OneSide: return {.IsOneSide = true};
    case GameCategory::MaxBeat:
    case GameCategory::Popstar: return {.IsTouched = true};
    case GameCategory::WeddingParty:
    case GameCategory::LoveParty: return {.IsCoupleParty = true, .MostDancers = 2};
    case GameCategory::DanceBattle_LegendCrew: return {.IsLegendCrew = true, .MostDancers = 3};
    case GameCategory::OneSide_LegendCrew: return {.IsOneSide = true, .IsLegendCrew = true, .MostDancers = 3};
    }
    return {};
}
