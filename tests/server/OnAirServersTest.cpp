/*
 * Dances shows against the test servers and checks what comes back at the end: whether the show is
 * cleared, which stage follows and what is paid. One way earns the score row by row with reports
 * and the clock, the other writes a finished score into the StageGame and asks for the result at
 * once. Both set the account's stage and build the StageGame within an Act before a request is
 * sent, as the requests are answered from that state.
 */
#include "client/data/tables/BroadcastTables.h"
#include "protocol/Player.h"
#include "protocol/PveIngame.h"
#include "protocol/PveWaiting.h"
#include "server/ShowSponsors.h"
#include "server/StageGame.h"
#include "tests/server/RowReport.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;

namespace {

struct OnAirServers : ServersFixture {
    // Dances a show as well as that in every row, and stops when it has earned enough or the song is over.
    ShowDancerResultData Dance(int stage, Judgement judgement) {
        // The rows and times are carried out of the Act, because the reports are sent after it,
        // one request for each.
        std::vector<RoomRow> rows;
        double barTime = 0, end = 0;
        int64_t clearScore = 0;
        Act(user, [&](Caller& caller) {
            caller.Account().Player.StageIndex = stage;
            // One test dances the last stages twice with the same user, so the sponsors of the
            // dance before are dropped.
            caller.Own<ShowSponsors>() = {};
            auto row = caller.Tables.Find<ShowDancerCSVData>(stage);
            StageGame& game = caller.Own<StageGame>() =
                StageGame(caller, {PveType::ShowDancer, stage, row->Category, row->Mode, row->MusicIndex});
            game.SongStart = caller.Now();
            SkillPlan plan = RoomRows::PlanOf(game);
            if (row->Category == GameCategory::OneSide) plan.finishMadiCount = 4;
            rows = RoomRows::Draw(caller.Tables, game, plan);
            auto song = caller.Tables.Find<MusicCSVData>(row->MusicIndex);
            barTime = RoomRows::BarTime(*song);
            end = song->EndMadi * barTime;
            clearScore = row->ClearScore;
        });
        double time = 0;
        int64_t gifts = 0, score = 0;
        int restUntil = 0;
        reactionTimes = 0;
        for (const RoomRow& row : rows) {
            // After a reaction time in madi 10 the rows up to 15 are skipped, and 16 is the next
            // to be reported.
            if (row.Place.madi <= restUntil) continue;
            // A row is reported when its bar is over: with bars of 2 seconds, madi 4 is sent at
            // second 10. The exchange passes only what is left since the last report, so skipped
            // rows are waited for as well.
            const double next = (row.Place.madi + 1) * barTime;
            Pass(static_cast<float>(next - std::exchange(time, next)));
            auto answer = Ask<PveIngameShowDancerPerMadiRes>(user, Report(row, judgement));
            auto madi = Json::Read<ShowDancerBasicMadiResponse>(answer.ExtData);
            if (madi.IsReactionTime) {
                ++reactionTimes;
                restUntil = row.Place.madi + 5;
                EXPECT_GE(madi.ReactionTimeGauge, 1);
            }
            // TotalScore is taken as it comes, while the balloons of each answer are summed up
            // here and added to it.
            for (const ShowDancerBalloonInfo& balloon : madi.Targets) gifts += balloon.Score;
            score = madi.TotalScore + gifts;
            if (score >= clearScore) break;
        }
        // Whoever falls short waits for the song's end and a second more. The max keeps a last row
        // beyond the end from turning the clock back.
        if (score < clearScore) Pass(static_cast<float>(std::max(end - time, 0.0) + 1));
        return Ask<PveIngameShowDancerResultRes>(user, PveIngameShowDancerResultReq()).ResultData;
    }
    static PveIngameShowDancerPerMadiReq Report(const RoomRow& row, Judgement judgement) {
        PveIngameShowDancerPerMadiReq request;
        request.ExtData = Json::Write(ReportOf<ShowDancerBasicMadiRequest>(row, judgement));
        return request;
    }

    // The result of a show whose notes or rows were all danced perfectly.
    ShowDancerResultData Clear(int stage, int perfectCount = 0) {
        Act(user, [&](Caller& caller) {
            caller.Account().Player.StageIndex = stage;
            const auto row = caller.Tables.Find<ShowDancerCSVData>(stage);
            StageGame& game = caller.Own<StageGame>() =
                StageGame(caller, {PveType::ShowDancer, stage, row->Category, row->Mode, row->MusicIndex});
            game.SongStart = caller.Now();
            // No row is reported, so the score has to reach the table's ClearScore exactly here
            // for the result to be a clear one.
            game.Player().TotalScore = row->ClearScore;
            game.Player().Judgements.PerfectCount = perfectCount;
        });
        return Ask<PveIngameShowDancerResultRes>(user, PveIngameShowDancerResultReq()).ResultData;
    }

    const int64_t user = SignIn("Veteran");
    // Each Dance starts it at 0, so it tells of the latest one.
    int reactionTimes = 0;
};

TEST_F(OnAirServers, LetABeginnerClearTheFirstShowAndOnlyAGoodDancerTheLast) {
    ShowDancerResultData first = Dance(1, Judgement::Great);
    EXPECT_TRUE(first.IsClear);
    EXPECT_EQ(first.StageId, 2) << "the next one";
    EXPECT_GT(reactionTimes, 0);
    ShowDancerResultData last = Dance(39, Judgement::Cool);
    EXPECT_FALSE(last.IsClear);
    EXPECT_EQ(last.StageId, 39);
    EXPECT_TRUE(Dance(39, Judgement::Perfect).IsClear);
}

TEST_F(OnAirServers, PayForEightFallingNotesAsForARowOfArrows) {
    constexpr int Arrows = 3, Falling = 4, Rows = 30;
    // Thirty rows of arrows stand against 8 * 30 = 240 single notes, and both must earn the same
    // experience.
    const ShowDancerResultData rows = Clear(Arrows, Rows), notes = Clear(Falling, 8 * Rows);
    EXPECT_EQ(notes.AddExp, rows.AddExp);
    EXPECT_EQ(notes.AddBonusExp, rows.AddBonusExp);
    EXPECT_LT(notes.AddBonusGold, notes.AddGold) << "as where arrows are danced";
}

TEST_F(OnAirServers, LetTheLastShowBeDancedAgain) {
    constexpr int Last = 40;
    const ShowDancerResultData result = Clear(Last);
    EXPECT_TRUE(result.IsClear);
    EXPECT_EQ(result.StageId, Last);

    // Stage 41 lies behind the last one, and the player data must bring it back to 40.
    Act(user, [](Caller& caller) { caller.Account().Player.StageIndex = Last + 1; }); // as older worlds have it
    EXPECT_EQ(Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).StageIndex, Last);
}

} // namespace
