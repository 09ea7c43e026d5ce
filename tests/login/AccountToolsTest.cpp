/*
 * Checks how stored test accounts are listed, saved and reloaded, which login data outlives a
 * network reset, and how a login pop-up treats a typed password. The account list, the selected
 * account and the conflict data are static state shared by the whole process, so these tests read
 * them directly after each call. The pop-up is instead driven through a Player with scripted taps.
 */
#include "client/app/options/OptionDataManager.h"
#include "client/login/account/AccountConfictSelectNetData.h"
#include "client/login/account/AccountConflctNetData.h"
#include "client/login/account/PublisherAccountPopUp.h"
#include "client/net/NetDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/content/Files.h"
#include "engine/core/Json.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

using Accounts = AccountSettingClass;

TEST(AccountSettingClass, ListsTheAccountsOfThisEdition) {
    Accounts::AccountGroupInfo group;
    group.AddAccountInfo({.BuildType = BuildType::KoreaBuild, .ID = "qa1"});
    // Shares its ID with the entry above but has another BuildType, so both are kept. The next
    // entry repeats both ID and BuildType and is dropped: the listing still shows the tag of this
    // one, with its slash turned into the look-alike sign of the separators.
    group.AddAccountInfo({.BuildType = BuildType::ThaiBuild, .Tag = "rich/old", .ID = "qa1", .ServerID = 2});
    group.AddAccountInfo({.BuildType = BuildType::ThaiBuild, .Tag = "again", .ID = "qa1"});
    group.AddAccountInfo({.BuildType = BuildType::ThaiBuild, .ID = "qa2"});
    EXPECT_EQ(group.ToArrayAccountGroupString(),
              (std::vector<std::string>{"DEV ∕ 2 ∕ Guest ∕ rich∕old : qa1", "DEV ∕ 0 ∕ Guest ∕ - : qa2"}));
    // Positions count only the listed accounts. In the whole list, position 1 would be the first
    // Thai qa1.
    EXPECT_EQ(group.GetAccountInfo(1).value().ID, "qa2");
    EXPECT_FALSE(group.GetAccountInfo(2));
    EXPECT_FALSE(group.GetAccountInfo(-1));

    group.RemoveAccountInfo("qa1");
    EXPECT_FALSE(group.GetAccountInfo("qa1"));
    EXPECT_EQ(group.accountList.front().ID, "qa1") << "that of the other edition";

    // With neither server nor provider set, the copy's text falls back to DEV and Guest.
    Accounts::AccountInfo bare{.Server = Accounts::ServerType::None, .ID = "qa2", .Provider = Provider::None};
    EXPECT_EQ(bare.Copy().ToStringAccountInfo(), "DEV ∕ 0 ∕ Guest ∕ - : qa2");
}

TEST(AccountSettingClass, KeepsItsListBesideTheDataFolder) {
    Player::WasHereBefore(Provider::Guest, "mina");
    OffLineDataManager::Instance().LoadOffLineData();
    Accounts::accountGroupInfo.AddAccountInfo({.BuildType = BuildType::ThaiBuild, .ID = "qa1"});
    Accounts::LoadAccountGroupInfo(); // writes the missing file
    // Empties the memory, so that qa1 can only come back from the file.
    Accounts::accountGroupInfo.RemoveAllAccountInfo();
    Accounts::LoadAccountGroupInfo();
    EXPECT_TRUE(Accounts::accountGroupInfo.GetAccountInfo("qa1"));
    EXPECT_EQ(Accounts::SelectAccountInfo.ID, "mina");
    EXPECT_EQ(Accounts::CurrentServerType, Accounts::ServerType::LIVE);

    const std::string path = Files::DataFolder() + "/../SupportEditorSetting/AccountSetting";
    // A number where the list belongs must throw before the list in memory is touched, so qa1
    // survives.
    Files::Write(path, R"({"accountList": 5})");
    EXPECT_THROW(Accounts::LoadAccountGroupInfo(), Json::Error);
    EXPECT_TRUE(Accounts::accountGroupInfo.GetAccountInfo("qa1"));
}

TEST(AccountConflict, OutlastsANewLogin) {
    NetDataManager::AccountConflctNetData().ConflctUserInfoList = {{"Mina", "3"}};
    NetDataManager::AccountConfictSelectNetData().AccountConfictSelectSnId = "7";
    NetDataManager::Clear();
    EXPECT_EQ(NetDataManager::AccountConflctNetData().ConflctUserInfoList.size(), 1u);
    EXPECT_EQ(NetDataManager::AccountConfictSelectNetData().AccountConfictSelectSnId, "7");
}

TEST(PublisherAccountPopUp, HidesThePasswordAndCloses) {
    Player player;
    player.Do("start Logo\nsee Guest/Button");
    // Each language is paired with a different way of closing, so both ways are covered.
    for (auto [language, closing] :
         {std::pair{LanguageType::English, "back"}, {LanguageType::Thai, "tap Body/Cancel"}}) {
        OptionDataManager::Instance().SetLanguageType(language);
        PublisherAccountPopUp::CreatePopup()->OpenPop();
        player.Do("tap Body/Id\ntype mina\ntap Body/Password\ntype secret\npress Return");
        player.Do("see \"mina\"\nnot see \"secret\"\npicture PublisherAccount" + EnumName(language));
        player.Do(std::string(closing) + "\nwait until gone PublisherAccountPopUp");
    }
}
