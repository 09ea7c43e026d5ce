/*
 * Tells what a game mode or a category of modes means for a dance, as tables that can be read at
 * compile time. Two overloads of TraitsOf do the lookup, chosen by the enum they are given: a
 * Gamemode gives its category, keys and difficulty, and a GameCategory gives the rules of play.
 * They are meant to be chained, as in TraitsOf(TraitsOf(mode).Category), to get from a room's mode
 * to its number of dancers. Nothing here is changed at run time, so there is no state to share or
 * to set up first.
 */
#pragma once

#include "protocol/Enums.h"

#include <array>

// What the dances of a category are like, for the game and its servers.
struct GameCategoryTraits {
    bool IsTouched = false;     // its notes are touched as they come; others have rows that are entered
    bool IsOneSide = false;     // rows for one hand
    bool IsCoupleParty = false; // a couple dances, all others watch
    bool IsLegendCrew = false;  // up to three dance against a crew
    // Holds for every category that doesn't set its own: couple parties lower it to 2 and the
    // legend crew categories to 3.
    int MostDancers = 6;
};

// Each case names just what differs from the defaults in GameCategoryTraits; members that are not
// named keep their initializers. Named members must stand in the order in which the struct
// declares them, or the code doesn't compile, so moving a member there can break the returns here.
// There is no default label, which lets a compiler warn when a new category is added to the enum
// but not to this switch.
constexpr GameCategoryTraits TraitsOf(GameCategory category) {
    switch (category) {
    // These five leave the switch and get the plain defaults at the end: rows for entering, no
    // special rules, up to 6 dancers. They are listed so that each category is seen to be decided.
    case GameCategory::None:
    case GameCategory::DanceBattle:
    case GameCategory::CoupleBattle:
    case GameCategory::Extreme:
    case GameCategory::FreeStyle: break;
    // MostDancers is not named, so it stays 6.
    case GameCategory::OneSide: return {.IsOneSide = true};
    // Both have touched notes, though their modes differ in keys: the MaxBeat rows below have 2 or
    // 4, the Popstar rows have none.
    case GameCategory::MaxBeat:
    case GameCategory::Popstar: return {.IsTouched = true};
    // The limit of 2 counts the couple that dances; those who watch are not part of it.
    case GameCategory::WeddingParty:
    case GameCategory::LoveParty: return {.IsCoupleParty = true, .MostDancers = 2};
    // IsOneSide stays false here, which is all that sets this apart from the case below.
    case GameCategory::DanceBattle_LegendCrew: return {.IsLegendCrew = true, .MostDancers = 3};
    // Two flags are set at once, so a test of IsOneSide finds this category as well as OneSide.
    // Code that wants plain OneSide must look at IsLegendCrew too.
    case GameCategory::OneSide_LegendCrew: return {.IsOneSide = true, .IsLegendCrew = true, .MostDancers = 3};
    }
    // Reached by the five cases that break, and also by a number that is no named category, which
    // then counts as an ordinary dance for 6.
    return {};
}

// What a mode of rooms asks of its dancers.
struct GameModeTraits {
    // The key of the table. Each mode should have one row, as the lookup stops at the first that
    // matches.
    Gamemode Mode{};
    // Leads on to the other overload of TraitsOf, which has the rules shared by all modes of the
    // category.
    GameCategory Category{};
    KeyNoteType NoteType{}; // None: it has no keys
    KeyNoteDifficulty Difficulty{};
};

// Every mode there is.
inline constexpr auto GameModes = [] {
    using enum Gamemode;
    using Keys = KeyNoteType;
    using Difficulty = KeyNoteDifficulty;
    // The lambda is called on the spot, so the short names made by its using lines stay inside it,
    // and to_array counts the rows, 96 of them, so no size needs to be kept in step. Several modes
    // can share the same traits: A_dancebattle_2key_easy and A_classic_2key_easy both give
    // DanceBattle, Key_2 and Easy, so a mode can't be found back from its traits. Not every
    // combination exists: Key_3 comes with the two one-sided categories alone, and the wedding and
    // love parties have just Normal.
    return std::to_array<GameModeTraits>({
        {A_dancebattle_2key_easy, GameCategory::DanceBattle, Keys::Key_2, Difficulty::Easy},
        {A_dancebattle_2key_normal, GameCategory::DanceBattle, Keys::Key_2, Difficulty::Normal},
        {A_dancebattle_2key_hard, GameCategory::DanceBattle, Keys::Key_2, Difficulty::Hard},
        {A_dancebattle_4key_easy, GameCategory::DanceBattle, Keys::Key_4, Difficulty::Easy},
        {A_dancebattle_4key_normal, GameCategory::DanceBattle, Keys::Key_4, Difficulty::Normal},
        {A_dancebattle_4key_hard, GameCategory::DanceBattle, Keys::Key_4, Difficulty::Hard},
        {A_classic_2key_easy, GameCategory::DanceBattle, Keys::Key_2, Difficulty::Easy},
        {A_classic_2key_normal, GameCategory::DanceBattle, Keys::Key_2, Difficulty::Normal},
        {A_classic_2key_hard, GameCategory::DanceBattle, Keys::Key_2, Difficulty::Hard},
        {A_classic_4key_easy, GameCategory::DanceBattle, Keys::Key_4, Difficulty::Easy},
        {A_classic_4key_normal, GameCategory::DanceBattle, Keys::Key_4, Difficulty::Normal},
        {A_classic_4key_hard, GameCategory::DanceBattle, Keys::Key_4, Difficulty::Hard},
        {O_dancebattle_2key_easy, GameCategory::OneSide, Keys::Key_2, Difficulty::Easy},
        {O_dancebattle_2key_normal, GameCategory::OneSide, Keys::Key_2, Difficulty::Normal},
        {O_dancebattle_2key_hard, GameCategory::OneSide, Keys::Key_2, Difficulty::Hard},
        {O_dancebattle_3key_easy, GameCategory::OneSide, Keys::Key_3, Difficulty::Easy},
        {O_dancebattle_3key_normal, GameCategory::OneSide, Keys::Key_3, Difficulty::Normal},
        {O_dancebattle_3key_hard, GameCategory::OneSide, Keys::Key_3, Difficulty::Hard},
        {O_dancebattle_4key_easy, GameCategory::OneSide, Keys::Key_4, Difficulty::Easy},
        {O_dancebattle_4key_normal, GameCategory::OneSide, Keys::Key_4, Difficulty::Normal},
        {O_dancebattle_4key_hard, GameCategory::OneSide, Keys::Key_4, Difficulty::Hard},
        {O_classic_2key_easy, GameCategory::OneSide, Keys::Key_2, Difficulty::Easy},
        {O_classic_2key_normal, GameCategory::OneSide, Keys::Key_2, Difficulty::Normal},
        {O_classic_2key_hard, GameCategory::OneSide, Keys::Key_2, Difficulty::Hard},
        {O_classic_3key_easy, GameCategory::OneSide, Keys::Key_3, Difficulty::Easy},
        {O_classic_3key_normal, GameCategory::OneSide, Keys::Key_3, Difficulty::Normal},
        {O_classic_3key_hard, GameCategory::OneSide, Keys::Key_3, Difficulty::Hard},
        {O_classic_4key_easy, GameCategory::OneSide, Keys::Key_4, Difficulty::Easy},
        {O_classic_4key_normal, GameCategory::OneSide, Keys::Key_4, Difficulty::Normal},
        {O_classic_4key_hard, GameCategory::OneSide, Keys::Key_4, Difficulty::Hard},
        {A_coupledance_2key_easy, GameCategory::CoupleBattle, Keys::Key_2, Difficulty::Easy},
        {A_coupledance_2key_normal, GameCategory::CoupleBattle, Keys::Key_2, Difficulty::Normal},
        {A_coupledance_2key_hard, GameCategory::CoupleBattle, Keys::Key_2, Difficulty::Hard},
        {A_coupledance_4key_easy, GameCategory::CoupleBattle, Keys::Key_4, Difficulty::Easy},
        {A_coupledance_4key_normal, GameCategory::CoupleBattle, Keys::Key_4, Difficulty::Normal},
        {A_coupledance_4key_hard, GameCategory::CoupleBattle, Keys::Key_4, Difficulty::Hard},
        {maxbeat_2key_easy, GameCategory::MaxBeat, Keys::Key_2, Difficulty::Easy},
        {maxbeat_2key_normal, GameCategory::MaxBeat, Keys::Key_2, Difficulty::Normal},
        {maxbeat_2key_hard, GameCategory::MaxBeat, Keys::Key_2, Difficulty::Hard},
        {maxbeat_4key_easy, GameCategory::MaxBeat, Keys::Key_4, Difficulty::Easy},
        {maxbeat_4key_normal, GameCategory::MaxBeat, Keys::Key_4, Difficulty::Normal},
        {maxbeat_4key_hard, GameCategory::MaxBeat, Keys::Key_4, Difficulty::Hard},
        {popstar_easy, GameCategory::Popstar, Keys::None, Difficulty::Easy},
        {popstar_normal, GameCategory::Popstar, Keys::None, Difficulty::Normal},
        {popstar_hard, GameCategory::Popstar, Keys::None, Difficulty::Hard},
        {E_dancebattle_2key_easy, GameCategory::Extreme, Keys::Key_2, Difficulty::Easy},
        {E_dancebattle_2key_normal, GameCategory::Extreme, Keys::Key_2, Difficulty::Normal},
        {E_dancebattle_2key_hard, GameCategory::Extreme, Keys::Key_2, Difficulty::Hard},
        {E_dancebattle_4key_easy, GameCategory::Extreme, Keys::Key_4, Difficulty::Easy},
        {E_dancebattle_4key_normal, GameCategory::Extreme, Keys::Key_4, Difficulty::Normal},
        {E_dancebattle_4key_hard, GameCategory::Extreme, Keys::Key_4, Difficulty::Hard},
        {E_classic_2key_easy, GameCategory::Extreme, Keys::Key_2, Difficulty::Easy},
        {E_classic_2key_normal, GameCategory::Extreme, Keys::Key_2, Difficulty::Normal},
        {E_classic_2key_hard, GameCategory::Extreme, Keys::Key_2, Difficulty::Hard},
        {E_classic_4key_easy, GameCategory::Extreme, Keys::Key_4, Difficulty::Easy},
        {E_classic_4key_normal, GameCategory::Extreme, Keys::Key_4, Difficulty::Normal},
        {E_classic_4key_hard, GameCategory::Extreme, Keys::Key_4, Difficulty::Hard},
        {F_classic_2key_easy, GameCategory::FreeStyle, Keys::Key_2, Difficulty::Easy},
        {F_classic_2key_normal, GameCategory::FreeStyle, Keys::Key_2, Difficulty::Normal},
        {F_classic_2key_hard, GameCategory::FreeStyle, Keys::Key_2, Difficulty::Hard},
        {F_classic_4key_easy, GameCategory::FreeStyle, Keys::Key_4, Difficulty::Easy},
        {F_classic_4key_normal, GameCategory::FreeStyle, Keys::Key_4, Difficulty::Normal},
        {F_classic_4key_hard, GameCategory::FreeStyle, Keys::Key_4, Difficulty::Hard},
        {weddingparty_4key_normal, GameCategory::WeddingParty, Keys::Key_4, Difficulty::Normal},
        {loveparty_2key_normal, GameCategory::LoveParty, Keys::Key_2, Difficulty::Normal},
        {loveparty_4key_normal, GameCategory::LoveParty, Keys::Key_4, Difficulty::Normal},
        {A_LegendCrew_2key_easy, GameCategory::DanceBattle_LegendCrew, Keys::Key_2, Difficulty::Easy},
        {A_LegendCrew_2key_normal, GameCategory::DanceBattle_LegendCrew, Keys::Key_2, Difficulty::Normal},
        {A_LegendCrew_2key_hard, GameCategory::DanceBattle_LegendCrew, Keys::Key_2, Difficulty::Hard},
        {A_LegendCrew_4key_easy, GameCategory::DanceBattle_LegendCrew, Keys::Key_4, Difficulty::Easy},
        {A_LegendCrew_4key_normal, GameCategory::DanceBattle_LegendCrew, Keys::Key_4, Difficulty::Normal},
        {A_LegendCrew_4key_hard, GameCategory::DanceBattle_LegendCrew, Keys::Key_4, Difficulty::Hard},
        {A_LegendCrew_classic_2key_easy, GameCategory::DanceBattle_LegendCrew, Keys::Key_2, Difficulty::Easy},
        {A_LegendCrew_classic_2key_normal, GameCategory::DanceBattle_LegendCrew, Keys::Key_2, Difficulty::Normal},
        {A_LegendCrew_classic_2key_hard, GameCategory::DanceBattle_LegendCrew, Keys::Key_2, Difficulty::Hard},
        {A_LegendCrew_classic_4key_easy, GameCategory::DanceBattle_LegendCrew, Keys::Key_4, Difficulty::Easy},
        {A_LegendCrew_classic_4key_normal, GameCategory::DanceBattle_LegendCrew, Keys::Key_4, Difficulty::Normal},
        {A_LegendCrew_classic_4key_hard, GameCategory::DanceBattle_LegendCrew, Keys::Key_4, Difficulty::Hard},
        {O_LegendCrew_2key_easy, GameCategory::OneSide_LegendCrew, Keys::Key_2, Difficulty::Easy},
        {O_LegendCrew_2key_normal, GameCategory::OneSide_LegendCrew, Keys::Key_2, Difficulty::Normal},
        {O_LegendCrew_2key_hard, GameCategory::OneSide_LegendCrew, Keys::Key_2, Difficulty::Hard},
        {O_LegendCrew_3key_easy, GameCategory::OneSide_LegendCrew, Keys::Key_3, Difficulty::Easy},
        {O_LegendCrew_3key_normal, GameCategory::OneSide_LegendCrew, Keys::Key_3, Difficulty::Normal},
        {O_LegendCrew_3key_hard, GameCategory::OneSide_LegendCrew, Keys::Key_3, Difficulty::Hard},
        {O_LegendCrew_4key_easy, GameCategory::OneSide_LegendCrew, Keys::Key_4, Difficulty::Easy},
        {O_LegendCrew_4key_normal, GameCategory::OneSide_LegendCrew, Keys::Key_4, Difficulty::Normal},
        {O_LegendCrew_4key_hard, GameCategory::OneSide_LegendCrew, Keys::Key_4, Difficulty::Hard},
        {O_LegendCrew_classic_2key_easy, GameCategory::OneSide_LegendCrew, Keys::Key_2, Difficulty::Easy},
        {O_LegendCrew_classic_2key_normal, GameCategory::OneSide_LegendCrew, Keys::Key_2, Difficulty::Normal},
        {O_LegendCrew_classic_2key_hard, GameCategory::OneSide_LegendCrew, Keys::Key_2, Difficulty::Hard},
        {O_LegendCrew_classic_3key_easy, GameCategory::OneSide_LegendCrew, Keys::Key_3, Difficulty::Easy},
        {O_LegendCrew_classic_3key_normal, GameCategory::OneSide_LegendCrew, Keys::Key_3, Difficulty::Normal},
        {O_LegendCrew_classic_3key_hard, GameCategory::OneSide_LegendCrew, Keys::Key_3, Difficulty::Hard},
        {O_LegendCrew_classic_4key_easy, GameCategory::OneSide_LegendCrew, Keys::Key_4, Difficulty::Easy},
        {O_LegendCrew_classic_4key_normal, GameCategory::OneSide_LegendCrew, Keys::Key_4, Difficulty::Normal},
        {O_LegendCrew_classic_4key_hard, GameCategory::OneSide_LegendCrew, Keys::Key_4, Difficulty::Hard},
    });
}();

// None of all for what is no mode.
constexpr GameModeTraits TraitsOf(Gamemode mode) {
    // Goes through the rows in order, so the cost is at most 96 comparisons and the order of the
    // rows doesn't matter as long as no mode is there twice. For O_classic_3key_hard it returns
    // OneSide, Key_3 and Hard; given that category, the other overload then returns IsOneSide with
    // 6 dancers. The row is returned as a copy, so a caller may change it without touching the
    // table.
    for (const GameModeTraits& traits : GameModes)
        if (traits.Mode == mode) return traits;
    // Every member is the zero value of its enum, Mode included. A caller can tell an unknown mode
    // by comparing the returned Mode with the one it asked for: they differ unless it asked for
    // zero itself.
    return {};
}
