#pragma once

#include <string>
#include <string_view>
#include <vector>

class Player;

// The lines of a script, with those of the scripts that it says to `do`. One that can't be done fails the test, with
// its place and the visible texts, and ends the script.
class Script {
public:
    static constexpr const char* Folder = "tests/scripts";

    explicit Script(std::string_view text, const std::string& file = "");

    // With players of its own, a new one after each `restart`. With a gate, against those servers.
    void Play(const std::string& gate) const;
    void RunWith(Player& player) const; // it can't restart

private:
    struct Line {
        std::string place, text;
    };
    using Stretch = std::vector<Line>; // from one start of the game to its end

    void Read(std::string_view text, const std::string& file);
    static void Run(const Stretch& stretch, Player& player);

    std::vector<Stretch> _stretches{1};
};
