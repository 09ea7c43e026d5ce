// The dances of rooms in which notes pop up on a field.
#include "server/RoomTouch.h"

using namespace Messages;

namespace {

// The client's number for a line that is traced is the one that the list calls a finish; this mode has no finishes.
constexpr PopStarNoteNodeType TracedLine = PopStarNoteNodeType::Finish;

RoomTouch::Touch TouchOf(const RidUvevPopstarMadiNoteNode& node) {
    constexpr int LongestLine = 64; // more than a page has
    Require(node.NodeType > PopStarNoteNodeType::None && node.NodeType <= TracedLine && node.NoteLength > 0 &&
                node.NoteLength <= LongestLine,
            ResultCode::InvalidParameter);
    if (node.NodeType == TracedLine)
        return {node.Judgement, 10.0 * node.NoteLength, /*IsJudged=*/false, node.NoteLength};
    constexpr double Worth[] = {0, 100, 130, 160, 80}; // normal, slide, hold, traced
    return {node.Judgement, Worth[static_cast<int>(node.NodeType)]};
}

void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevPopstarMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    std::vector<RoomTouch::Touch> touches;
    std::ranges::transform(madi->Nodes, std::back_inserter(touches), TouchOf);
    RoomTouch::Score(caller, game, dancer, madi->JudgementMadi, touches);
    game.TellMadi(caller, RoomTouch::ResponseTo<RidUvevPopstarMadiResponse>(*madi, dancer));
}

std::vector<RoomGameMode::Report> Dance(Person& me, const RoomGame& game, const GameDancer&) {
    std::vector<RoomGameMode::Report> reports;
    for (const RoomTouch::Madi& madi : RoomTouch::Dance(me, game)) {
        RidUvevPopstarMadiRequest request;
        request.MotionIndex = madi.MotionIndex;
        request.JudgementMadi = madi.JudgementMadi;
        request.IsMissJudge = madi.IsMissJudge();
        for (Judgement judgement : madi.Judgements)
            request.Nodes.push_back({PopStarNoteNodeType::Normal, judgement, 1});
        reports.push_back({madi.SongTime, Json::Write(request)});
    }
    return reports;
}

const RoomGameMode popStar({GameCategory::Popstar},
                           {.ScoreMadi = &Score, .Dance = &Dance, .AddResults = &RoomTouch::AddMaxResults});

} // namespace
