/*
 * Measures what a hundred of something becomes under the condition, the VIP grade, boosters and
 * the hot time, and how fast the condition returns. The state is set up in an Act on the account,
 * then the rates are applied to it. One test compares the percentages in the code with those in
 * the tables' texts, which are kept apart and must agree.
 */
#include "server/Rates.h"
#include "client/data/tables/ItemTables.h"
#include "client/data/tables/PlayerTables.h"
#include "client/data/tables/TextTables.h"
#include "engine/core/Format.h"
#include "protocol/Session.h"
#include "server/Buffs.h"
#include "server/Condition.h"
#include "server/Vip.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;

namespace {

struct Rates : ServersFixture {
    int Earn(int condition, int vip, ItemGlobalBuffType earned = ItemGlobalBuffType::Den_Add) { // of a hundred
        int basic = 100, bonus = 0;
        Act(user, [&](Caller& caller) {
            caller.Account().Player.userInfo.Vip = vip;
            // Filled up first and then spent down, the condition is exact whatever the last call
            // left: for 10, all but 10 points are spent.
            Condition(caller).Add(Condition::Full);
            Condition(caller).Spend(Condition::Full - condition);
            ApplyRates(caller, earned, basic, bonus);
        });
        // A poor condition must lower the basic part instead of making the bonus negative. A total
        // of 90 thus means a basic of 90 or less.
        EXPECT_GE(bonus, 0);
        return basic + bonus;
    }
    const int64_t user = SignIn("Newcomer");
};

TEST_F(Rates, FollowTheConditionAndTheVipGrade) {
    EXPECT_EQ(Earn(/*condition=*/100, /*vip=*/0), 110);
    EXPECT_EQ(Earn(50, 0), 100);
    EXPECT_EQ(Earn(10, 0), 90);
    EXPECT_EQ(Earn(0, 0), 70);
    EXPECT_EQ(Earn(50, 1), 100);
    EXPECT_EQ(Earn(50, 2), 110);
    // The full condition gives 10 and the sixth grade 20, and they are added rather than
    // multiplied.
    EXPECT_EQ(Earn(100, 6), 130);
}

TEST_F(Rates, FollowTheBoostersAndTheHotTimeOfTheEvening) {
    Act(user, [](Caller& caller) {
        auto booster = caller.Tables.Rows<ItemGlobalBuffCSVData>().First(
            [](const auto& item) { return item.ItemGlobalBuffType == ItemGlobalBuffType::Den_Add; });
        ASSERT_EQ(booster->Value, 50);
        Buffs(caller).Add(*booster);
    });
    EXPECT_EQ(Earn(50, 0), 150);
    int hour = 0;
    Act(user, [&](Caller& caller) { hour = caller.Now().Hour(); });
    // With 44 instead of 20 the difference stays positive: at 21 o'clock 23 hours are skipped, at
    // 3 o'clock 41 % 24 = 17, at 20 none.
    servers->Tell(Format("skip {0}h", (44 - hour) % 24)); // until eight
    // The booster is for Den alone, so these 20 come from the hot time.
    EXPECT_EQ(Earn(50, 0, ItemGlobalBuffType::Exp_Add), 120);
    servers->Tell("skip 4h");
    EXPECT_EQ(Earn(50, 0), 100);
    EXPECT_EQ(Earn(50, 0, ItemGlobalBuffType::Exp_Add), 100);
}

// Of the benefits the tables have only the texts: whoever changes one has to change what the servers do.
TEST_F(Rates, GrowWithAVipGradeByWhatItsTextsPromise) {
    Act(user, [](Caller& caller) {
        const auto texts = caller.Tables.Rows<LanguageCSVData>();
        auto promisedBy = [&](const VIPListCSVData& benefit) {
            const auto row = texts.First([&](const LanguageCSVData& text) { return text.Key == benefit.LanguageKey; });
            const bool isRate = row && row->English.find('%') != std::string::npos;
            // Reads the first number of a text with a percent sign, so "+10%" gives 10; a text
            // without the sign counts as 0. The search starts at a digit from 1 to 9, and a
            // percent text without one would make substr throw.
            return isRate ? std::stoi(row->English.substr(row->English.find_first_of("123456789"))) : 0;
        };
        for (TableRow<VIPMasterCSVData> grade : caller.Tables.Rows<VIPMasterCSVData>()) {
            int promised = 0, given = 0;
            for (TableRow<VIPListCSVData> benefit : caller.Tables.Rows<VIPListCSVData>())
                if (benefit->Vip_ListGroupId == grade->Vip_ListGroupId) promised += promisedBy(*benefit);
            caller.Account().Player.userInfo.Vip = grade->Vip;
            // The sum over the kinds is compared, so a percentage given to the wrong kind isn't
            // noticed here.
            for (const EnumValue& kind : TypeOf<ItemGlobalBuffType>().values)
                given += GetVipPercent(caller, static_cast<ItemGlobalBuffType>(kind.value));
            EXPECT_EQ(given, promised) << "grade " << grade->Vip;
        }
    });
}

TEST_F(Rates, LetTheConditionComeBackFasterWithAHighGrade) {
    Act(user, [](Caller& caller) {
        Condition condition(caller);
        condition.Spend(60);
        AddVipPoints(caller, 4'000); // the fourth grade
        EXPECT_EQ(condition.Points(), 40);
    });
    const auto told = TakeNotices<ChangedApUpdateFrequencySecNtf>(user);
    ASSERT_EQ(told.size(), 1u);
    EXPECT_EQ(told[0].UpdateFrequencySec, 250);
    servers->Tell("skip 50m");
    // 50 minutes are 3000 seconds, at 250 for a point 12 points, and 40 + 12 = 52.
    Act(user, [](Caller& caller) { EXPECT_EQ(Condition(caller).Points(), 52); });
}

} // namespace
