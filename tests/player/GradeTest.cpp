/*
 * Tests the arithmetic of levels, when a new level or dancer grade counts as a rise, and which
 * messages of a blocked user are hidden. The check flag separates values that are merely set from
 * rises to be told; a told grade rise stays noted until the popup takes it or the player is
 * cleared.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/LevelUtility.h"
#include "client/player/grade/PopGradeUp.h"
#include "tests/app/FrameFixture.h"

namespace {

TEST(LevelUtility, AddsExperienceUpToTheLastLevel) {
    CSVDataManager::LEVEL = CSVList<LevelCSVData>("Lv,Exp\n,\n1,100\n2,200\n3,300\n4,0");
    struct Case {
        int level, exp, added;
        LevelUtility::LevelExp expected;
    };
    // Experience 50 + 300 = 350 pays 100 for level 1 and 200 for level 2, which leaves 50 at level
    // 3 after two rises. What is left at the last level is dropped, a negative gain changes
    // nothing, and INT_MAX on top of 50 must not overflow.
    for (const Case& c : {Case{1, 50, 300, {3, 50, 2}},
                          {1, 50, 1000, {4, 0, 3}},
                          {1, 50, -5, {1, 50, 0}},
                          {1, 99, 1, {2, 0, 1}},
                          {4, 7, 100, {4, 0, 0}},
                          {1, 50, INT_MAX, {4, 0, 3}}}) {
        LevelUtility::LevelExp result = LevelUtility::CalcLevelAddExp(c.level, c.exp, c.added);
        EXPECT_EQ(std::tuple(result.Level, result.Exp, result.LevelUpCount),
                  std::tuple(c.expected.Level, c.expected.Exp, c.expected.LevelUpCount))
            << c.level << " " << c.exp << " + " << c.added;
    }
    // 199 of 200 is 99.5 percent and is rounded down, so a bar looks full only at the last level,
    // whose required 0 must not be divided by.
    EXPECT_EQ(LevelUtility::GetExpPercent(2, 199), 99);
    EXPECT_EQ(LevelUtility::GetExpPercent(4, 0), 100);
}

TEST(PlayerInfo, TellsARiseOnlyWhenItIsChecked) {
    PlayerInfo player;
    EXPECT_FALSE(player.SetLevel(4, 0, /*checkLevelUp=*/false));
    EXPECT_TRUE(player.SetLevel(5, 10, /*checkLevelUp=*/true));
    EXPECT_EQ(player.PrevLevel, 4);
    player.SetLevel(1, 0, /*checkLevelUp=*/false);
    // Setting a level without the check, even a lower one, leaves the noted rise in place.
    EXPECT_TRUE(player.IsLevelUp);

    EXPECT_FALSE(player.UpdateMyDancerGrade(3, /*checkPreDancerGrade=*/false));
    // The unchecked call has already made 3 the current grade, so the same grade again is no rise.
    EXPECT_FALSE(player.UpdateMyDancerGrade(3, /*checkPreDancerGrade=*/true));
    EXPECT_FALSE(player.HasPopOpenDancerGradeUp);
    EXPECT_TRUE(player.UpdateMyDancerGrade(4, /*checkPreDancerGrade=*/true));
    EXPECT_TRUE(player.HasPopOpenDancerGradeUp);
    EXPECT_EQ(player.PreDancerGrade, 3);
    player.Clear(); // somebody else signs in
    EXPECT_FALSE(player.HasPopOpenDancerGradeUp);
}

class GradeShow : public FrameFixture {};

TEST_F(GradeShow, OpensOnceForEachRise) {
    PlayerInfo& player = NetDataManager::PlayerData();
    player.UpdateMyDancerGrade(2, /*checkPreDancerGrade=*/false);
    EXPECT_FALSE(PopGradeUp::CheckPopOpen_DancerGradeUp());
    player.UpdateMyDancerGrade(3, /*checkPreDancerGrade=*/true);
    EXPECT_TRUE(PopGradeUp::CheckPopOpen_DancerGradeUp());
    // The first call used up the rise, so asking again opens nothing.
    EXPECT_FALSE(PopGradeUp::CheckPopOpen_DancerGradeUp());
}

TEST(PlayerInfo, HidesWhatABlockedUserWritesFromThenOn) {
    PlayerInfo player;
    Messages::UserBlock block{.BlockTime = 100};
    block.UserSimple.UserSeq = 7;
    player.AddBlockUser(block);
    EXPECT_FALSE(player.IsBlockUser("")); // although he has no name
    // Only what is written later than the block is hidden: a message at 100, the time of the block
    // itself, still shows.
    EXPECT_FALSE(player.CheckBlockUserMessage(7, 100));
    EXPECT_TRUE(player.CheckBlockUserMessage(7, 101));
    EXPECT_FALSE(player.CheckBlockUserMessage(8, 101));
    block.UserSimple.UserNick = "Jun";
    // Blocking the same number again replaces the entry: the list holds a single 7, which now has
    // a name.
    player.AddBlockUser(block);
    EXPECT_EQ(player.GetBlockUserSeqList(), std::vector<int64_t>{7});
    EXPECT_TRUE(player.IsBlockUser("Jun"));
    player.RemoveBlockUser(7);
    EXPECT_FALSE(player.IsBlockUser(7));
}

} // namespace
