/*
 * Checks the people whom the servers play themselves: that they are complete and distinct, react
 * to notices after a while, repeat themselves exactly in each run, and can be made to send
 * requests from the terminal. A Behaviour replaces or adds what they do on a notice for as long as
 * it lives in a test. What they did is then read from their accounts or from a shared text, after
 * Pass has moved the clock.
 */
#include "server/People.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/PlayerTables.h"
#include "engine/content/Files.h"
#include "server/Bag.h"
#include "server/Person.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;

class OtherPeople : public ServersFixture {
protected:
    LanguageType LanguageOf(int64_t userSeq) {
        LanguageType language{};
        Act(userSeq, [&](Caller& caller) { language = caller.Account().Player.Option.Language; });
        return language;
    }
};

void ExpectDressed(Caller person) {
    using enum CostumeSlotType;
    // A multiset, because two parts on the same slot have to be noticed. A dress over jacket and
    // pants together with a pair of pants would count Pants twice.
    std::multiset<CostumeSlotType> covered;
    for (const CostumeSimple& part : person.Account().Player.CurrentEquips.Parts) {
        TableRow<CostumeCSVData> costume = person.Tables.Find<CostumeCSVData>(part.CostumeId);
        EXPECT_TRUE(costume->IsValidGender(person.Account().Gender()));
        EXPECT_TRUE(::Bag(person).HasForGood(ObtainType::Costume, part.CostumeId));
        covered.insert(costume->CostumeSlotList.begin(), costume->CostumeSlotList.end());
    }
    EXPECT_THAT(covered, testing::IsSupersetOf({Hair, Jacket, Pants, Shoes}));
    for (CostumeSlotType slot : covered) EXPECT_EQ(covered.count(slot), 1) << EnumName(slot);
}

TEST_F(OtherPeople, EachHasANameAnOutfitAndALevelOfTheTables) {
    Act(0, [](Caller& caller) {
        std::set<std::string> nicks;
        std::set<std::vector<int64_t>> outfits;
        for (int64_t person : People::All(caller.World)) {
            const UserAccount& account = caller.World.Account(person);
            SCOPED_TRACE(account.Nick());
            nicks.insert(account.Nick());
            outfits.insert(account.Player.CurrentEquips.ToEquipIds());
            ExpectDressed(caller.For(person));
            EXPECT_TRUE(caller.Tables.Find<LevelCSVData>(account.Simple().Level));
            EXPECT_TRUE(caller.Tables.Find<DancerGradeMasterCSVData>(account.Simple().UserGrade));
            EXPECT_TRUE(caller.IsOnline(person));
        }
        EXPECT_GE(nicks.size(), 20);
        EXPECT_EQ(nicks.size(), People::All(caller.World).size());
        // As many outfits as names means that no two people are dressed alike.
        EXPECT_EQ(outfits.size(), nicks.size());
    });
}

void SpeakAsTold(Person& me, const VipUpNtf& notice) {
    // The notice's Vip serves as the number of a language, so a test can see in the account which
    // notice was answered.
    me.After(2, [language = static_cast<LanguageType>(notice.Vip)](Person& me) {
        auto answer = me.Ask<SetPlayerOptionsRes>(SetPlayerOptionsReq{.Options = {.Language = language}});
        EXPECT_EQ(answer.value().Options.Language, language);
    });
}

TEST_F(OtherPeople, HearNoticesAndAnswerOnTheClockUnlessToldToBeQuiet) {
    const Behaviour behaviour(&SpeakAsTold);
    Act(0, [](Caller& caller) { caller.Notify(Mina, VipUpNtf{.Vip = 2}); });
    // This Act ends in a refusal, and the notice given before it must not reach Jun. His language
    // stays as it was.
    servers->Act(0, [](Caller& caller) {
        caller.Notify(Jun, VipUpNtf{.Vip = 2});
        throw Refusal(ResultCode::Fail);
    });
    Pass(2);
    EXPECT_EQ(LanguageOf(Mina), LanguageType::Korean);
    Pass(0.5f);
    EXPECT_EQ(LanguageOf(Mina), LanguageType::Japanese);
    EXPECT_EQ(LanguageOf(Jun), LanguageType::Korean);

    servers->Tell("set IsQuiet true");
    // Sent while they are quiet, it is kept and not lost: nothing happens in 3 seconds, and the
    // answer follows once they may speak again.
    Act(0, [](Caller& caller) { caller.Notify(Mina, VipUpNtf{.Vip = 1}); });
    Pass(3);
    EXPECT_EQ(LanguageOf(Mina), LanguageType::Japanese);
    servers->Tell("set IsQuiet false");
    Pass(3);
    EXPECT_EQ(LanguageOf(Mina), LanguageType::English);
}

// Chat is handed on as a plain function, which can't capture anything, so its text is collected
// here.
std::string chatter;
void Chat(Person& me) {
    chatter += me.Account().Nick() + " ";
    // At least a second lies between two lines, or a 0 from Random would have the next one follow
    // at once.
    me.After(1 + me.Random(20), Chat);
}

TEST_F(OtherPeople, DoTheSameInEveryRunOfATest) {
    const Behaviour behaviour(+[](Person& me, const Woke&) { me.After(me.Random(20), Chat); });
    auto run = [&] {
        // The servers must be gone before their file is deleted, so that Restart begins with a new
        // world and not with the one of the run before.
        servers.reset();
        Files::Delete(WorldFile());
        Restart();
        Pass(60);
        return std::exchange(chatter, "");
    };
    std::string first = run();
    // Mina has to speak twice, or two empty runs would pass as equal.
    EXPECT_THAT(first, testing::ContainsRegex("Mina .*Mina "));
    EXPECT_EQ(run(), first);
}

TEST_F(OtherPeople, SendWhatTheTerminalSays) {
    // An @ within a string is plain text, even behind an escaped quote. Outside of one it names a
    // user.
    servers->Tell(R"(as Jun Player.SetPlayerOptions {"Options": {"Language": 2}, "Note": "\"@home"})");
    EXPECT_EQ(LanguageOf(Jun), LanguageType::Japanese);
    servers->Tell(R"(as Mina Frontend.ConnectSession {"UserSeq": @น้ำหวาน})");
    servers->Tell("as Mina Player.GetData");
    for (const char* command :
         {"as Nobody Player.GetData", "as Mina Player.Dance", "as Mina Player.GetData {", "as Mina Player.NTFVipUp",
          R"(as Mina Frontend.ConnectSession {"UserSeq": 5})", R"(as Mina Frontend.ConnectSession {"UserSeq": @me})"})
        EXPECT_THROW(servers->Tell(command), std::runtime_error) << command;
}

} // namespace
