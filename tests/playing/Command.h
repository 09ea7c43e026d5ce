#pragma once

#include "tests/Player.h"
#include "tests/playing/Words.h"

// Teaches scripts a word. A feature that needs one defines it in its own folder of tests:
//
//     static const Command dance("dance", [](Player& player, Words& words) { DanceBars(player, words.TakeNumber()); });
//
// An error fails the script at that line. So do words that are left over.
class Command {
public:
    using Run = void (*)(Player& player, Words& words);
    Command(const std::string& word, Run run);

    static void Do(Player& player, std::string_view line);
};
