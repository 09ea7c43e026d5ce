/*
 * Reads charts through a small song table made for the test. Song 1 has its chart among the
 * default resources, song 2 is listed but not there, and song 3 isn't in the table. Both games get
 * the same rows.
 */
#include "client/data/CSVDataManager.h"
#include "client/rhythm/touch/MaxBeatMusicUtility.h"
#include "client/rhythm/touch/PopStarMusicUtility.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class ChartTest : public testing::Test {
protected:
    ChartTest() {
        const char* songs = "MusicIndex,IsView,IsDefaultResource,Folder,ChartFileName\n,,,,\n"
                            "1,FALSE,TRUE,first_step,first_step\n2,TRUE,FALSE,missing,missing";
        CSVDataManager::MAXBEAT_MUSIC = CSVDictionary<int, MaxBeatMusicCSVData>(songs);
        CSVDataManager::POPSTAR_MUSIC = CSVDictionary<int, PopStarMusicCSVData>(songs);
    }
    // The tables are static, so they are emptied again and these songs don't reach other tests.
    ~ChartTest() override { CSVDataManager::MAXBEAT_MUSIC = CSVDataManager::POPSTAR_MUSIC = {}; }
};

TEST_F(ChartTest, IsReadForEverySongThatHasOne) {
    using enum KeyNoteDifficulty;
    // Song 1 has IsView off, so it is missing from the list, yet its chart can be read below.
    EXPECT_THAT(MaxBeatMusicUtility::GetMaxBeatMusicIndexList(), ElementsAre(2));
    EXPECT_GT(MaxBeatMusicUtility::GetMaxBeatChartData(1, KeyNoteType::Key_4, Hard).Count(),
              MaxBeatMusicUtility::GetMaxBeatChartData(1, KeyNoteType::Key_2, Easy).Count());
    EXPECT_GT(PopStarMusicUtility::GetPopStarChartData(1, Easy).Count(), 50);
    for (int song : {2, 3}) { // not downloaded, and unknown
        EXPECT_EQ(MaxBeatMusicUtility::GetMaxBeatChartData(song, KeyNoteType::Key_4, Hard).Count(), 0);
        EXPECT_EQ(PopStarMusicUtility::GetPopStarChartData(song, Hard).Count(), 0);
        // Clearing has to get by without a chart to clear.
        MaxBeatMusicUtility::ClearChartBundle(song);
        PopStarMusicUtility::ClearChartBundle(song);
    }
}

} // namespace
