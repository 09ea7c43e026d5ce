// The dance battles of rooms: the basic one, from one side, and extreme.
#include "server/RoomRows.h"

using namespace Messages;

namespace {

void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevBasicMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    // The reverse notes are a part of the successful ones and can't be more than these.
    Require(madi->ReverseNoteSuccessCount <= madi->SuccessNoteCount, ResultCode::InvalidParameter);
    int keyCount = RoomRows::CheckReport(
        caller, game, dancer, RoomRows::PlanOf(game),
        {madi->SkillIndex, madi->NoteViewMadi, madi->NoteLevel, madi->SuccessNoteCount, madi->Judgement});
    // Set once the report has passed the check, so that a refused one doesn't move the dancer on.
    dancer.LastSkillIndex = madi->SkillIndex;
    RidUvevBasicMadiResponse response;
    RoomRows::Score(dancer, *madi, keyCount, response);
    game.TellMadi(caller, response);
}

// Plans a person's whole song at once: one report for each row that he dances, with the time at
// which it is due.
std::vector<RoomGameMode::Report> Dance(Person& me, const RoomGame& game, const GameDancer& dancer) {
    std::vector<RoomGameMode::Report> reports;
    auto song = me.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    int nextSkillIndex = 0;
    for (const RoomRow& row : RoomRows::Draw(me.Tables, game, RoomRows::PlanOf(game))) {
        if (row.Place.skillIndex < nextSkillIndex) continue;
        Judgement judgement = RoomGameMode::DrawJudgement(me, row.KeyCount);
        // A miss costs him the following row too, except in extreme rows. After a miss at index 4
        // he goes on at 6 and row 5 gets no report; in extreme he goes on at 5.
        if (judgement == Judgement::Miss) nextSkillIndex = row.Place.skillIndex + (row.Place.isExtreme ? 1 : 2);
        RidUvevBasicMadiRequest madi;
        madi.TableIndex = row.TableIndex;
        madi.IsFinish = row.IsFinish();
        madi.MotionIndex = row.MotionIndex;
        madi.NoteViewMadi = row.Place.madi;
        madi.SkillIndex = row.Place.skillIndex;
        madi.NoteLevel = static_cast<uint8_t>(row.Place.level);
        // He hits all keys of a row or none; the judgement makes the difference between the hits.
        madi.SuccessNoteCount = judgement == Judgement::Miss ? 0 : static_cast<uint8_t>(row.KeyCount);
        madi.Judgement = static_cast<uint8_t>(judgement);
        madi.ReverseNoteLevel = dancer.ReverseNoteLevel;
        // A report is due when its bar is over: that of bar 0 after one bar's time, that of bar 3
        // after four.
        reports.push_back({(row.Place.madi + 1) * RoomRows::BarTime(*song), Json::Write(madi)});
    }
    return reports;
}

const RoomGameMode battles({GameCategory::DanceBattle, GameCategory::OneSide, GameCategory::Extreme},
                           {.ScoreMadi = &Score, .Dance = &Dance});

} // namespace
