/*
 * Keeps the words of the scripts with their functions and runs a line by its first word.
 */
#include "tests/playing/Command.h"

// A static inside a function is made at the first call, so commands defined in other files can
// register during start-up, whatever the order.
static std::map<std::string, Command::Run>& Commands() {
    static std::map<std::string, Command::Run> commands;
    return commands;
}

Command::Command(const std::string& word, Run run) {
    if (!Commands().emplace(word, run).second) throw std::logic_error("there are two commands " + word);
}

void Command::Do(Player& player, std::string_view line) {
    Words words(line);
    auto command = Commands().find(words.Take());
    if (command == Commands().end()) throw std::runtime_error("there is no such command; see docs/scripts.md");
    command->second(player, words);
    // This is known once the function has run, so its effects have already taken place.
    if (!words.IsEmpty()) throw std::runtime_error("\"" + words.TakeRest() + "\" means nothing here");
}
