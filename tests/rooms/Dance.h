#pragma once

#include "client/rhythm/GameSystemBase.h"
#include "tests/Player.h"

// Teaches the command "dance" a kind of dance that has no rows of arrows:
//
//     static const DanceSkill popStar(&PlayPopStar);
//
// Play touches what is due, lets one frame pass, and is called again; it says false when it doesn't know the game.
// Late: by how many seconds he touches everything too late.
class DanceSkill {
public:
    using Play = bool (*)(Player& player, GameSystemBase& game, double late);
    explicit DanceSkill(Play play) { All().push_back(play); }

    static bool PlayFrame(Player& player, GameSystemBase& game, double late) {
        return std::ranges::any_of(All(), [&](Play play) { return play(player, game, late); });
    }

private:
    static std::vector<Play>& All() {
        static std::vector<Play> all;
        return all;
    }
};
