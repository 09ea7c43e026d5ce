/*
 * Turns the text of a script into stretches of lines, cut at each "restart", and plays them
 * through Command::Do. Reading comes first and as a whole, so a missing script is reported before
 * anything is played. Play hands all stretches but the last to Player::PlayEarlier and runs the
 * last with a player of its own, while RunWith uses the caller's. After each line the status bar
 * is compared with the player's data.
 */
#include "tests/playing/Script.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/app/Engine.h"
#include "engine/content/Files.h"
#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/device/local/Aim.h"
#include "engine/ui/TextLabel.h"
#include "tests/playing/Command.h"
#include "tests/playing/Sight.h"

#include <gtest/gtest.h>

Script::Script(std::string_view text, const std::string& file) { Read(text, file); }

void Script::Read(std::string_view text, const std::string& file) {
    int number = 0;
    for (const std::string& whole : Text::Split(text, "\n")) {
        // Counts blank lines and remarks too, so that the place agrees with the file.
        Line line{(file.empty() ? "line " : file + ":") + std::to_string(++number), Text::Trim(whole)};
        if (line.text.empty() || line.text.starts_with('#')) continue;
        if (line.text == "restart") {
            _stretches.emplace_back();
        } else if (Words words(line.text); words.Skip("do")) {
            const std::string other = Files::Join(Folder, words.TakeRest() + ".txt");
            std::optional<std::string> lines = Files::Read(other);
            if (!lines) throw std::runtime_error(line.place + ": there is no script " + other);
            // Adds to the stretches of the caller. A "restart" in the other script therefore cuts
            // this one as well, and the lines that follow here belong to the new stretch.
            Read(*lines, other);
        } else {
            _stretches.back().push_back(line);
        }
    }
}

void Script::Play(const std::string& gate) const {
    // There is always at least one stretch, so a script without "restart" skips this loop. A
    // stretch that fails ends the play, since later ones build on what it leaves.
    for (size_t i = 0; i + 1 < _stretches.size(); ++i)
        if (!Player::PlayEarlier([&](Player& player) { Run(_stretches[i], player); }, gate)) return;
    Player player(gate);
    Run(_stretches.back(), player);
}

void Script::RunWith(Player& player) const {
    if (_stretches.size() > 1) throw std::logic_error("only a script file can restart; C++ has Player::PlayEarlier");
    Run(_stretches.front(), player);
}

// What the status bar says of the player, while it shows.
static void CheckStatusBar(Player& player) {
    constexpr float Moment = 0.5f;
    auto find = [](const char* path, const std::string& wanted) {
        // With no such object active, or none visible, nothing is wrong: the bar is checked only
        // where it shows.
        for (const Ref<SceneObject>& object : Aim::FindActive(path))
            if (const auto label = object->GetComponent<TextLabel>();
                label->Text() != wanted && Sight::IsVisible(*object))
                return std::string(path) + " shows " + label->Text() + " for " + wanted;
        return std::string();
    };
    // Lives outside the lambda, so that the exception can name what the last try found.
    std::string fault;
    auto isTrue = [&] {
        const PlayerInfo& own = NetDataManager::PlayerData();
        fault = find("StatusBar/Den/Amount", Format("{0:n0}", own.Den())) +
                find("StatusBar/Ruby/Amount", Format("{0:n0}", own.Ruby())) +
                find("StatusBar/Condition/Value", Format("{0}%", own.Ap));
        return fault.empty();
    };
    // The labels get half a second to follow the data.
    if (!player.WaitAtMost(Moment, isTrue)) throw std::runtime_error(fault);
}

void Script::Run(const Stretch& stretch, Player& player) {
    for (const Line& line : stretch) {
        try {
            Command::Do(player, line.text);
            if (!Engine::IsQuitting()) CheckStatusBar(player);
        } catch (const std::exception& error) {
            ADD_FAILURE() << line.place << ", " << line.text << ": " << error.what()
                          << "\non the screen: " << Text::Join(player.VisibleTexts(), " | ");
            // Later lines rely on this one, so they would only fail in its wake.
            return;
        }
    }
}
