#pragma once

#include "client/data/tables/MusicTables.h"
#include "protocol/GameCategories.h"
#include "protocol/GameRoom.h"
#include "protocol/Ingame.h"
#include "server/DancerSkills.h"
#include "server/Person.h"

// Somebody who dances in a room.
struct GameDancer {
    RECORD(GameDancer)
    Messages::UserSimple User;
    uint8_t SlotIndex = 0;
    ::TeamColor TeamColor{};
    uint8_t ReverseNoteLevel = 0;
    DancerSkills Skills;
    bool HasEnded = false;

    int64_t TotalScore = 0;
    Messages::Judgements Judgements;
    Judgement LastJudgement = Judgement::Invalid;
    int XPerfectCount = 0;     // how often Perfect followed on Perfect
    int LongestPerfectRun = 0; // in Perfects: two in a row are 2
    int LastSkillIndex = -1;   // that he has reported
    int TouchCount = 0;        // likewise, where notes are touched; a note that is held counts for its length

    void Count(Judgement judgement, int64_t score);
};

// A running dance, from the moment in which all were called to it.
struct RoomGame {
    RECORD(RoomGame)
    int RoomId = 0;
    Messages::RoomSimpleOptions Options;
    Messages::PreStartGameRoomNtf Start; // song, seed, stage and formation
    std::vector<GameDancer> Dancers;
    std::vector<int64_t> Loading; // who was called to it and hasn't loaded it yet, observers too
    DateTime SongStart;           // none until all have

    bool HasStarted() const { return SongStart.ticks > 0; }
    double SongTime(const Caller& caller) const { return (caller.Now() - SongStart).TotalSeconds(); }
    void CheckSongIsOver(Caller& caller) const; // a Refusal while nobody can be through
    int RowsOf(int judgements) const;           // what rewards go by: eight touched notes are worth one row
    KeyNoteType NoteType() const { return TraitsOf(Options.GameMode).NoteType; }
    KeyNoteDifficulty Difficulty() const { return TraitsOf(Options.GameMode).Difficulty; }
    GameDancer* Find(int64_t userSeq); // none for who doesn't dance
    const GameDancer* Find(int64_t userSeq) const { return const_cast<RoomGame*>(this)->Find(userSeq); }

    template <class Response> void TellMadi(Caller& caller, const Response& response) const { // to all in the room
        TellMadi(caller, Json::Write(response));
    }

private:
    void TellMadi(Caller& caller, std::string extData) const;
};

// What the servers know of a kind of dance; each has its own in server/families/modes/:
//
//     static const RoomGameMode freeStyle({GameCategory::FreeStyle}, {.ScoreMadi = &Score, .Dance = &Dance});
class RoomGameMode {
public:
    struct Report {
        double songTime; // at which it is sent
        std::string extData;
    };
    struct Rules {
        // A dancer reports a bar: scores it and tells everybody. A Refusal for what he can't have danced.
        void (*ScoreMadi)(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData);
        // All that one of the other people will report of a song.
        std::vector<Report> (*Dance)(Person& me, const RoomGame& game, const GameDancer& dancer);
        // Where a mode has more to say: what a late observer learns; dancers besides the players, and other ranks; what
        // it gives in place of star coins; and a whole result of its own, for one user.
        std::string (*LateData)(Caller& caller, const RoomGame& game) = nullptr;
        void (*AddResults)(Caller& caller, const RoomGame& game,
                           std::vector<Messages::GameResultPerPlayer>& results) = nullptr;
        std::string (*Reward)(Caller& dancer, const RoomGame& game) = nullptr;
        std::string (*Result)(Caller& user, const RoomGame& game) = nullptr;
    };
    RoomGameMode(std::initializer_list<GameCategory> categories, Rules rules);
    static const Rules& Of(GameCategory category); // a Refusal for one that nobody can dance yet

    // How one of the other people does a row with so many keys: at his own skill, and sometimes he misses.
    static Judgement DrawJudgement(Person& me, int keyCount);
};
