#pragma once

#include "tests/Player.h"
#include "tests/troubles/Flow.h"

#include <set>

class GameServers;

// Plays flows while the servers refuse, lose and spoil each of their requests in turn, or break off. After each of
// these he must find his way back by himself: he confirms what he is told, uses the buttons and keys that lead back,
// and signs in again where the game has led him to the title. What he owns then must be what the servers know.
class TroubledPlayer {
public:
    TroubledPlayer(Player& player, const std::vector<std::string>& knownMessages);
    void Play(const Flow& flow);

    bool Try(const std::function<void()>& part); // what goes wrong fails the test, but not what comes after it
    void Attempt(const Flow& flow, const std::function<void()>& play); // from the same state of the world each time
    void Do(const std::vector<std::string>& lines);
    void Return(const Flow& flow); // to where the flow has begun, or to the lobby, as a person would find it

private:
    struct Trouble {
        const char* name;
        std::string command; // to the servers, before the message and behind it
        std::string values;
        bool isLate = false; // he learns of it only when the time is over
        bool endsSession = false;
    };
    std::vector<Trouble> TroublesOf(const std::string& message, bool isLast) const;

    void Meet(const Flow& flow, const std::string& message, const Trouble& trouble);
    void PlayInto(const Flow& flow, const std::string& message, const Trouble& trouble);
    void PlayUntilStruck(const Flow& flow);

    void Enter(const Flow& flow);
    void Settle();
    void Confirm();
    void SignInAgain();            // at the title
    void LoadAgain();              // what the servers know, as a new login would
    std::string FindDifferences(); // between what the client shows of his things and what the servers know

    Player& _player;
    GameServers& _servers;
    std::set<std::string> _met; // messages that had all troubles
};
