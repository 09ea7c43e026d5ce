// The falling notes of rooms.
#include "server/RoomTouch.h"

using namespace Messages;

namespace {

// Turns falling-note reports into the touches that RoomTouch scores, and writes such reports for a
// computer-led person. The parsed request supplies the bar and its notes; after scoring, the
// answer is built from the request and the updated dancer, so the order matters. Results are left
// to the shared RoomTouch code.
void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevMaxBeatMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    RoomTouch::Score(caller, game, dancer, madi->JudgementMadi, RoomTouch::FallingNotes(madi->Nodes));
    auto response = RoomTouch::ResponseTo<RidUvevMaxBeatMadiResponse>(*madi, dancer);
    response.HasFinishNote = madi->HasFinishNote;
    game.TellMadi(caller, response);
}

std::vector<RoomGameMode::Report> Dance(Person& me, const RoomGame& game, const GameDancer&) {
    std::vector<RoomGameMode::Report> reports;
    for (const RoomTouch::Madi& danced : RoomTouch::Dance(me, game)) {
        RidUvevMaxBeatMadiRequest madi;
        madi.MotionIndex = danced.MotionIndex;
        madi.JudgementMadi = danced.JudgementMadi;
        // Each drawn judgement stands for one short note of length 1; longer notes are not
        // produced here.
        for (Judgement judgement : danced.Judgements)
            madi.Nodes.push_back({MaxBeatJudgeMentNoteType::Short, judgement, /*NoteLength=*/1});
        madi.IsMissJudge = danced.IsMissJudge();
        reports.push_back({danced.SongTime, Json::Write(madi)});
    }
    return reports;
}

const RoomGameMode maxBeat({GameCategory::MaxBeat},
                           {.ScoreMadi = &Score, .Dance = &Dance, .AddResults = &RoomTouch::AddMaxResults});

} // namespace
