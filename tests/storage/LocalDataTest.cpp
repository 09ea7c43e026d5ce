/*
 * Tests the records that the game keeps on the device: enciphered files, each with a copy, and the
 * key file that opens them. Most tests change the static records of OffLineDataManager, save them,
 * harm or hide files, and call Restart to see what a new start makes of them. What can't be
 * understood has to be set aside in a numbered folder and reported, while what can't be read for
 * the moment has to stay untouched. Others cover whose data it is after a change of player, and
 * the daily popup.
 */
#include "client/avatar/growth/CollectionOffLineData.h"
#include "client/base/DeploymentSettings.h"
#include "client/data/CSVDataManager.h"
#include "client/mall/ShoppingMallOffLineData.h"
#include "client/net/NetDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatRoomData.h"
#include "client/social/emoticons/IngameEmoticonData.h"
#include "client/storage/local/EncryptionUtility.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "client/storage/pictures/ProfileCachingData.h"
#include "engine/content/Files.h"
#include "engine/content/NewFile.h"
#include "engine/content/Preferences.h"
#include "engine/core/Aes.h"
#include "tests/Player.h"
#include "tests/ReportedErrors.h"

#include <filesystem>
#include <gtest/gtest.h>

using Data = OffLineDataManager;

class LocalDataTest : public testing::Test {
protected:
    static void Restart() { Data::Instance().LoadOffLineData(); }
    static std::string FileOf(const BaseLocalData& record) {
        return OffLineDataUtility::OfflineDataFolder() + record.SavePath();
    }
    // Gives the deciphered text of a record's file, or "?" where it can't be deciphered, so a test
    // can compare what is really on disk and not what is in memory.
    static std::string TextOf(const BaseLocalData& record) {
        return EncryptionUtility::DecryptData(Files::Read(FileOf(record)).value_or(""), EncryptType::File)
            .value_or("?");
    }
    static std::string KeyFile() { return Files::DataFolder() + "/FileKey"; }
    static void SaveGuest(const std::string& id) {
        Data::LocalUserData.LastLoginID = id;
        Data::LocalUserData.Save();
    }
    // Overwrites the copy as well, since an intact copy would otherwise serve in place of the
    // file.
    static void Damage(const std::string& path, std::string_view bytes) {
        for (const char* end : {"", ".copy"}) Files::Write(path + end, bytes);
    }
    // The file can't be read meanwhile, whatever rights the test has: a link that leads to itself has its place.
    static void WithUnreadable(const std::string& path, const std::function<void()>& call) {
        // The path must exist, or rename throws. The last rename puts the file back over the link,
        // so its bytes are the same as before the call.
        std::filesystem::rename(path, path + ".away");
        std::filesystem::create_symlink(path, path);
        call();
        std::filesystem::rename(path + ".away", path);
    }
};

TEST_F(LocalDataTest, LastsBetweenRuns) {
    Restart();
    // 16 files are 8 records with a copy each; a new record raises the number by 2.
    EXPECT_EQ(Files::List(OffLineDataUtility::OfflineDataFolder()).size(), 16) << "each has a copy";
    Data::LocalUserData.LastLoginID = "guest-1";
    Data::LocalUserData.LastLoginProviderType = Provider::Guest;
    Data::LocalUserData.AddLocaNotifiCationType(LocalNotificationType::Condition);
    Data::LocalUserData.AddLocaNotifiCationType(LocalNotificationType::Condition);
    Data::LocalUserData.Save();
    Data::CollectionData.SetFavoriteCollection(7);
    Data::CollectionData.SetFavoriteCollection(8);
    // Setting a favourite a second time takes it away, so 7, 8, 7 leaves only 8. No Save follows
    // for this record, so the setter has to write it.
    Data::CollectionData.SetFavoriteCollection(7);
    Restart();
    EXPECT_EQ(Data::LocalUserData.LastLoginID, "guest-1");
    EXPECT_EQ(Data::LocalUserData.NotificationAllowList().size(), 1);
    EXPECT_EQ(Data::CollectionData.FavoriteCollectionList(), std::vector<int64_t>{8});
}

TEST_F(LocalDataTest, WritesTheNamesThatFilesHave) {
    Restart();
    // Compares the whole text, so names, order and defaults are all fixed here. Files on devices
    // carry these names, uneven as they are; a renamed field would no longer find its stored
    // value.
    EXPECT_EQ(TextOf(Data::LocalUserData),
              R"({"_lastLoginID":"","_lastLoginProviderType":0,"_checkProvision":false,"_notificationAllowList":[],)"
              R"("ConflictTargetLoginProviderType":0,"_lastConnectserverId":0,"_lastConnectServerType":0,)"
              R"("_lastAutoOpenMagazineTime":0,"_lastAutoOpenEventTime":0,"_lastAutoOpenEventAttendanceTime":0,)"
              R"("_useApItem":true,"_autoApValue":50,"_emailLoginID":"","_emailLoginPassword":"",)"
              R"("UserSeq":0})");
    EXPECT_EQ(TextOf(Data::IngameEmoticonData), R"({"_ingameEmoticonArr":[0,0,0,0]})");
    EXPECT_EQ(TextOf(Data::ProfileCachinData), R"({"_profileImageDataList":[]})");
}

TEST_F(LocalDataTest, DropsAPasswordThatAnOlderVersionKept) {
    Restart();
    // The text holds just two fields, so this also shows that a record with missing fields still
    // loads. The password's field stays in the file but is written empty.
    auto bytes = EncryptionUtility::EncryptData(R"({"_emailLoginID":"a@b.c","_emailLoginPassword":"secret"})",
                                                EncryptType::File);
    Files::Write(FileOf(Data::LocalUserData), *bytes);
    Restart();
    EXPECT_EQ(Data::LocalUserData.EmailLoginID, "a@b.c");
    Data::LocalUserData.Save();
    EXPECT_NE(TextOf(Data::LocalUserData).find(R"("_emailLoginPassword":"")"), std::string::npos);
}

// Only where neither the file nor its copy says anything does the player lose it.
TEST_F(LocalDataTest, BeginsAnewWhereTheCopyIsDamagedToo) {
    Restart();
    int count = 0;
    for (std::string damage :
         {std::string("not enciphered"), std::string(), Aes::Encrypt("{}", std::string(32, 'x')),
          *EncryptionUtility::EncryptData("{\"_autoApValue\":", EncryptType::File),
          *EncryptionUtility::EncryptData(R"({"_autoApValue":10,"_useApItem":7})", EncryptType::File)}) {
        ReportedErrors reported;
        // Differs from the default of 50, so the check after the restart can't pass merely because
        // nothing was loaded.
        Data::LocalUserData.AutoApValue = 10;
        Damage(FileOf(Data::LocalUserData), damage);
        Restart();
        EXPECT_EQ(Data::LocalUserData.AutoApValue, 50);
        // A readable file must be in place again right after the start, without a Save by the
        // test.
        EXPECT_NE(TextOf(Data::LocalUserData), "?");
        // Each round finds the next free number, Damaged1 to Damaged5, so what was set aside
        // earlier is not overwritten.
        const std::string folder = Files::DataFolder() + "/Damaged" + std::to_string(++count);
        EXPECT_EQ(Files::Read(folder + "/Data/UserData"), damage);
        EXPECT_TRUE(reported.Mention(folder));
    }
}

TEST_F(LocalDataTest, KeepsItsKeyToItself) {
    namespace fs = std::filesystem;
    Restart();
    fs::path key = Files::DataFolder() + "/FileKey";
    EXPECT_EQ(fs::file_size(key), 32);
    // Compares all permission bits, so any right for group or others fails the test.
    EXPECT_EQ(fs::status(key).permissions(), fs::perms::owner_read | fs::perms::owner_write);
}

TEST_F(LocalDataTest, OverlooksWhiteSpaceAroundItsKey) {
    SaveGuest("mina");
    Files::Write(KeyFile(), " " + *Files::Read(KeyFile()) + "\r\n");
    Restart();
    EXPECT_EQ(Data::LocalUserData.LastLoginID, "mina");
}

TEST_F(LocalDataTest, KeepsAsideWhatALostKeyWouldOpen) {
    ReportedErrors reported;
    // An empty key file and one of the wrong length count the same: the key is lost. The records
    // are intact but can't be opened, so they move aside together with the key file, byte for
    // byte.
    for (auto [damage, aside] : {std::pair{"", "/Damaged1"}, {"half a key", "/Damaged2"}}) {
        SaveGuest("mina");
        const std::string record = *Files::Read(FileOf(Data::LocalUserData)), folder = Files::DataFolder() + aside;
        Damage(KeyFile(), damage);
        Restart();
        EXPECT_EQ(Data::LocalUserData.LastLoginID, "");
        EXPECT_EQ(Files::Read(folder + "/Data/UserData"), record);
        EXPECT_EQ(Files::Read(folder + "/FileKey"), damage);
        EXPECT_TRUE(reported.Mention(folder));

        // A new key must be in use by now, and what is saved with it has to open at the next
        // start.
        SaveGuest("jun");
        Restart();
        EXPECT_EQ(Data::LocalUserData.LastLoginID, "jun") << "as after a first start";
    }
}

// The key of the settings counts on new devices alone: what it once enciphered opens also when it has changed.
TEST_F(LocalDataTest, NoChangeOfTheKeyLosesTheGuest) {
    // The settings are shared by the whole process, so the value changed through this reference
    // has to be cleared at the end of the test.
    std::string& given = const_cast<DeploymentSettings&>(DeploymentSettings::Get()).FileKey;
    given = std::string(32, 'a');
    Restart();
    SaveGuest("mina");
    // The first start has put the key into the key file, and from then on that file decides.
    // Neither another key in the settings nor an empty one may keep the record from opening.
    for (const std::string& next : {std::string(32, 'b'), std::string()}) {
        given = next;
        Restart();
        EXPECT_EQ(Data::LocalUserData.LastLoginID, "mina");
    }

    const std::string key = *Files::Read(KeyFile()), record = *Files::Read(FileOf(Data::LocalUserData));
    for (auto [other, aside] : {std::pair{"", "/Damaged1"}, {"cccccccccccccccccccccccccccccccc", "/Damaged2"}}) {
        ReportedErrors reported;
        // With the key file and its copy gone, the start has to take the key from the settings or
        // make one. Neither opens the record, so it is set aside.
        for (const char* end : {"", ".copy"}) Files::Delete(KeyFile() + end); // as a backup without private files
        given = other;
        Restart();
        EXPECT_EQ(Data::LocalUserData.LastLoginID, "");
        EXPECT_EQ(Files::Read(Files::DataFolder() + aside + "/Data/UserData"), record);
        EXPECT_TRUE(reported.Mention(aside));
        // The restart has made new records in this folder. They have to go first, so that the
        // folder set aside can take its place again.
        Files::Delete(OffLineDataUtility::OfflineDataFolder());
        Files::Move(Files::DataFolder() + aside + "/Data", OffLineDataUtility::OfflineDataFolder());
        Files::Write(KeyFile(), key);
        Restart();
        EXPECT_EQ(Data::LocalUserData.LastLoginID, "mina") << "who puts both back has all of it";
    }
    given.clear();
}

TEST_F(LocalDataTest, NeverOverwritesWhatItCouldNotRead) {
    ReportedErrors reported;
    SaveGuest("mina");
    for (const std::string& path : {KeyFile(), FileOf(Data::LocalUserData)}) {
        const std::string copy = path + ".copy";
        // Saves another guest and clears the records, both of which would normally reach the disk.
        // After a start that couldn't read a file they must not, so that the next start, with the
        // file readable again, still finds "mina".
        auto expectMina = [&](const std::string& unreadable) {
            EXPECT_TRUE(reported.Mention("can't read " + unreadable));
            SaveGuest("somebody new");
            Data::Instance().Clear();
            Restart();
            EXPECT_EQ(Data::LocalUserData.LastLoginID, "mina") << unreadable;
        };
        // Three cases for the key and then for the record: file and copy both unreadable, the file
        // unreadable without a copy, and the copy unreadable without a file. A missing partner
        // must not make the unreadable one count as missing too.
        WithUnreadable(path, [&] { WithUnreadable(copy, &Restart); });
        expectMina(path);
        Files::Delete(copy);
        WithUnreadable(path, &Restart);
        expectMina(path);
        Files::Delete(path);
        // The copy deleted above has to exist again by now, renewed by the restart in expectMina;
        // otherwise the rename in WithUnreadable would throw.
        WithUnreadable(copy, &Restart);
        expectMina(copy);
    }

    Preferences::SetInt("volume", 3);
    Preferences::Save();
    Preferences::Reload();
    // The change is made while the file can't be read. If the Save below wrote what is in memory
    // then, "other" would replace the file and the volume would be lost.
    WithUnreadable(Files::DataFolder() + "/Preferences.txt", [] { Preferences::SetInt("other", 1); });
    Preferences::Save();
    Preferences::Reload();
    EXPECT_EQ(Preferences::GetInt("volume", 0), 3);
}

TEST_F(LocalDataTest, NamesAFolderThatCannotBeWritten) {
    ReportedErrors reported;
    Files::Write(Files::DataFolder() + "/file", "no folder can lie in it");
    // The new data folder lies beneath an ordinary file, so it can't be created whatever rights
    // the test runs with.
    Files::SetDataFolder(Files::DataFolder() + "/file/kivendo");
    Player().Do("start Logo\nwait 0.1");
    EXPECT_TRUE(reported.Mention("nothing can be downloaded or kept in " + Files::DataFolder()));
}

TEST_F(LocalDataTest, RemovesWhatAKilledGameLeft) {
    const std::string folder = Files::DataFolder() + "/Bundle/music";
    for (const char* name : {"/new.a1B2c3", "/new.1.song"}) Files::Write(folder + name, "bytes");
    // A file still being written must survive the clean-up at the start, or MoveTo would have
    // nothing to move. Of the other two only "new.a1B2c3" counts as a leftover; "new.1.song"
    // merely begins alike and stays.
    NewFile beingWritten(folder);
    Player().Do("start Logo\nwait 0.1");
    beingWritten.MoveTo(folder + "/done");
    EXPECT_EQ(Files::List(folder), (std::vector<std::string>{"done", "new.1.song"}));
}

TEST_F(LocalDataTest, ForgetsThePlayerWhoLeaves) {
    Restart();
    Data::LocalUserData.LastLoginID = "guest-1";
    Data::LocalUserData.Save();
    const DateTime now(2026, 5, 10);
    // Reports a grade and returns whether it is news to the player. Both calls use the same
    // schedule and time, so something remembered from the first could hold back the second if
    // Clear didn't forget it.
    auto isNews = [&](ShoppingMallGradeType grade) {
        Data::ShoppingMallData.UpdateChangedShoppingMallGrade(grade, now.AddDays(30), /*curScheduleId=*/1, now);
        return Data::ShoppingMallData.UseGradeChangeAction();
    };
    EXPECT_TRUE(isNews(ShoppingMallGradeType::Gold));
    Data::Instance().Clear();
    EXPECT_EQ(Data::LocalUserData.LastLoginID, "");
    EXPECT_TRUE(isNews(ShoppingMallGradeType::Silver)) << "the next player's";
    Restart();
    EXPECT_EQ(Data::LocalUserData.LastLoginID, "");
}

TEST_F(LocalDataTest, BelongsToWhoHasSignedIn) {
    Restart();
    LocalUserData& user = Data::LocalUserData;
    user.UseApItem = false;
    user.LastConnectserverId = 3;
    Data::CollectionData.SetFavoriteCollection(7);
    Data::ChatRoomData.SetAlert(5, true);
    // Restarts first, so it judges what is on disk. UseApItem is true by default, which is why the
    // test stores false.
    auto hasAll = [&] {
        Restart();
        return !user.UseApItem && user.LastConnectserverId == 3 && Data::CollectionData.IsHaveFavortieList(7) &&
               Data::ChatRoomData.GetRoomData(5);
    };
    // The two fields of user have not been saved yet, so hasAll finds them only if TakeOver writes
    // the record. As the data has no owner so far, player 1001 receives it unchanged.
    Data::Instance().TakeOver(1001); // an earlier version didn't know whose they are
    EXPECT_TRUE(hasAll());
    SaveGuest("mina");
    // Signing out removes the login but not the owner or the settings, so the same player finds
    // everything again at the next TakeOver.
    user.SignOut();
    user.Save();
    EXPECT_TRUE(hasAll());
    EXPECT_EQ(user.LastLoginID, "");
    Data::Instance().TakeOver(1001);
    EXPECT_TRUE(hasAll());

    SaveGuest("a new guest");
    // Another number than the stored owner's resets settings, favourites and chat rooms. The login
    // just saved stays, because it is already the new player's.
    Data::Instance().TakeOver(1002);
    Restart();
    EXPECT_EQ(user.LastLoginID, "a new guest");
    EXPECT_TRUE(user.UseApItem);
    EXPECT_EQ(user.LastConnectserverId, 0);
    EXPECT_TRUE(Data::CollectionData.FavoriteCollectionList().empty());
    EXPECT_FALSE(Data::ChatRoomData.GetRoomData(5));
}

TEST_F(LocalDataTest, TakesEmoticonsAwayThatThePlayerLost) {
    Restart();
    for (int i = 0; i < 4; ++i) Data::IngameEmoticonData.SetIngameEmoticonList(i, 10 + i);
    Data::IngameEmoticonData.Save();
    CSVDataManager::LoadCSVData(); // only what has a table can be owned
    // The slots hold 10, 11, 12 and 13. Owning 11 and 13 empties the first and third to 0 while
    // the others keep their places; 99 is in no slot and must not appear.
    for (int64_t owned : {11, 13, 99})
        NetDataManager::PlayerData().UpdateCostumeInventory({{.CostumeId = owned}, /*isInfinity=*/true});
    Data::Instance().CheckIngameEmoticonData();
    EXPECT_EQ(Data::IngameEmoticonData.IngameEmoticonArr(), (std::array<int64_t, 4>{0, 11, 0, 13}));
    NetDataManager::PlayerData().Clear();
    Data::Instance().CheckIngameEmoticonData();
    // Nothing is saved here by the test, so the emptied slots can only come from a write by
    // CheckIngameEmoticonData.
    Restart();
    EXPECT_EQ(Data::IngameEmoticonData.IngameEmoticonArr(), (std::array<int64_t, 4>{}));
}

TEST(LocalUserData, OpensAPopupOnceADay) {
    const DateTime noon(2026, 5, 10, 12, 30), one(2026, 5, 10, 13, 5);
    struct Case {
        double hoursAgo;
        DateTime now;
        bool opens;
    };
    // The hours alone don't decide: 25 hours are enough at 13:05, when the last opening was at
    // 12:05 the day before, but not at 12:30, when it was at 11:30. 23 hours are too few even at
    // 13:05, and 49 are enough at 12:30. With -1 the last opening lies an hour ahead, as after a
    // clock set back, and the popup stays closed.
    for (const Case& c : {Case{23, one, false}, {25, noon, false}, {25, one, true}, {49, noon, true}, {-1, one, false}})
        EXPECT_EQ(LocalUserData::IsAutoOpenTime(c.now.AddHours(-c.hoursAgo).ticks, c.now), c.opens) << c.hoursAgo;
    // 0 ticks stand for a popup that has not been opened yet.
    EXPECT_TRUE(LocalUserData::IsAutoOpenTime(0, one));
}
