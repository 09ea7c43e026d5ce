#include "engine/content/DataFolderLock.h"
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
    for (int signal : {SIGINT, SIGHUP, SIGTERM, SIGTTIN, SIGPIPE})
        std::signal(signal, SIG_IGN); // they are for the game
    DataFolderLock lock("LocalServers");
    GameServers servers({.worldFile = Files::DataFolder() + "/LocalServers.json", .contentFolder = contentFolder});
    const std::string gate = servers.GateAddress();
    (void)!write(address, gate.data(), gate.size());
    close(address);

    std::setvbuf(stdin, nullptr, _IONBF, 0); // poll sees no lines that wait in a buffer
    pollfd inputs[] = {{game, POLLIN, 0}, {STDIN_FILENO, POLLIN, 0}};
    while (poll(inputs, 2, -1) >= 0 && !inputs[0].revents) {
        std::string line;
        if (std::getline(std::cin, line))
            TakeCommand(servers, line);
        else
            inputs[1].fd = -1; // nobody can type there
    }
}

// Tells the game where its servers are, once they run.
static bool HandOver(int address) {
    std::string gate(200, '\0');
    gate.resize(static_cast<size_t>(std::max<ssize_t>(read(address, gate.data(), gate.size()), 0)));
    close(address);
    if (gate.empty()) return false;
    setenv("KIVENDO_GATE", gate.c_str(), 1);
    std::cout << "The gate of the local servers is " << gate << ". A second game meets this one there:\n"
              << "    KIVENDO_GATE=" << gate << " XDG_DATA_HOME=~/kivendo-second ./play" << std::endl;
    return true;
}

int main(int count, char** arguments) {
    if (count < 2) {
        std::cerr << "Say which game to play: kivendo-server GAME [ARGUMENT...]\n";
        return 1;
    }
    int game[2], address[2];
    const pid_t servers = pipe(game) == 0 && pipe(address) == 0 ? fork() : -1;
    if (servers < 0) {
        std::perror("The local servers can't start");
        return 1;
    }
    if (servers == 0) {
        close(game[1]);
        close(address[0]);
        try {
            Serve(game[0], address[1], std::filesystem::path(arguments[0]).parent_path() / "downloads");
            return 0;
        } catch (const DataFolderLock::InUse& error) {
            std::cerr << error.what() << "\n";
            return 1;
        } catch (const std::exception& error) {
            std::cerr << "The local servers can't start: " << error.what() << "\n";
            return 1;
        }
    }
    // The game takes this process over, and with it the open end.
    close(game[0]);
    close(address[1]);
    if (!HandOver(address[0])) return 1; // the servers have said why
    execv(arguments[1], arguments + 1);
    std::cerr << "There is no program " << arguments[1] << ".\n";
    return 1;
}
