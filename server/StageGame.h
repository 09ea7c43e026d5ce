#pragma once

#include "server/Condition.h"
#include "server/GameServers.h"
#include "server/RoomGame.h"

// The stage that a user dances alone, from its preparation to the end of its connection. To RoomRows and RoomTouch it
// is a game like those of rooms, with him as its only dancer. Each content has its half in server/families/stages/, and
// says what a bar is worth and what the result brings:
//
//     static void PrepareStart(Caller& caller, const PveWaitingPrepareStart…Req& request, … answer) {
//         …                                                                   // refuses what he may not dance yet
//         StageGame::Prepare(caller, {PveType::StarAcademy, row->Index, …}, row->Condition, answer);
//     }
//     static void ReportMadi(Caller& caller, const PveIngame…PerMadiReq& request, … answer) {
//         StageGame& game = StageGame::Of(caller, PveType::StarAcademy);
//         const int keyCount = RoomRows::CheckReport(caller, game, game.Player(), plan, report);
//         …
//     }
//     static void Result(…) { game.CheckSongIsOver(caller); game.End(); … }
struct StageGame : RoomGame {
    RECORD(StageGame, RoomGame)
    struct Stage {
        PveType Type{};
        int Id = 0; // of its own content
        GameCategory Category{};
        Gamemode Mode{};
        int MusicIndex = 0; // 0 where nobody dances
        bool operator==(const Stage&) const = default;
    };
    Stage Prepared;
    DateTime PreparedAt;
    bool HasEnded = false; // its result is known

    static bool IsPaid(Caller& caller, const Stage& stage); // it was prepared before, but never began
    // Who prepares another stage gives the last one up. A dance takes condition points, unless it is paid.
    template <class Answer> static void Prepare(Caller& caller, const Stage& stage, int conditionCost, Answer& answer) {
        Condition condition(caller);
        if (!IsPaid(caller, stage)) condition.Spend(conditionCost);
        answer.Ap = condition.Points();
        answer.ApRemainSec = condition.RemainSec();
        Prepare(caller, stage, answer);
    }
    template <class Answer> static void Prepare(Caller& caller, const Stage& stage, Answer& answer) {
        caller.Own<StageGame>() = StageGame(caller, stage);
        answer.PveConnectInfo = {"127.0.0.1", caller.Servers.Port(NetServiceType::Pve)};
    }

    StageGame() = default;
    StageGame(Caller& caller, const Stage& stage);
    static StageGame& Of(Caller& caller, PveType type); // a Refusal unless such a stage has begun
    GameDancer& Player() { return Dancers.front(); }
    void End(); // a Refusal for a second result
};
