/*
 * Drives the dancer grades of a signed-in newcomer on running servers. The first test writes
 * levels straight into the account, lets DancerGrades work out the grade, and clears promotion
 * stages by hand to see when the next grade comes. The second plays the promotion stages found in
 * the tables by sending a perfect report for each row of the room, then asks for the result and
 * expects a clear.
 */
#include "server/DancerGrades.h"
#include "client/data/tables/PlayerTables.h"
#include "protocol/Player.h"
#include "protocol/PveIngame.h"
#include "server/Accounts.h"
#include "server/StageGame.h"
#include "tests/server/RowReport.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;

namespace {

struct DancerGradesTest : ServersFixture {
    // No experience is earned here: the level is put into the account and the grade is worked out
    // from it. The result leaves the callback through the captured local.
    UserDancerGrade Update(int64_t user, int level) {
        UserDancerGrade grade;
        Act(user, [&](Caller& caller) {
            caller.Account().Player.userInfo.Level = level;
            grade = DancerGrades::Update(caller);
        });
        return grade;
    }
    // Being static, it can be called from lambdas that capture nothing. ASSERT_TRUE returns from
    // this function alone, which keeps a stage that wasn't found from being dereferenced; the
    // calling test goes on.
    static void Clear(Caller& caller, int stageIndex) {
        auto stage = DancerGrades::FindStage(caller, stageIndex);
        ASSERT_TRUE(stage) << stageIndex;
        DancerGrades::ClearStage(caller, *stage);
    }
};

// Grades 1 and 2 end by themselves at levels 5 and 10; from 3 on, at levels 15 and 20, two groups of stages lead on.
TEST_F(DancerGradesTest, ALevelRaisesADancerOrOpensHisPromotion) {
    const int64_t user = SignIn("Newcomer");
    EXPECT_EQ(Update(user, 4).DancerGrade, 1);
    // Level 12 is past both 5 and 10, so a single call takes him from grade 1 to 3.
    EXPECT_EQ(Update(user, 12).DancerGrade, 3) << "both at once";
    EXPECT_FALSE(Update(user, 14).hasPromotionChance);
    EXPECT_TRUE(Update(user, 15).hasPromotionChance);
    GetPlayerDataRes data = Ask<GetPlayerDataRes>(user, GetPlayerDataReq());
    EXPECT_TRUE(data.PromotionInfo.IsPromotionExecute);
    EXPECT_EQ(data.PromotionInfo.PromotionInfo.PromotionGrade, 3);

    Act(user, [](Caller& caller) {
        EXPECT_FALSE(DancerGrades::FindStage(caller, 3)) << "a stage of the next promotion";
        // Both stages of the promotion are needed: after the first he is still at grade 3, and
        // with the second he reaches 4.
        Clear(caller, 1);
        EXPECT_EQ(DancerGrades::Update(caller).DancerGrade, 3);
        Clear(caller, 2);
        UserDancerGrade grade = DancerGrades::Update(caller);
        EXPECT_EQ(grade.DancerGrade, 4);
        EXPECT_FALSE(grade.hasPromotionChance) << "that one asks for another level";
    });
    EXPECT_TRUE(Update(user, 20).hasPromotionChance);
}

TEST_F(DancerGradesTest, NobodyDancesTooWellForAPromotion) {
    const int64_t user = SignIn("Newcomer");
    std::vector<int> stages;
    Act(user, [&](Caller& caller) {
        for (auto stage : caller.Tables.Rows<DancerGradePromotionStageCSVData>()) stages.push_back(stage->Index);
    });
    for (int index : stages) {
        std::vector<RoomRow> rows;
        Act(user, [&](Caller& caller) {
            auto stage = caller.Tables.Find<DancerGradePromotionStageCSVData>(index);
            // The assignment replaces the game left by the round before. The reference is to the
            // player's own stored game, so the start time set below counts for the reports.
            StageGame& game = caller.Own<StageGame>() = StageGame(
                caller, {PveType::DancerPromotion, index, stage->GameCategory, stage->GameMode, stage->MusicIndex});
            // The reports follow at once, so the song has to look as if it had been running for
            // some time.
            game.SongStart = caller.Now().AddMinutes(-10);
            rows = RoomRows::Draw(caller.Tables, game, RoomRows::PlanOf(game));
        });
        for (const RoomRow& row : rows) {
            PveIngameDancerPromotionPerMadiReq request;
            request.ExtData = Json::Write(ReportOf<DancerPromotionBasicMadiRequest>(row, Judgement::Perfect));
            EXPECT_EQ(Send(user, request), 0);
        }
        const auto result = Ask<PveIngameDancerPromotionResultRes>(user, PveIngameDancerPromotionResultReq());
        EXPECT_TRUE(result.ResultData.IsClear) << index;
    }
}

} // namespace
