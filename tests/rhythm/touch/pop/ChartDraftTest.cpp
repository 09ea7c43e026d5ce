/*
 * Checks a chart that is being edited: its notes stay sorted by tick and are numbered from 1
 * without gaps, so adding, moving or deleting one can change the numbers of others. Charts are
 * saved and loaded by a plain name.
 */
#include "client/rhythm/touch/pop/editor/PopStarChartDraft.h"
#include "engine/content/Files.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::Field;

namespace {

PopStarNoteInfo At(int tick) { return {.NoteType = PopStarNoteType::Normal, .XPos = 0.5f, .StartMidiPosition = tick}; }
std::vector<int> Ticks(const PopStarChartDraft& chart) {
    std::vector<int> ticks;
    for (const PopStarNoteInfo& note : chart.NoteInfoList()) ticks.push_back(note.StartMidiPosition);
    return ticks;
}

TEST(PopStarChartDraftTest, KeepsItsNotesInOrder) {
    PopStarChartDraft chart;
    chart.AddNote(At(1920));
    // 480 goes before 1920 and becomes note 1, which makes 1920 note 2; 960 then goes between
    // them.
    EXPECT_EQ(chart.AddNote(At(480)), 1);
    EXPECT_EQ(chart.AddNote(At(960)), 2);
    // From 480 to 3000 the note passes both others, and the number returned is its new one.
    EXPECT_EQ(chart.MoveNote(1, 0.2f, 3000), 3);
    EXPECT_THAT(Ticks(chart), ElementsAre(960, 1920, 3000));
    chart.DeleteNote(2);
    EXPECT_THAT(chart.NoteInfoList(),
                ElementsAre(Field(&PopStarNoteInfo::Index, 1), Field(&PopStarNoteInfo::Index, 2)));
    // Of the two left, 960 and 3000, the later lies on the second page, from 1920 to 3840.
    EXPECT_EQ(chart.MaxPage(), 2);
    chart.AddNote(At(1920));
    EXPECT_EQ(chart.NotesOfPage(0).size(), 2); // the last line is also the first one of the next page
    EXPECT_EQ(chart.NotesOfPage(1).size(), 2);
}

// A traced note never comes after its own points.
TEST(PopStarChartDraftTest, TakesAWayAlong) {
    PopStarChartDraft chart;
    PopStarNoteInfo traced = At(0);
    traced.TrackingPosition = {0.5f};
    traced.TrackingMidiPosition = {120};
    chart.AddNote(traced);
    chart.MoveNote(1, 0, 60);
    EXPECT_THAT(chart.Find(1)->TrackingMidiPosition, ElementsAre(120));
    // From 60 to 960 the note would pass its point at 120, so the point goes along by the same 900
    // ticks to 1020. The move to 60 stayed before it and left it alone.
    chart.MoveNote(1, 0, 960);
    EXPECT_THAT(chart.Find(1)->TrackingMidiPosition, ElementsAre(1020));
}

TEST(PopStarChartDraftTest, IsKeptInTheDataFolderOnly) {
    PopStarChartDraft chart, loaded;
    chart.HorizontalDivisors = 16;
    PopStarNoteInfo traced{.NoteType = PopStarNoteType::Tracking,
                           .XPos = 0.25f,
                           .StartMidiPosition = 480,
                           .TrackingPosition = {0.5f, 0.75f},
                           .TrackingMidiPosition = {600, 720}};
    chart.AddNote(traced);
    for (const char* name : {"", "../out", "a/b", "C:x", "chart.txt"}) {
        EXPECT_FALSE(chart.Save(name)) << name;
        EXPECT_FALSE(loaded.Load(name)) << name;
    }
    // Fails as nothing has been saved under this name yet.
    EXPECT_FALSE(loaded.Load("mine"));
    ASSERT_TRUE(chart.Save("mine"));
    EXPECT_TRUE(Files::Exists(Files::DataFolder() + "/Charts/mine.csv"));
    ASSERT_TRUE(loaded.Load("mine"));
    EXPECT_EQ(loaded.HorizontalDivisors, 16);
    EXPECT_EQ(loaded.ToText(), chart.ToText());
}

} // namespace
