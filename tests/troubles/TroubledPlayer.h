#pragma once

#include "tests/Player.h"
#include "tests/troubles/Appearance.h"
#include "tests/troubles/AssetHolder.h"
#include "tests/troubles/WayBack.h"

class GameServers;

// Plays flows while the servers refuse, lose and spoil each of their requests in turn, or break off. After each of
// these he must find his way back by himself, and what he owns must be what the servers know. After the loss of a
// change his screens must show what somebody sees there who has just signed in.
//
// To see what he goes through, look at one trouble in a script of your own: `server drop Purchase.PurchaseShopProduct`,
// and the lines of the flow.
class TroubledPlayer {
public:
    // The messages that he knows have had all troubles elsewhere.
    TroubledPlayer(Player& player, const std::vector<std::string>& knownMessages);
    void Play(const Flow& flow);
    const std::set<std::string>& Changes() const { return _changes; } // that he has tried

private:
    struct Trouble {
        const char* name;
        std::string command; // to the servers, before the message and behind it
        std::string values;
        bool isLate = false; // he learns of it only when the time is over
        bool endsSession = false;
    };
    static std::vector<Trouble> TroublesOf(const std::string& message, bool isLast);

    std::vector<std::string> PlayInPeace(const Flow& flow); // returns the messages that were asked
    void Meet(const Flow& flow, const std::string& message, const Trouble& trouble);
    void PlayInto(const Flow& flow, const std::string& message, const Trouble& trouble);
    void PlayUntilStruck(const Flow& flow);
    void PassTimeout();

    bool Try(const std::function<void()>& part); // what goes wrong fails the test, but not what comes after it
    void Begin(const Flow& flow, const std::function<void()>& play);
    void Enter(const Flow& flow);
    void GoBackInTime();
    void LoadAgain();
    void Do(const std::vector<std::string>& lines);
    void ExpectUpToDate();
    Appearance::Look LookAround();
    void ExpectNothingOld(const Flow& flow, const Appearance::Look& left);
    std::vector<Appearance::Look> LookAgain(const Flow& flow); // at each step

    Player& _player;
    GameServers& _servers;
    WayBack _wayBack;
    AssetHolder _assets;
    std::set<std::string> _met; // messages that had all troubles
    std::set<std::string> _changes;
    std::vector<std::string> _opening; // the lines of the flow before
    std::string _firstChange;          // which gets lost there
};
