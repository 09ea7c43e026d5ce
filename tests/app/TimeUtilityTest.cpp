/*
 * Checks the text that tells when a user was last connected, and that the server's time moves
 * along with the local clock.
 */
#include "client/app/language/TimeUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/TextTables.h"
#include "client/net/NetDataManager.h"
#include "engine/core/Clock.h"
#include "protocol/Models.h"

#include <gtest/gtest.h>

TEST(TimeUtility, TellsHowLongAUserIsAway) {
    DateTime now(2024, 5, 1, 12);
    Clock::SetDate(now.ticks);
    NetDataManager::SetServerTime(now);
    // The second line of the table names the column types. All languages have the same texts, so
    // the chosen language doesn't matter.
    CSVDataManager::LANGUAGE = CSVDictionary<std::string, LanguageCSVData>(
        "Key,Korean,English,Thai\nstring,string,string,string\nlogin_state_connected,on,on,on\n"
        "login_state_last_day,{0}d,{0}d,{0}d\nlogin_state_last_hour,{0}h,{0}h,{0}h\nlogin_state_last_minute,{0}m,{0}m,{"
        "0}m");
    // Units are rounded down: 86399 seconds are one short of a day and give 23h, 9.5 days give 9d.
    // A connection that seems to lie in the future counts as 0m.
    const std::pair<double, const char*> cases[] = {{30, "0m"},     {59 * 60, "59m"},    {90 * 60, "1h"},
                                                    {86399, "23h"}, {86400 * 9.5, "9d"}, {-100, "0m"}};
    Messages::UserSimpleInfo user;
    for (auto [seconds, text] : cases) {
        user.ConnectTime = now.AddSeconds(-seconds).ticks;
        EXPECT_EQ(TimeUtility::GetLanguage_ConnectState(user), text);
    }
    user.Session.Type = SessionLocationType::Lobby;
    EXPECT_EQ(TimeUtility::GetLanguage_ConnectState(user), "on");

    Clock::Advance(60); // the server's clock goes on by itself
    EXPECT_EQ(NetDataManager::ServerTime(), now.AddMinutes(1));
    // The table is static, so it is emptied for the tests that follow.
    CSVDataManager::LANGUAGE = {};
}
