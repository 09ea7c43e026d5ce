/*
 * Tests which promotion stages count as open or cleared, when the player is notified, which
 * missions a stage's targets make, and how the stage popup recovers when the server knows of an
 * open stage that the client has forgotten. The server time and the player's grade live in
 * NetDataManager and are shared, so the tests of the net data set what they depend on before they
 * ask. The last test plays scripts through a Player instead of calling the net data.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"
#include "tests/Player.h"

#include <gmock/gmock.h>

using DancerGradePromotionUtility::GetStageMissionList;
using DancerGradePromotionUtility::MissionInfo;
using enum DancerGradePromotionUtility::PromotionMissionType;
using testing::ElementsAre;
using testing::IsEmpty;

// Reads the time that the tests set, so an expiry made from it moves with SetServerTime() and not
// with the clock of the machine.
static DateTime Now() { return NetDataManager::ServerTime(); }

TEST(DancerGradePromotionNetData, AStageIsOpenUntilItsTimeIsOverOrItIsCleared) {
    NetDataManager::SetServerTime(DateTime(2030, 1, 1));
    NetDataManager::PlayerData().DancerGrade = 3;
    DancerGradePromotionNetData promotion;
    promotion.SetPromotionData({.IsPromotionExecute = true, .PromotionInfo = {.PromotionGrade = 3}});
    promotion.SetPromotionStage({.DancerGrade = 3, .StageIndex = 1, .StageExpireDtTicks = Now().AddHours(1).ticks});
    EXPECT_TRUE(promotion.IsOpenPromotionStage(3, 1));
    EXPECT_FALSE(promotion.IsOpenPromotionStage(3, 2)) << "no ticket was used for it";
    EXPECT_FALSE(promotion.IsOpenPromotionStage(4, 1)) << "it belongs to another grade";

    // The stage was opened at midnight and ends at one o'clock. Now it is two, so it counts as
    // closed although its entry is still in the list.
    NetDataManager::SetServerTime(Now().AddHours(2));
    EXPECT_FALSE(promotion.IsOpenPromotionStage(3, 1));
    // The same grade and stage again: the entry is replaced, not added, which is why the list
    // still has a size of 1 below. A cleared stage isn't open any more.
    promotion.SetPromotionStage({.DancerGrade = 3, .StageIndex = 1, .IsClear = true});
    EXPECT_TRUE(promotion.IsClearPromotionStage(3, 1));
    EXPECT_FALSE(promotion.IsOpenPromotionStage(3, 1));
    EXPECT_EQ(promotion.PromotionStageInfoList.size(), 1);

    // With the player at grade 3, stage 77 of grade 2 counts as cleared without an entry. Grade 4
    // lies above, so it would need one.
    EXPECT_TRUE(promotion.IsClearPromotionStage(2, 77)) << "all that lies below the player's grade";
    EXPECT_FALSE(promotion.IsClearPromotionStage(4, 1));
}

TEST(DancerGradePromotionNetData, ARiseBeginsANewListAndTellsThePlayerAnew) {
    NetDataManager::PlayerData().DancerGrade = 3;
    DancerGradePromotionNetData promotion;
    promotion.SetPromotionExecute(true);
    promotion.SetPromotionStage({.DancerGrade = 3, .StageIndex = 1, .IsClear = true});
    EXPECT_TRUE(promotion.HasNotification());
    // Stands for a player who has been notified. Switching the promotion on and off afterwards at
    // the same grade must not drop the cleared stage.
    promotion.IsFirstNotification = false;
    promotion.SetPromotionExecute(true);
    promotion.SetPromotionExecute(false);
    EXPECT_EQ(promotion.PromotionStageInfoList.size(), 1) << "the same grade keeps it";

    // The rise from 3 to 4 alone brings no notification. It takes the next
    // SetPromotionExecute(true), and by then the entry of grade 3 is gone.
    NetDataManager::PlayerData().DancerGrade = 4;
    promotion.CheckDancerGradePromotionNotification(/*isDancerGradeUp=*/true);
    EXPECT_FALSE(promotion.HasNotification()) << "nothing is open";
    promotion.SetPromotionExecute(true);
    EXPECT_TRUE(promotion.HasNotification());
    EXPECT_THAT(promotion.PromotionStageInfoList, IsEmpty());
}

TEST(DancerGradePromotionUtility, AStageHasAMissionForEachTarget) {
    // A target that is left at zero makes no mission, so an empty row gives an empty list.
    // ElementsAre also checks the order: Score comes before Great.
    EXPECT_THAT(GetStageMissionList({.Perfect = 500}), ElementsAre(MissionInfo{Perfect, 500}));
    EXPECT_THAT(GetStageMissionList({.Score = 9, .Great = 2}),
                ElementsAre(MissionInfo{Score, 9}, MissionInfo{Great, 2}));
    EXPECT_THAT(GetStageMissionList({}), IsEmpty());
}

// The client may not know of it, such as after an answer that came too late.
TEST(PopDancerGradePromotionStage, AsksAnewWhenTheStageIsOpenAlready) {
    Player player;
    player.Do(R"(given Challenger
                 signed in
                 tap Promotion
                 tap Stage/"Dance battle"
                 tap Confirm
                 server refuse PveWaiting.PrepareStartDancerPromotion 4
                 tap MessageBox/$msg_btn_confirm
                 tap MessageBox/$msg_btn_confirm
                 tap Close)");
    // Empties the client's list only and leaves the server as it is. The popup therefore starts
    // from its first text again, the server's refusal shows up as a message, and once that is
    // confirmed the popup has the second text, as for a stage that is open.
    NetDataManager::DancerGradePromotionNetData().PromotionStageInfoList.clear();
    player.Do(R"(tap Stage/"Dance battle"
                 see $dancergrade_promotion_popup_des1
                 tap Confirm
                 tap MessageBox/$msg_btn_confirm
                 see $dancerdancer_promotionstage_ticket_error_3
                 tap MessageBox/$msg_btn_confirm
                 see $dancergrade_promotion_popup_des2)");
}
