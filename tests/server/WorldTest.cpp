/*
 * Checks the world that the servers keep: what a refusal undoes, what outlasts a restart, how time
 * and timers run, and which parts of the client the servers may use. Most tests run code inside
 * Act, which gives a Caller with access to accounts, bags, tables and records of the test's own.
 * Diary is such a record, kept for a user or in common for the whole world. Tests of saving stop
 * the servers, change the world's file and restart them. The last test reads the source files
 * instead of running servers.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/NpcTables.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Errors.h"
#include "engine/core/MachineClock.h"
#include "engine/core/Text.h"
#include "engine/net/Http.h"
#include "protocol/Inventory.h"
#include "server/Accounts.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "tests/engine/NetSupport.h"
#include "tests/server/ServersFixture.h"

#include <filesystem>
#include <future>
#include <gmock/gmock.h>
#include <regex>
#include <unistd.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Diary {
    RECORD(Diary)
    std::vector<std::string> Lines;
    // Left out of DESCRIBE, so it isn't saved and is 0 again after a restart.
    int Bookmark = 0;
};
DESCRIBE(Diary, Lines)

using ServerWorld = ServersFixture;

TEST_F(ServerWorld, ARefusalUndoesEverything) {
    // A family can refuse with a number of its own, which Act then returns as its result.
    enum class Own { TooLittle = 2 };
    int64_t user = SignIn("Newcomer");
    Act(user, [](Caller& caller) { caller.Own<Diary>().Lines = {"before"}; });
    bool hasTimerRun = false;
    // Calls the servers directly to get the result number, since a refusal is expected here.
    int result = servers->Act(user, [&](Caller& caller) {
        caller.Own<Diary>().Lines.push_back("mine");
        caller.Own<Diary>().Lines.push_back("again");
        caller.World.Of<Diary>(Mina).Lines.push_back("hers");
        caller.World.Common<Diary>().Lines.push_back("ours");
        caller.World.Account(Mina).Player.userInfo.Nick = "Changed";
        Accounts::SignIn(caller, Provider::Guest, "stranger");
        caller.After(1, [&](Caller&) { hasTimerRun = true; });
        Bag(caller).Pay(MonetaryType::Den, 500);
        // A newcomer has 1,000 rubies, so this payment is one too many and refuses with TooLittle.
        // It has to come last: everything above has been done by then and must be taken back,
        // including the 500 den already paid.
        Bag(caller).Pay(MonetaryType::Ruby, 1'001, Own::TooLittle);
    });
    EXPECT_EQ(result, 2);
    // Longer than the timer's one second, so it would have run by now had it outlived the refusal.
    Pass(2);
    EXPECT_FALSE(hasTimerRun);
    Act(user, [](Caller& caller) {
        EXPECT_THAT(caller.Own<Diary>().Lines, ElementsAre("before"));
        EXPECT_THAT(caller.World.Of<Diary>(Mina).Lines, IsEmpty());
        EXPECT_THAT(caller.World.Common<Diary>().Lines, IsEmpty());
        EXPECT_EQ(caller.World.Account(Mina).Nick(), "Mina");
        EXPECT_FALSE(caller.World.Find(Provider::Guest, "stranger"));
        EXPECT_EQ(Bag(caller).Count(MonetaryType::Den), 100'000);
    });
}

TEST_F(ServerWorld, AFamilysMistakeIsReportedAndUndone) {
    std::string reported;
    Errors::SetListener([&](const std::string& message) { reported = message; });
    int result = servers->Act(Mina, [](Caller& caller) {
        // Set first so that there is a change to undo when the next line fails on a row that
        // doesn't exist.
        caller.Own<Diary>().Bookmark = 1;
        caller.Own<Diary>().Bookmark = caller.Tables.Find<CostumeCSVData>(-1)->Price;
    });
    EXPECT_EQ(result, static_cast<int>(ResultCode::ServerError));
    EXPECT_THAT(reported, testing::HasSubstr("CostumeCSVData"));
    Act(Mina, [](Caller& caller) { EXPECT_EQ(caller.Own<Diary>().Bookmark, 0); });
}

TEST_F(ServerWorld, WhatIsDescribedOutlastsARestartAndSoDoesSkippedTime) {
    int64_t user = SignIn("Newcomer");
    Act(user, [](Caller& caller) {
        // Filled in the order of the fields: Lines, then Bookmark.
        caller.Own<Diary>() = {{"mine"}, 7};
        caller.World.Common<Diary>().Lines = {"ours"};
        Bag(caller).Pay(MonetaryType::Ruby, 1);
    });
    DateTime before = servers->Clock().Now();
    servers->Tell("skip 2d");
    Restart();
    // 0.01 days are about 14 minutes, which leaves room for the restart itself.
    EXPECT_NEAR((servers->Clock().Now() - before).TotalDays(), 2, 0.01);
    EXPECT_EQ(SignIn("Newcomer"), user);
    Act(user, [&](Caller& caller) {
        EXPECT_THAT(caller.Own<Diary>().Lines, ElementsAre("mine"));
        EXPECT_EQ(caller.Own<Diary>().Bookmark, 0);
        EXPECT_THAT(caller.World.Common<Diary>().Lines, ElementsAre("ours"));
        EXPECT_EQ(Bag(caller).Count(MonetaryType::Ruby), 999);
        // Accounts are ordered by number, so a second account made on signing in again would stand
        // behind this one.
        EXPECT_EQ(caller.World.Accounts().rbegin()->first, user) << "nobody is made twice";
    });
}

// Another game has only the address of the gate.
TEST_F(ServerWorld, IsFoundWhereItWasBeforeARestart) {
    auto line = [](int port) { return "\"Port\":" + std::to_string(port); };
    // Gives a port from 20000 to 29999 that differs between test processes: process 12345 gets
    // 22345.
    const int gate = 20'000 + getpid() % 10'000; // the system gives these to nobody else while the servers restart
    const int before = servers->Port(NetServiceType::Gate);
    // The servers must be gone before their file is edited, or they could write over the change.
    servers.reset();
    Files::Write(WorldFile(), Text::Replace(*Files::Read(WorldFile()), line(before), line(gate)));
    // The first start reads the port written above, the second what the servers have saved
    // themselves.
    for (int start = 0; start < 2; ++start) {
        Restart();
        EXPECT_EQ(servers->Port(NetServiceType::Gate), gate);
    }
}

TEST_F(ServerWorld, IsSavedWhileTheServersRun) {
    SignIn("somebody");
    // No restart and no reset here: the file has to be written while the servers go on running.
    Pass(3);
    EXPECT_THAT(Files::Read(WorldFile()).value_or(""), testing::HasSubstr("somebody"));
}

TEST_F(ServerWorld, EveryDamagedOneIsKeptAside) {
    // An empty file, valid JSON without accounts, a bare null, accounts of a wrong type and a text
    // that breaks off.
    std::vector<std::string> damaged{"", "{}", "null", R"({"Accounts":"x"})", R"({"Accounts":{"1001":{}},"Diary":{)"};
    for (const std::string& text : damaged) {
        servers.reset();
        Files::Write(WorldFile(), text);
        Restart();
    }
    std::vector<std::string> kept;
    for (const std::string& name : Files::List(Files::DataFolder()))
        if (name.starts_with("LocalServers.json.damaged"))
            kept.push_back(*Files::Read(Files::DataFolder() + "/" + name));
    // Compares the order too, so the names of the kept files must list in the order in which they
    // were made, and none may replace an earlier one.
    EXPECT_EQ(kept, damaged);
}

TEST_F(ServerWorld, OneThatCannotBeReadIsNotReplaced) {
    servers.reset();
    Files::Delete(WorldFile());
    // A link to itself exists but can't be opened, which differs from a missing file, where a new
    // world would be right. The name must be free first, hence the deletion.
    std::filesystem::create_symlink(WorldFile(), WorldFile()); // fails for the superuser, too
    EXPECT_THROW(Restart(), std::runtime_error);
    EXPECT_TRUE(std::filesystem::is_symlink(WorldFile()));
}

TEST_F(ServerWorld, NoUserHasTheNumberOfAnNpcNotEvenOneOfAnOldWorld) {
    servers.reset();
    Files::Write(WorldFile(),
                 R"({"Accounts":{"1":{"Provider":1,"Id":"old","Player":{"den":7,"userInfo":{"UserSeq":1}}}}})");
    Restart();
    // The old account must be found and renumbered from 1 to 1001. A new one in its place would
    // hold 100,000 den instead of 7.
    Act(SignIn("old"), [](Caller& caller) {
        EXPECT_EQ(Bag(caller).Count(MonetaryType::Den), 7);
        EXPECT_EQ(caller.World.Accounts().begin()->first, 1001);
        // Without rows the loop below would pass without having compared anything.
        ASSERT_FALSE(caller.Tables.Rows<NpcCSVData>().IsEmpty());
        for (TableRow<NpcCSVData> npc : caller.Tables.Rows<NpcCSVData>()) EXPECT_LT(npc->Index, 1001);
    });
}

TEST_F(ServerWorld, AFamilyAddsToNamedAccounts) {
    const Given veteran("Veteran", [](Caller& caller) {
        caller.Own<Diary>().Lines.push_back("level " + std::to_string(caller.Account().Player.userInfo.Level));
    });
    // Applies what belongs to another name as well, so Bride gets the veteran's diary line too.
    const Given bride("Bride", [](Caller& caller) { Given::Apply(caller, "Veteran"); });
    SignIn("Bride");
    // Signs in a second time. The diary still has a single line, so the gifts are given once and
    // not at each sign-in.
    Act(SignIn("Bride"), [](Caller& caller) {
        EXPECT_THAT(caller.Own<Diary>().Lines, ElementsAre("level 25"));
        // Neither function above grants rubies or a level, so these come from what the named
        // account is given anyway. The level is already 25 when the family's function reads it.
        EXPECT_GT(Bag(caller).Count(MonetaryType::Ruby), 50'000);
    });
    Act(SignIn("Newcomer"), [](Caller& caller) {
        EXPECT_THAT(caller.Own<Diary>().Lines, IsEmpty());
        EXPECT_THAT(caller.Account().Player.TutorialInfo.TutorialProgression,
                    testing::Contains(TutorialType::NewPlayer_End));
    });
}

TEST_F(ServerWorld, ATestSeesAnswersAndNoticesWithoutAConnection) {
    using namespace Messages;
    int64_t user = SignIn("Newcomer"), other = SignIn("other");
    // Taking notices also removes them. This clears those left from signing in, so that only the
    // payment's notice is found below.
    TakeNotices<ChangedItemInfoNtf>(user);
    TakeNotices<ChangedItemInfoNtf>(other);
    Act(user, [](Caller& caller) { Bag(caller).Pay(MonetaryType::Ruby, 10); });
    EXPECT_EQ(Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).ruby, 990);
    EXPECT_THAT(TakeNotices<ChangedItemInfoNtf>(other), IsEmpty());
    EXPECT_EQ(TakeNotices<ChangedItemInfoNtf>(user).at(0).ChangedItems.at(0).ItemQty, 990);
    EXPECT_THAT(TakeNotices<ChangedItemInfoNtf>(user), IsEmpty());
    EXPECT_THROW(Ask<GetPlayerDataRes>(0, GetPlayerDataReq()), std::runtime_error);
}

TEST_F(ServerWorld, AFamilyHandsOutItsFilesBesideTheContent) {
    // The plus turns the lambda into a plain function pointer, which is possible only because it
    // captures nothing.
    const Listeners listeners(+[](Caller& caller, const FileAsked& file) {
        if (file.Path == "/diary") file.Bytes = caller.World.Common<Diary>().Lines.at(0);
    });
    // User 0 stands for nobody: the action runs without an account and may still change the common
    // records.
    Act(0, [](Caller& caller) { caller.World.Common<Diary>().Lines = {"ours"}; });
    auto fetch = [&](const char* path) {
        HttpCall call = HttpCall::Start({.url = servers->ContentAddress() + path});
        // The call gets on only while frames pass, so waiting without them would not end.
        PassFramesUntil([&] { return call.IsDone(); });
        return call;
    };
    EXPECT_EQ(fetch("diary").Body(), "ours");
    EXPECT_TRUE(fetch("Android/tabledata.ad").IsSuccess());
    EXPECT_FALSE(fetch("nothing").IsSuccess());
}

TEST_F(ServerWorld, SkippingRunsWhatWasDueOnceAndBringsTheRestNearer) {
    std::vector<int> done;
    Act(0, [&](Caller& caller) {
        // The timers are set out of order on purpose. Each copies minutes, because the loop's
        // variable is gone when it runs.
        for (int minutes : {61, 1, 30}) caller.After(minutes * 60, [&, minutes](Caller&) { done.push_back(minutes); });
    });
    servers->Tell("skip 1h");
    EXPECT_THAT(done, ElementsAre(1, 30));
    // After the skipped hour the timer of 61 minutes has 60 seconds left, so 61 are enough.
    Pass(61);
    EXPECT_THAT(done, ElementsAre(1, 30, 61));
    // No amount, no unit, a negative amount, an unknown unit and one that is too long.
    for (const char* command : {"skip", "skip 2", "skip -1d", "skip 1y", "skip 200000d"})
        EXPECT_ANY_THROW(servers->Tell(command)) << command;
}

TEST(ServerClock, InRealTimeASkipBringsTimersNearer) {
    // Declared before the servers and so destroyed after them: a timer can't reach a promise that
    // is gone.
    std::promise<void> done;
    GameServers servers({});
    // After the skip 0.2 seconds remain, which pass in real time. The 20 seconds below are only a
    // limit for waiting.
    servers.Act(0, [&](Caller& caller) { caller.After(3600.2, [&](Caller&) { done.set_value(); }); });
    servers.Tell("skip 1h");
    EXPECT_EQ(done.get_future().wait_for(std::chrono::seconds(20)), std::future_status::ready);
}

TEST(ServerClock, GoesOnWhileTheMachineSleepsWhateverItsDateIs) {
    std::promise<void> done;
    GameServers servers({});
    const DateTime start = servers.Clock().Now();
    servers.Act(0, [&](Caller& caller) { caller.After(3600, [&](Caller&) { done.set_value(); }); });
    // If the servers followed the date, the hour of sleep would end 23 hours before start, and
    // neither the timer nor the difference of 60 minutes would come out right.
    Clock::SetDate(start.AddDays(-1).ticks);
    MachineClock::LetSleep(3600);
    EXPECT_EQ(done.get_future().wait_for(std::chrono::seconds(20)), std::future_status::ready);
    EXPECT_NEAR((servers.Clock().Now() - start).TotalMinutes(), 60, 1);
}

TEST_F(ServerWorld, HasTablesWhileTheClientHasNone) {
    Act(0, [](Caller& caller) {
        EXPECT_EQ(caller.Tables.Find<CostumeCSVData>(1)->CostumeSlot, CostumeSlotType::Hair);
        EXPECT_EQ(caller.Tables.FindItem(ObtainType::Item_Fam_Event_Box, 1)->ObtainType,
                  ObtainType::Item_Fam_Event_Box);
        EXPECT_FALSE(caller.Tables.FindItem(ObtainType::Item_Couple_Functional, 1));
    });
    // The servers hold tables of their own. Loading them must not fill the client's static ones.
    EXPECT_TRUE(CSVDataManager::COSTUME.IsEmpty());
}

// The methods of rows that reach for the client's texts, stores or tables.
std::set<std::string> FindMethodsOfTheClient() {
    // A definition starts in the first column and names its class, so a line such as "int
    // Row::Price() {" gives Price. Indented calls inside a body don't match.
    const std::regex definition(R"(^\w.*?\w::(\w+)\()"), reach("LanguageUtility::|NetDataManager::|CSVDataManager::");
    std::set<std::string> methods;
    for (const std::string& name : Files::List("client/data/tables")) {
        std::istringstream text(*Files::Read("client/data/tables/" + name));
        std::string method;
        for (std::string line; name.ends_with(".cpp") && std::getline(text, line);) {
            // Remembers the method whose body the following lines belong to. This comes before the
            // search for reach, so that a method written on one line is counted under its own
            // name.
            if (std::smatch found; std::regex_search(line, found, definition)) method = found[1];
            if (std::regex_search(line, reach)) methods.insert(method);
        }
    }
    return methods;
}

TEST(ServerTables, AreAllThatTheServersTakeFromTheClient) {
    std::set<std::string> methods = FindMethodsOfTheClient();
    // Two methods known to reach for the client prove that the scan works. With an empty set the
    // checks below would pass unseen.
    ASSERT_THAT(methods, testing::IsSupersetOf({"ItemName", "CheckOpenTime"}));
    for (const auto& entry : std::filesystem::recursive_directory_iterator("server")) {
        std::string text = Files::Read(entry.path()).value_or("");
        // Compares text, not types: any call by such a name through a dot or an arrow fails,
        // whatever object it is made on.
        for (const std::string& method : methods)
            for (const char* access : {"->", "."})
                EXPECT_EQ(text.find(access + method + "("), text.npos) << entry.path() << " calls " << method;
        // These files may include other parts of the client, but the check of calls above holds
        // for them too.
        if (entry.path().stem() == "ServerTables") continue;
        std::istringstream lines(text);
        for (std::string line; std::getline(lines, line);)
            if (line.starts_with("#include \"client/"))
                EXPECT_THAT(line,
                            testing::ContainsRegex("client/(base/ParseUtility|data/(tables/|ItemDefine|LevelTable)"
                                                   "|rhythm/notes/SkillPlan|mall/MallPrices|"
                                                   "rooms/modes/freestyle/FreeStylePatterns|rooms/ReverseLevels|"
                                                   "items/HadOnce|mall/gacha/GachaPrices|community/CouplePrices)"))
                    << entry.path(); // from SkillPlan on they work on tables and rows that they are given
    }
}

} // namespace
