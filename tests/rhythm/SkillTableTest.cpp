/*
 * Draws the same song from the same seed for two players and compares the results as text. The
 * earlier player leaves its text in a file of the data folder, and the later one draws again and
 * reads it. A different seed has to give a different text, or the comparison would prove nothing.
 */
#include "client/rhythm/notes/SkillTable.h"
#include "client/rhythm/MusicUtility.h"
#include "engine/content/Files.h"
#include "engine/core/Format.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

// All that a client draws for a song: bars, keys and moves.
std::string Draw(int seed) {
    constexpr KeyNoteDifficulty hard = KeyNoteDifficulty::Hard;
    SkillTable skills;
    skills.Create(*MusicUtility::GetMusicInfo(9), SkillPlan::OfExtremeBattle(hard), KeyNoteUtility, KeyNoteType::Key_4,
                  hard, seed);
    std::string text;
    for (int madi = 0; madi < 150; ++madi) {
        SkillTable::Skill skill = skills.Find(madi);
        // Bars without a skill are left out, so the number of lines is the number of bars to
        // dance.
        if (!skill) continue;
        text += Format("{0}: {1} ", madi, skill->DanceIndex);
        for (const A_DanceBattleNoteInfo& note : skill->NoteInfoList)
            text += std::to_string(static_cast<int>(note.Key));
        text += skills.GetMotionClip(*skill) ? "\n" : " without its move\n";
    }
    return text;
}

TEST(SkillTable, IsTheSameForTwoClientsOfARoom) {
    const std::string file = Files::DataFolder() + "/skills.txt";
    ASSERT_TRUE(Player::PlayEarlier([&](Player& other) {
        other.Do("signed in");
        Files::Write(file, Draw(-7));
    }));
    Player player;
    player.Do("signed in");
    const std::string drawn = Draw(-7);
    // Two empty drawings would be equal as well, so more than 50 of the 150 bars must have a
    // skill.
    EXPECT_GT(std::ranges::count(drawn, '\n'), 50);
    EXPECT_EQ(drawn.find("without"), drawn.npos);
    EXPECT_EQ(drawn, Files::Read(file));
    EXPECT_NE(drawn, Draw(8));
}

} // namespace
