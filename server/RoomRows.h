#pragma once

#include "client/rhythm/notes/SkillPlan.h"
#include "server/RoomGame.h"

// A row of arrows of a room's song, and the move to it, as every client draws them.
struct RoomRow {
    SkillPlan::Place Place;
    int KeyCount = 0, TableIndex = 0, MotionIndex = 0;

    bool IsFinish() const { return Place.IsFinish() || Place.IsExtremeFinish(); }
};

// What the modes with rows have in common.
namespace RoomRows {

double BarTime(const MusicCSVData& song); // seconds
SkillPlan PlanOf(const RoomGame& game);   // of the battles, also extreme ones
std::vector<RoomRow> Draw(ServerTables& tables, const RoomGame& game, const SkillPlan& plan);

// What a dancer reports of a row.
struct Report {
    int SkillIndex, NoteViewMadi, NoteLevel, SuccessNoteCount, Judgement;
};
// How many keys the row has. A Refusal for one that the song hasn't, that hasn't come yet, or that he has reported
// before.
int CheckReport(Caller& caller, const RoomGame& game, const GameDancer& dancer, const SkillPlan& plan,
                const Report& report);

int GetNoteLevel(Caller& caller, const RoomGame& game, const SkillPlan& plan, int skillIndex); // a Refusal likewise

// Long rows are worth more for each of their keys, and so is each Perfect that follows on another one.
double Score(int keyCount, int successNoteCount, bool isFinish, Judgement judgement, int xPerfectCount);
// The same for a dancer's next row, with his skills, where a point is worth so many.
double Score(GameDancer& dancer, int keyCount, int successNoteCount, bool isFinish, Judgement judgement, int worth = 1);
// Counts it for him, and tells what everybody will hear of it.
void Score(GameDancer& dancer, const Messages::RidUvevBasicMadiRequest& madi, int keyCount,
           Messages::RidUvevBasicMadiResponse& response);

} // namespace RoomRows
