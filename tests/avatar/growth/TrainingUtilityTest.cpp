/*
 * Tests when a training level is locked, using two small tables written for the purpose. SetUp
 * puts them into the static tables of CSVDataManager before each test, and Skills turns five
 * levels into the player's list. IsLock and GetLockProgress compare that list with the lock table,
 * while IsMaxLevel looks only at a skill and a level.
 */
#include "client/avatar/growth/TrainingUtility.h"
#include "client/data/CSVDataManager.h"

#include <gtest/gtest.h>

namespace {

using namespace TrainingUtility;
using enum SkillType;
constexpr auto Judgement = SkillCategoryType::Judgement, Contents = SkillCategoryType::Contents;

class TrainingRules : public testing::Test {
protected:
    void SetUp() override {
        // Data begin after two head lines in both tables. Here the names are simply repeated, and
        // the lock table has bare commas in the second line.
        const std::string columns = "Index,SkillType,Level,AddValueType,AddValue,MaterialGroupId,LockGroupId\n";
        std::string rows = columns + columns;
        // The rows end at level 12, so 12 is the highest level and 30 has no row.
        for (const char* skill : {"Perfect", "Great", "Cool", "Bad"})
            for (int level = 9; level <= 12; ++level)
                rows += "1," + std::string(skill) + "," + std::to_string(level) + ",Percent,0.05,7,1\n";
        rows += "1,ShowDancer,10,Value,300,7,2\n";
        CSVDataManager::TRAINING_MASTER = CSVList<TrainingMasterCSVData>(rows);
        // The level lists are quoted because of the comma inside them. Group 1 ties the four
        // judgement skills together at 10 and 20, and ShowDancer is alone in group 2.
        CSVDataManager::TRAINING_LOCK = CSVList<TrainingLockCSVData>("Index,LockGroupId,SkillType,LockLevelArray\n,,,\n"
                                                                     "1,1,Perfect,\"10,20\"\n"
                                                                     "2,1,Great,\"10,20\"\n"
                                                                     "3,1,Cool,\"10,20\"\n"
                                                                     "4,1,Bad,\"10,20\"\n"
                                                                     "5,2,ShowDancer,10\n");
    }

    static SkillInfoList Skills(int perfect, int great, int cool, int bad, int showDancer) {
        SkillInfoList skills;
        for (auto [type, level] :
             {std::pair(Perfect, perfect), {Great, great}, {Cool, cool}, {Bad, bad}, {ShowDancer, showDancer}})
            skills.push_back({type, level});
        return skills;
    }
};

TEST_F(TrainingRules, ASkillWaitsAtItsGateForTheOthersOfItsGroup) {
    // Cool at 9 holds back Perfect and Great at gate 10. Bad is past it at 12.
    SkillInfoList skills = Skills(10, 10, 9, 12, 1);
    EXPECT_TRUE(IsLock(skills, Perfect, 10, Judgement));
    EXPECT_TRUE(IsLock(skills, Great, 10, Judgement));
    EXPECT_FALSE(IsLock(skills, Cool, 9, Judgement)) << "9 is no gate";
    EXPECT_FALSE(IsLock(skills, Bad, 12, Judgement));
    EXPECT_FALSE(IsLock(skills, ShowDancer, 10, Contents)) << "the other category locks nothing";
    EXPECT_FALSE(IsLock(skills, Perfect, 30, Judgement)) << "a level without its row locks nothing";
    EXPECT_FALSE(IsLock(Skills(10, 10, 10, 10, 1), Perfect, 10, Judgement));
}

TEST_F(TrainingRules, TheProgressCountsOnlySkillsOfItsCategory) {
    // Perfect, Cool and Bad have reached 10 and Great has not, which makes 3 of 4. ShowDancer has
    // 10 as well but belongs to the other category.
    auto progress = GetLockProgress(Skills(10, 9, 10, 12, 10), Perfect, 10, Judgement);
    EXPECT_EQ(progress.Level, 10);
    EXPECT_EQ(progress.CompleteCount, 3);
    EXPECT_EQ(progress.CompleteMaxCount, 4);
    progress = GetLockProgress(Skills(10, 9, 10, 12, 10), Great, 9, Judgement);
    EXPECT_EQ(progress.Level, 0);
    EXPECT_EQ(progress.CompleteCount, 0);
}

TEST_F(TrainingRules, OnlyTheHighestLevelOfASkillWithRowsIsTheLast) {
    EXPECT_TRUE(IsMaxLevel(Perfect, 12));
    EXPECT_FALSE(IsMaxLevel(Perfect, 11));
    // LegendCrew has no rows, so not even level 0 may pass for its last.
    EXPECT_FALSE(IsMaxLevel(LegendCrew, 0));
}

} // namespace
