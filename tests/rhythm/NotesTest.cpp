/*
 * Checks the data behind the notes without a board: comparing pressed keys with a skill, drawing
 * rows from the note tables, spreading skills over the bars of a song, and computing the score.
 * Rows are written as digits, each the number of a NoteKey, and results are joined into text so
 * that one comparison covers both content and order. The tables are static, so their fixture fills
 * and clears them around each test.
 */
#include "client/data/CSVDataManager.h"
#include "client/rhythm/notes/A_DanceBattleScoreCalculate.h"
#include "client/rhythm/notes/DanceBattleNoteResource.h"
#include "client/rhythm/notes/SkillPlan.h"
#include "engine/core/Format.h"
#include "engine/scene/TemplateReader.h"
#include "tests/data/MakeRow.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

using Keys = std::vector<NoteKey>;

Keys ToKeys(std::string_view digits) {
    Keys keys;
    for (char digit : digits) keys.push_back(static_cast<NoteKey>(digit - '0'));
    return keys;
}

A_DanceBattleSkillInfo MakeSkill(std::string_view digits, bool isFinish = false) {
    std::vector<A_DanceBattleNoteInfo> notes;
    for (NoteKey key : ToKeys(digits)) notes.push_back({NoteType::Default, key, 7});
    return {0, notes, isFinish, 0};
}

// Keys are compared by position: "864" against "824" has two right, in the first and the third
// place. Missing keys aren't wrong and extra ones are ignored, so both "" and "8246" pass as
// right.
TEST(SkillInfo, ComparesPlaceByPlace) {
    A_DanceBattleSkillInfo skill = MakeSkill("824");
    struct {
        const char* input;
        int validCount;
        bool isRight;
    } cases[] = {{"", 0, true},    {"82", 2, true},   {"864", 2, false},
                 {"824", 3, true}, {"8246", 3, true}, {"6", 0, false}};
    for (const auto& [input, validCount, isRight] : cases) {
        EXPECT_EQ(skill.GetValidNoteCount(ToKeys(input)), validCount) << input;
        EXPECT_EQ(skill.CompareInputNoteAll(ToKeys(input)), isRight) << input;
    }
    EXPECT_EQ(skill.GetKey(1), NoteKey::Key_2);
    EXPECT_EQ(skill.GetKey(-1), NoteKey::Key_None);
    EXPECT_EQ(skill.GetNoteInfo(3), nullptr);
    // A place outside the row matches no key, not even Key_None.
    EXPECT_FALSE(skill.CompareKey(3, NoteKey::Key_None));
}

TEST(SkillInfo, HasALevelByItsKeysOrItsFinish) {
    // The level follows the number of keys, until a finish flag overrides it.
    EXPECT_EQ(MakeSkill("824").NoteLevel(), NoteLevel::Level_3);
    EXPECT_EQ(MakeSkill("82468", /*isFinish=*/true).NoteLevel(), NoteLevel::Level_Finish);
    // With both flags set the extreme finish wins here.
    EXPECT_EQ(E_DanceBattleSkillInfo(0, {}, /*isFinish=*/true, 0, /*isExFinish=*/true, /*isExtreme=*/true).NoteLevel(),
              NoteLevel::Level_ExtremeFinish);
}

TEST(SkillInfo, TurnsSomeKeysIntoChances) {
    // A number that can't be met isn't cut to fit: 5 chances among four keys give none, and so
    // does -1.
    for (auto [wanted, given] : {std::pair(0, 0), {2, 2}, {4, 4}, {5, 0}, {-1, 0}}) {
        A_DanceBattleSkillInfo skill = MakeSkill("8246");
        skill.SetRandomChance(wanted);
        EXPECT_EQ(skill.GetValidReverseNoteCount(ToKeys("8246")), given) << wanted;
    }
}

class NoteTablesTest : public testing::Test {
protected:
    NoteTablesTest() {
        // Index 1 appears twice, with 46 and with 44. Index 4 belongs to another pad, and index 5
        // has a single key.
        CSVDataManager::NORMAL_NOTE = CSVList<KeyNoteCSVData>(
            "Index,Note,KeyNoteType\n,,\n1,46,Key_2\n2,64,Key_2\n3,66,Key_2\n4,82,Key_4\n5,4,Key_2\n1,44,Key_2");
        CSVDataManager::ONESIDE_NORMAL_NOTE = {};
        CSVDataManager::FINISH_NOTE = CSVList<KeyNoteCSVData>("Index,Note,KeyNoteType\n,,\n1,46464,Key_2");
    }
    ~NoteTablesTest() override {
        CSVDataManager::NORMAL_NOTE = {};
        CSVDataManager::FINISH_NOTE = {};
    }
    // Takes the draw by value, so the rows drawn here don't move the caller's own draw forward.
    // Each row ends with a space, and an empty row is a lone space.
    static std::string Draw(KeyNoteDraw draw, NoteLevel level, int count) {
        std::string keys;
        for (int i = 0; i < count; ++i) {
            for (const A_DanceBattleNoteInfo& note : draw.GetUniqueRandomNoteList(level))
                keys += std::to_string(static_cast<int>(note.Key));
            keys += " ";
        }
        return keys;
    }
};

TEST_F(NoteTablesTest, FindRowsByPadAndLevel) {
    // These rows fit both difficulties. The double index stays in the list twice.
    for (KeyNoteDifficulty difficulty : {KeyNoteDifficulty::Easy, KeyNoteDifficulty::Hard})
        EXPECT_THAT(KeyNoteUtility.GetKeyNoteIndexList(/*isFinishNote=*/false, KeyNoteType::Key_2, difficulty, 2),
                    ElementsAre(1, 2, 3, 1));
    EXPECT_THAT(
        KeyNoteUtility.GetKeyNoteIndexList(/*isFinishNote=*/true, KeyNoteType::Key_2, KeyNoteDifficulty::Easy, 5),
        ElementsAre(1));
    EXPECT_EQ(KeyNoteUtility.GetKeyNoteInfo(/*isFinishNote=*/false, 1)->Note, "46") << "the first of two";
    EXPECT_FALSE(KeyNoteUtility.GetKeyNoteInfo(/*isFinishNote=*/true, 2));
    EXPECT_TRUE(OneSideKeyNoteUtility
                    .GetKeyNoteIndexList(/*isFinishNote=*/false, KeyNoteType::Key_2, KeyNoteDifficulty::Easy, 2)
                    .empty());
}

// All clients of a room draw these: neither the seeded order nor the way through the rows may ever change.
TEST_F(NoteTablesTest, DrawTheSameRowsFromTheSameSeed) {
    auto draw = [](int seed) {
        return KeyNoteDraw(KeyNoteUtility, KeyNoteType::Key_2, KeyNoteDifficulty::Easy, {.finishNoteCount = 5}, seed);
    };
    std::string first = Draw(draw(0), NoteLevel::Level_2, 8);
    // The four entries are the indexes 1, 2, 3 and 1. Looking up index 1 finds its first row both
    // times, so 46 comes twice in a round and 44 not at all. Eight draws make two rounds.
    EXPECT_EQ(first, "66 46 46 64 66 46 46 64 ") << "each row once, and again in the same order";
    EXPECT_NE(first, Draw(draw(1), NoteLevel::Level_2, 8));
    EXPECT_EQ(Draw(draw(0), NoteLevel::Level_Finish, 1), "46464 ");
    EXPECT_EQ(Draw(draw(0), NoteLevel::Level_9, 1), " ") << "there are no such rows";
    // The notes of a finish row carry their own type, which the board can tell apart from the key.
    EXPECT_EQ(draw(0).GetUniqueRandomNoteList(NoteLevel::Level_Finish)[0].NoteType, NoteType::Finish);
}

TEST(SkillPlan, FillsTheSongWithRepeatedLevels) {
    using enum NoteLevel;
    // The opening runs once, then the cycle repeats until the song ends. The next skill comes two
    // bars after an ordinary one and five bars after a finish: 8, 10, 15, 17.
    SkillPlan plan{.openingLevels = {Level_1, Level_2}, .cycleLevels = {Level_3, Level_Finish}, .finishNoteCount = 5};
    auto places = [&](const char* song) {
        std::string text;
        for (const SkillPlan::Place& place : plan.GetPlaces(*MakeRow<MusicCSVData>(song)))
            text += Format("{0}:{1}@{2} ", place.skillIndex, static_cast<int>(place.level), place.madi);
        return text;
    };
    EXPECT_EQ(places("StartMadi=4;EndMadi=18"), "0:1@4 1:2@6 2:3@8 3:100@10 4:3@15 5:100@17 ");
    // The end is checked for each skill and not for a whole cycle: bar 15 still fits, the finish
    // on 17 doesn't.
    EXPECT_EQ(places("StartMadi=4;EndMadi=16"), "0:1@4 1:2@6 2:3@8 3:100@10 4:3@15 ");
    EXPECT_EQ(places("StartMadi=4;EndMadi=2"), "0:1@4 1:2@6 ") << "the opening doesn't look at the end";
    // However long the song, the cycle stops after 101 rounds: 2 opening skills and 101 times 2
    // make 204.
    EXPECT_EQ(plan.GetPlaces(*MakeRow<MusicCSVData>("StartMadi=0;EndMadi=100000")).size(), 2 + 2 * 101);
}

// The bars of all finishes, those of the extreme runs marked.
std::string FindFinishes(const SkillPlan& plan, const char* song) {
    std::string text;
    for (const SkillPlan::Place& place : plan.GetPlaces(*MakeRow<MusicCSVData>(song)))
        if (place.IsFinish() || place.IsExtremeFinish()) text += Format(place.isExtreme ? "{0}x " : "{0} ", place.madi);
    return text;
}

TEST(SkillPlan, OfABattleHasAnExtremeRunAfterEachFinishThatLeavesRoomForIt) {
    SkillPlan battle = SkillPlan::OfBattle(KeyNoteDifficulty::Hard);
    // The ordinary battle has finishes but no extreme run, even with plenty of bars left.
    EXPECT_EQ(FindFinishes(battle, "StartMadi=4;EndMadi=100"), "44 81 ");
    SkillPlan extreme = SkillPlan::OfExtremeBattle(KeyNoteDifficulty::Hard);
    // The run after bar 44 would have its finish on bar 57. An end at 57 leaves the whole run out;
    // it needs 58.
    EXPECT_EQ(FindFinishes(extreme, "StartMadi=4;EndMadi=57"), "44 ");
    EXPECT_EQ(FindFinishes(extreme, "StartMadi=4;EndMadi=58"), "44 57x ");
    // The run fills the places 21 to 29, one for each bar from 49 to 57.
    std::vector<SkillPlan::Place> places = extreme.GetPlaces(*MakeRow<MusicCSVData>("StartMadi=4;EndMadi=70"));
    EXPECT_EQ(places[21].madi, 49) << "the run begins five bars after the finish …";
    EXPECT_EQ(places[22].madi, 50) << "… has a row in each bar …";
    EXPECT_EQ(places[30].madi, 62) << "… and the cycle goes on five bars after its end";
    EXPECT_EQ(places[30].level, NoteLevel::Level_6);
}

template <class T> T& Make(const std::string& text) {
    return *TemplateReader("<Object>" + text + "</Object>", "test.xml").ReadTree().GetComponent<T>();
}

TEST(ScoreCalculate, MultipliesLevelGradeAndKeys) {
    // Level_3, Miss and some of the Perfect counts are left out on purpose of the check: what
    // isn't listed must have a defined result.
    auto& score = Make<A_DanceBattleScoreCalculate>(R"(<A_DanceBattleScoreCalculate>
        <_noteLevelSeedList><Item NoteLevel="Level_4" Seed="10"/></_noteLevelSeedList>
        <_judgeMentIncreaseList><Item IncreaseType="Bad" Rate="0.33"/><Item IncreaseType="Perfect" Rate="1"/>
            <Item IncreaseType="Perfect_x2" Rate="1.5"/><Item IncreaseType="Perfect_x5" Rate="2"/></_judgeMentIncreaseList>
        </A_DanceBattleScoreCalculate>)");
    // Seed 10, rate 1.5 for two Perfects and 4 keys: 10 * 1.5 * 4 = 60.
    EXPECT_EQ(score.GetCalculateScore(Judgement::Perfect, NoteLevel::Level_4, 4, 2), 60);
    // Seven Perfects have no rate of their own and take that of Perfect_x5: 10 * 2 * 4 = 80.
    EXPECT_EQ(score.GetCalculateScore(Judgement::Perfect, NoteLevel::Level_4, 4, 7), 80);
    // 10 * 0.33 * 4 = 13.2, and the score is a whole number.
    EXPECT_EQ(score.GetCalculateScore(Judgement::Bad, NoteLevel::Level_4, 4, 0), 13);
    // A grade without a rate gives 0, and so does a level without a seed in the next line.
    EXPECT_EQ(score.GetCalculateScore(Judgement::Miss, NoteLevel::Level_4, 4, 0), 0);
    EXPECT_EQ(score.GetCalculateScore(Judgement::Perfect, NoteLevel::Level_3, 4, 0), 0);
}

} // namespace
