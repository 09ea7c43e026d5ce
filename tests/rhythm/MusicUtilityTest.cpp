/*
 * Checks the order of the song list and the download of songs. The fixture replaces the static
 * song table with five rows of its own, so sorting and the built-in rule can be checked without a
 * running game. The last test instead starts a whole game, since real downloads go on over many
 * frames and need the package list that the start brings.
 */
#include "client/rhythm/MusicUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/TextTables.h"
#include "client/player/LocalUserData.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "tests/Player.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class MusicUtilityTest : public testing::Test {
protected:
    MusicUtilityTest() {
        // Song 4 isn't to be viewed and so is missing from each sorted list. Song 3 is the one
        // that isn't built in. Songs 1, 2 and 5 share a BPM, which makes the order among equals
        // visible.
        CSVDataManager::MUSIC = CSVDictionary<int, MusicCSVData>(
            "Index,IsView,ArtistName,BPM,Time,MusicTag,MusicFileName,IsDefaultResource\n,,,,,,,\n"
            "1,TRUE,b,120,90,None,one,TRUE\n2,TRUE,a,120,100,New,two,TRUE\n3,TRUE,a,100,80,Hot,three,FALSE\n"
            "4,FALSE,a,90,90,New,four,TRUE\n5,TRUE,a,120,100,None,five,TRUE");
    }
    // Both are shared by the whole program, so the next test must not find this table or these
    // packages.
    ~MusicUtilityTest() override {
        CSVDataManager::MUSIC = {};
        AssetBundleManager::Restart();
    }
};

TEST_F(MusicUtilityTest, SortsTheSongsThatCanBeChosen) {
    using enum MusicSortingType;
    using MusicUtility::GetSortingMsuicIndexList;
    EXPECT_THAT(GetSortingMsuicIndexList(New, /*ascending=*/true), ElementsAre(2, 3, 5, 1));
    // The direction moves just the tagged songs to the front or the back. The others keep their
    // order by artist and then by index: 3 and 5 of a, then 1 of b.
    EXPECT_THAT(GetSortingMsuicIndexList(New, /*ascending=*/false), ElementsAre(3, 5, 1, 2));
    EXPECT_THAT(GetSortingMsuicIndexList(Hot, /*ascending=*/true), ElementsAre(3, 2, 5, 1));
    EXPECT_THAT(GetSortingMsuicIndexList(BPM, /*ascending=*/true), ElementsAre(3, 2, 5, 1));
    // Equal songs don't turn round with the direction either: 2, 5, 1 stand in the same order as
    // in the ascending list.
    EXPECT_THAT(GetSortingMsuicIndexList(BPM, /*ascending=*/false), ElementsAre(2, 5, 1, 3));
    EXPECT_THAT(GetSortingMsuicIndexList(Length, /*ascending=*/false), ElementsAre(2, 5, 1, 3));
    EXPECT_THAT(GetSortingMsuicIndexList(None, /*ascending=*/true), ElementsAre(2, 3, 5, 1));
}

TEST_F(MusicUtilityTest, DownloadsOnlyWhatIsNotBuiltIn) {
    std::string heard;
    auto download = [&](int song) {
        // No frame runs here, so the answer has to come before the call returns. That also keeps
        // the captured references valid.
        MusicUtility::DownloadMusic(
            song, {}, Action<void(std::string)>::WithoutOwner([&](std::string error) { heard += error + ";"; }),
            Action<void()>::WithoutOwner([&] { heard += "done;"; }));
        EXPECT_FALSE(MusicUtility::IsMusicDownLoadDing());
        return std::exchange(heard, "");
    };
    EXPECT_EQ(download(1), "done;");
    EXPECT_EQ(download(9), "Null;");
    // The wording of the error isn't fixed; the check asks that a callback has answered at all.
    EXPECT_THAT(download(3), testing::EndsWith(";")) << "nobody has told which packages there are";
    EXPECT_TRUE(MusicUtility::IsCachedMusic(4));
    EXPECT_FALSE(MusicUtility::IsCachedMusic(3));
    EXPECT_FALSE(MusicUtility::IsCachedMusic(9));
    EXPECT_FALSE(MusicUtility::GetMusicAudioClip(9));
}

// Whoever starts a dance waits for his song: the end of another download must not tell him that it is here.
TEST(MusicDownload, IsUnderWayUntilTheLastSongIsHere) {
    Player::WasHereBefore();
    Player player;
    player.Do("start Logo\ntap Download\ntap Choice/Return\nsee TouchToScreen/Text");

    int done = 0;
    for (int song : {1, 3}) {
        // Without this a song could still lie in the cache from before, and nothing would be under
        // way.
        ResourceLoad::DeleteCachingData("Music/" + MusicUtility::GetMusicInfo(song)->MusicFileName);
        EXPECT_FALSE(MusicUtility::IsCachedMusic(song));
        MusicUtility::DownloadMusic(
            song, {}, Action<void(std::string)>::WithoutOwner([](std::string error) { ADD_FAILURE() << error; }),
            Action<void()>::WithoutOwner([&] { ++done; }));
    }
    // At most 1000 frames, so a download that hangs fails the test instead of stopping it. The
    // flag is checked in the frames after the first song has come, too.
    for (int i = 0; i < 1000 && done < 2; ++i) {
        EXPECT_TRUE(MusicUtility::IsMusicDownLoadDing());
        player.Frame();
    }
    EXPECT_EQ(done, 2);
    EXPECT_FALSE(MusicUtility::IsMusicDownLoadDing());
    EXPECT_TRUE(MusicUtility::IsCachedMusic(1) && MusicUtility::IsCachedMusic(3));
    EXPECT_TRUE(MusicUtility::GetMusicAudioClip(3));
    MusicUtility::ClearMusicAudioClip(3);
}

} // namespace
