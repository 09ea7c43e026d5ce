// The falling notes of rooms.
#include "server/RoomTouch.h"

using namespace Messages;

namespace {

RoomTouch::Touch ToTouch(const MaxBeatMadiNoteNode& node) {
    constexpr double Worth[] = {0, 100, 130, 1000, 12}; // for each kind; of one that is held, for each tick
    constexpr int LongestHold = 200;
    auto type = static_cast<size_t>(node.NoteType);
    bool isHold = node.NoteType == MaxBeatJudgeMentNoteType::Long;
    Require(type > 0 && type < std::size(Worth) && node.NoteLength > 0 && node.NoteLength <= (isHold ? LongestHold : 1),
            ResultCode::InvalidParameter);
    return {.Judgement = node.Judgement,
            .Worth = Worth[type] * node.NoteLength,
            .IsJudged = !isHold,
            .Length = node.NoteLength};
}

void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevMaxBeatMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    std::vector<RoomTouch::Touch> touches;
    for (const MaxBeatMadiNoteNode& node : madi->Nodes) touches.push_back(ToTouch(node));
    RoomTouch::Score(caller, game, dancer, madi->JudgementMadi, touches);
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
