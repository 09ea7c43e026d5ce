#pragma once

#include "server/RoomRows.h"
#include "server/StageGame.h"

// The rows of arrows that somebody dances alone.
namespace StageRows {

constexpr int PointsOfRoom = 10; // for each that a dance in a room brings

// Counts a reported row for him, and tells what it has brought. A Refusal for one that he can't have danced.
template <class Response, class Madi>
Response Score(Caller& caller, StageGame& game, const SkillPlan& plan, const Madi& madi) {
    GameDancer& player = game.Player();
    const int keyCount = RoomRows::CheckReport(
        caller, game, player, plan,
        {madi.SkillIndex, madi.NoteViewMadi, madi.NoteLevel, madi.SuccessNoteCount, madi.Judgement});
    player.LastSkillIndex = madi.SkillIndex;
    const auto judgement = static_cast<Judgement>(madi.Judgement);
    const double score =
        RoomRows::Score(player, keyCount, madi.SuccessNoteCount, madi.IsFinish, judgement, PointsOfRoom);
    player.Count(judgement, static_cast<int64_t>(score));
    Response response;
    response.MotionIndex = madi.MotionIndex;
    response.NoteViewMadi = madi.NoteViewMadi;
    response.SkillIndex = madi.SkillIndex;
    response.Judgement = madi.Judgement;
    response.XPerfectCount = player.XPerfectCount;
    response.SuccessNoteCount = madi.SuccessNoteCount;
    response.TotalScore = player.TotalScore;
    return response;
}

} // namespace StageRows
