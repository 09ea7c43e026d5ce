#pragma once

#include "server/RoomGame.h"

// What the modes have in common whose notes are touched: a dancer tells every two bars how he has hit the notes since
// the last time.
namespace RoomTouch {

struct Touch {
    ::Judgement Judgement{};
    double Worth = 0;     // in points for a Perfect
    bool IsJudged = true; // otherwise it only brings points, like the length of a note that is held
    int Length = 1;       // it takes as long as so many touches
};

std::vector<Touch> FallingNotes(const std::vector<Messages::MaxBeatMadiNoteNode>& nodes); // as they were reported

// Adds his points. A Refusal for a bar that he has told before, and for more notes than anybody can have touched by
// now.
void Score(Caller& caller, const RoomGame& game, GameDancer& dancer, int judgementMadi,
           const std::vector<Touch>& touches);

// What everybody hears of a report, in the record of the mode.
template <class Response, class Request> Response ResponseTo(const Request& madi, const GameDancer& dancer) {
    Response response;
    response.SlotIndex = dancer.SlotIndex;
    response.UserSeq = dancer.User.UserSeq;
    response.MotionIndex = madi.MotionIndex;
    response.JudgementMadi = madi.JudgementMadi;
    response.IsMissJudge = madi.IsMissJudge;
    response.TotalScore = dancer.TotalScore;
    return response;
}

// Tells with the results who has hit all notes perfectly, or has never broken his run; for both modes alike.
void AddMaxResults(Caller& caller, const RoomGame& game, std::vector<Messages::GameResultPerPlayer>& results);

// How one of the other people does in two bars, at his own skill.
struct Madi {
    int JudgementMadi = 0, MotionIndex = 0;
    double SongTime = 0; // at which it is told
    std::vector<Judgement> Judgements;
    bool IsMissJudge() const;
};
std::vector<Madi> Dance(Person& me, const RoomGame& game);

} // namespace RoomTouch
