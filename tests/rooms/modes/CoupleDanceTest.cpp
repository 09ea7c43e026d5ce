/*
 * Tests two parts of the couple dance: the row of arrows that both partners share, and the party
 * mission that counts down its conditions. The row is drawn once for each partner and compared
 * note by note; the mission is fed with amounts and asked for what is left.
 */
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/couple/A_CoupleDanceSkillInfo.h"
#include "client/rooms/modes/couple/party/PartyMissionUI.h"
#include "engine/scene/ObjectTemplate.h"
#include "tests/app/FrameFixture.h"

#include <gtest/gtest.h>

namespace {

using enum MissionConditionType;

// Both partners see one row; what is his on his phone is the partner's on hers.
TEST(CoupleRow, HasTheKeysOfBothInTheSameOrderForEverybody) {
    const ArrowSkillInfo own(0, {{.Key = NoteKey::Key_4}, {.Key = NoteKey::Key_6}, {.Key = NoteKey::Key_8}},
                             /*isFinish=*/false, 0);
    // Both drawers start from the same number and are asked equally often. The rows can only be
    // compared in pairs as long as the two keep in step.
    CoupleRowDraw his(77, /*isMale=*/true), hers(77, /*isMale=*/false);
    for (int row = 0; row < 20; ++row) {
        const auto seenByHim = his.Draw(own)->CoupleNoteInfoList, seenByHer = hers.Draw(own)->CoupleNoteInfoList;
        // Three own keys and three of the partner make six. The test stops here if the size is
        // wrong, since the loop below goes by index.
        ASSERT_EQ(seenByHim.size(), 6u);
        std::vector<NoteKey> keysOfHim;
        for (size_t i = 0; i < seenByHim.size(); ++i) {
            EXPECT_EQ(seenByHim[i].Key, seenByHer[i].Key);
            EXPECT_NE(seenByHim[i].IsMyNote, seenByHer[i].IsMyNote);
            if (seenByHim[i].IsMyNote) keysOfHim.push_back(seenByHim[i].Key);
        }
        // The own keys may be scattered among the partner's, but they keep their order 4, 6, 8.
        EXPECT_EQ(keysOfHim, (std::vector{NoteKey::Key_4, NoteKey::Key_6, NoteKey::Key_8}));
    }
}

using PartyMissionTest = FrameFixture;

TEST_F(PartyMissionTest, CountsDownToZeroAndIsClearWhenAllAre) {
    auto mission = Instantiate(*ObjectTemplate::Load("InGame/PartyMission")).GetComponent<PartyMissionUI>();
    // The amounts are taken off the goal: 100 - 60 leaves 40, the next 60 ends at 0 instead of
    // -20, and 5 more change nothing.
    mission->SetDefaultMission({.Conditions = {{SumScore, 100}, {SumPerfect, 1}}}); // and no synchro-perfects
    mission->SetMissionInfo(SumScore, 60);
    EXPECT_EQ(mission->GetCurrentValue(SumScore), 40);
    mission->SetMissionInfo(SumScore, 60);
    mission->SetMissionInfo(SumScore, 5);
    EXPECT_EQ(mission->GetCurrentValue(SumScore), 0);
    mission->SetMissionInfo(SumPerfect, 1);
    EXPECT_FALSE(mission->IsAllClear()); // nothing is clear before it has been counted
    // Synchro-perfects aren't among the conditions, and yet the mission becomes clear only when
    // they have been reported once.
    mission->SetMissionInfo(SumSyncPerfect, 1);
    EXPECT_TRUE(mission->IsAllClear());
}

} // namespace
