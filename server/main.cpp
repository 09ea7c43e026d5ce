#include "engine/content/Files.h"
#include "server/GameServers.h"

#include <csignal>
#include <filesystem>
#include <iostream>
#include <poll.h>
#include <unistd.h>

// Plays with the local game servers:
//
//     kivendo-server GAME [ARGUMENT…]
//
// They end with the game. Meanwhile they take commands from the terminal; GameServers.h lists them.

static void TakeCommand(GameServers& servers, const std::string& line) {
    try {
        if (!line.empty()) servers.Tell(line);
    } catch (const std::exception& error) {
        std::cerr << error.what() << "\n";
    }
}

// Until nobody holds the other end of `game` any more.
static void Serve(int game, int address, const std::string& contentFolder) {
    for (int signal : {SIGINT, SIGTTIN, SIGPIPE}) std::signal(signal, SIG_IGN); // they are for the game
    GameServers servers({.worldFile = Files::DataFolder() + "/LocalServers.json", .contentFolder = contentFolder});
    std::string gate = servers.GateAddress();
    (void)!write(address, gate.data(), gate.size());
    close(address);

    pollfd inputs[] = {{game, POLLIN, 0}, {STDIN_FILENO, POLLIN, 0}};
    while (poll(inputs, 2, -1) >= 0 && !inputs[0].revents) {
        std::string line;
        if (std::getline(std::cin, line))
            TakeCommand(servers, line);
        else
            inputs[1].fd = -1; // nobody can type there
    }
}

int main(int count, char** arguments) {
    int game[2], address[2];
    if (count < 2 || pipe(game) != 0 || pipe(address) != 0) {
        std::cerr << "Say which game to play: kivendo-server GAME [ARGUMENT...]\n";
        return 1;
    }
    if (fork() == 0) {
        close(game[1]);
        close(address[0]);
        try {
            Serve(game[0], address[1], std::filesystem::path(arguments[0]).parent_path() / "downloads");
            return 0;
        } catch (const std::exception& error) {
            std::cerr << "The local servers can't start: " << error.what() << "\n";
            return 1;
        }
    }
    // The game takes this process over, and with it the open end.
    close(game[0]);
    close(address[1]);
    std::string gate(100, '\0');
    gate.resize(static_cast<size_t>(std::max<ssize_t>(read(address[0], gate.data(), gate.size()), 0)));
    close(address[0]);
    setenv("KIVENDO_GATE", gate.c_str(), 1);
    execv(arguments[1], arguments + 1);
    std::cerr << "There is no program " << arguments[1] << ".\n";
    return 1;
}
