// The fams that are there from the start, and what the other people do in them.
#include "protocol/Chat.h"
#include "protocol/Inventory.h"
#include "protocol/Limits.h"
#include "server/Accounts.h"
#include "server/Bag.h"
#include "server/FamList.h"
#include "server/Listeners.h"
#include "server/People.h"
#include "server/Person.h"

using namespace Messages;
using SharedDefine_Fam::FamJoinType;
using enum SharedDefine_Fam::FamPosition;

namespace {

struct Guest {
    const char* nick;
    GenderType gender;
};

struct OldFam {
    const char* name;
    FamJoinType joinType;
    int level, exp, days;                // since it was founded
    std::initializer_list<int> people;   // by their places, the master first
    std::initializer_list<Guest> others; // whom nobody ever meets
    const char* comment;
};

using enum GenderType;
// clang-format off
const OldFam OldFams[] = {
    {"PerfectMob", FamJoinType::Approval, 5, 0, 812, {5, 13, 16},
     {{"Quickstep", M}, {"Nana", F}, {"Vector", M}, {"Ruby160", F}, {"Sunny", F}, {"Taro", M}},
     "We don't miss. You shouldn't either."},
    {"SoftShoes", FamJoinType::Free, 3, 5200, 430, {8, 12},
     {{"Olive", F}, {"Pepper", F}, {"Anton", M}, {"Lilly", F}},
     "Shoes first, scores later. Everybody is welcome!"},
    {"FastFeet", FamJoinType::Approval, 4, 13400, 377, {4, 1},
     {{"Blitz", M}, {"Kiko", F}, {"Dash", M}, {"Mei", F}, {"Tomas", M}},
     "160 BPM and up. Bring water."},
    {"แฟมอาร์ม", FamJoinType::Approval, 2, 1450, 203, {7, 2, 10, 11}, {{"ฟ้าใส", F}, {"เจมส์", M}},
     "เต้นกันทุกคืนสองทุ่ม มาเป็นเพื่อนกันนะ"},
    {"SlowSongs", FamJoinType::Free, 2, 600, 156, {9}, {{"Violet", F}, {"Emil", M}, {"Rosa", F}},
     "No rush. One song, one cup of tea."},
    {"Moonwalk", FamJoinType::Free, 1, 340, 21, {19}, {{"Echo", F}}, "Backwards is a direction, too."},
    {"Weekend", FamJoinType::Free, 1, 80, 9, {18}, {}, "For rainy Saturdays."},
};
// clang-format on

int64_t MakeGuest(Caller& caller, const Guest& guest, int taste) {
    Caller made = Accounts::Make(caller, {.provider = Provider::Guest, .id = guest.nick, .gender = guest.gender});
    made.Account().Player.userInfo.Nick = guest.nick;
    made.Account().Player.userInfo.ProfileInfo.ImageIndex = taste % 6;
    Accounts::SetLevel(made, 3 + taste * 7 % 25);
    Accounts::Dress(made, 100 + taste);
    return made.UserSeq;
}

void MakeFams(Caller& caller, const PersonMade& news) {
    if (news.Place != 0) return; // once for all of them
    const std::vector<int64_t> people = People::All(caller.World);
    FamList& list = caller.World.Common<FamList>();
    int taste = 0;
    for (const OldFam& old : OldFams) {
        Caller master = caller.For(people[*old.people.begin()]);
        std::vector<int64_t> members;
        for (int place : std::span(old.people).subspan(1)) members.push_back(people[place]);
        for (const Guest& guest : old.others) members.push_back(MakeGuest(caller, guest, taste++));
        Fam& fam = list.Fams.at(list.Found(master, old.name, old.joinType, old.comment, members));
        if (old.people.size() > 1) fam.Members[1].Position = SubMaster;
        fam.Level = old.level;
        fam.Exp = old.exp;
        fam.Coins = 40 * old.level;
        fam.RegDt = caller.Now().AddDays(-old.days).ticks;
    }
}

// ---- What they say

constexpr const char* Welcomes[] = {"Welcome to the fam!", "Yay, a new face!", "Hi! Come, we have room on the sofa",
                                    "Welcome! Tea or music first?"};
constexpr const char* Thanks[] = {"Thank you for having me!", "Hello everybody!", "What a nice place you have!",
                                  "Best fam. I can feel it already"};

void Write(Person& me, Person::Lines lines) {
    const Fam* fam = Fams::Find(me.World, me.UserSeq);
    if (!fam) return;
    me.Send(SendChatMessageReq{.RoomSeq = fam->ChatRoom,
                               .MessageData = SendChatMessageData::CreateTextData(me.OneOf(lines))});
}
void SayWelcome(Person& me) { Write(me, Welcomes); }
void SayThanks(Person& me) { Write(me, Thanks); }

bool IsPlayer(const Caller& caller, int64_t user) { return caller.World.Account(user).IsPlayer(); }

// Two of them greet a player, and who comes to a player's fam says hello.
void Greet(Caller& caller, const FamEntered& news) {
    const Fam& fam = Fams::All(caller.World).at(news.FamSeq);
    if (caller.World.Account(news.UserSeq).IsPerson() && IsPlayer(caller, fam.Master().UserSeq))
        return caller.Prompt(news.UserSeq, 3, &SayThanks);
    if (!IsPlayer(caller, news.UserSeq)) return;
    double seconds = 3;
    for (const FamMember& member : fam.Members)
        if (caller.World.Account(member.UserSeq).IsPerson() && seconds < 10)
            caller.Prompt(member.UserSeq, std::exchange(seconds, seconds + 4), &SayWelcome);
}

// ---- What they do

// A master lets everybody in, after a moment. Elsewhere that is up to the player.
void LetIn(Person& me) {
    if (!Fams::FindLed(me.World, me.UserSeq)) return;
    if (auto list = me.Ask<FamJoinWaitUserRes>(FamJoinWaitUserReq()))
        for (const UserSimple& user : list->WaitUsers) me.Send(FamJoinAcceptReq{.UserSeq = user.UserSeq});
}
void HearRequest(Person& me, const FamNoticeNtf& notice) {
    if (std::ranges::count(notice.NoticeInfo.NoticeList, Fams::FamNoticeType::FamJoinUser))
        me.After(5 + me.Random(4), &LetIn);
}

// He also opens what the others have won for the fam: they may not.
void OpenChests(Person& me) {
    const Fam* fam = Fams::FindLed(me.World, me.UserSeq);
    if (!fam) return;
    for (const ItemInfo& chest : std::vector(fam->Storage))
        me.Send(UseEventBoxReq{.UseItem = chest, .UseItemCount = std::min(chest.ItemQty, Limits::ItemsAtOnce)});
}
void LookForChests(Person& me) {
    if (const Fam* fam = Fams::FindLed(me.World, me.UserSeq); fam && !fam->Storage.empty())
        me.After(20 + me.Random(20), &OpenChests);
}
void HearOfChests(Person& me, const FamInventoryUpdateNtf&) { LookForChests(me); }

// What waits there since before the servers' start, or since another one was its master.
void TakeOver(Person& me) {
    LookForChests(me);
    if (const Fam* fam = Fams::FindLed(me.World, me.UserSeq); fam && !fam->WaitUsers.empty())
        me.After(5 + me.Random(4), &LetIn);
}
void HearOfPosition(Person& me, const ChangeFamPositionNtf& notice) {
    if (notice.UserSeq == me.UserSeq) TakeOver(me);
}
void WakeUp(Person& me, const Woke&) { TakeOver(me); }
const Behaviour behaviour(&HearRequest, &HearOfChests, &HearOfPosition, &WakeUp);

// What keeps somebody from coming to a player's fam.
enum class Tie { None, Abandoned, Simple, Firm };

Tie TieOf(const World& world, int64_t person) {
    const Fam* fam = Fams::Find(world, person);
    if (!fam) return Tie::None;
    const auto isPlayer = [&](const FamMember& member) { return world.Account(member.UserSeq).IsPlayer(); };
    if (std::ranges::any_of(fam->Members, isPlayer)) return Tie::Firm;
    const bool isOld = fam->FamSeq <= std::ssize(OldFams); // these were the first
    if (!isOld) return Tie::Abandoned;
    return fam->Find(person)->Position == Normal ? Tie::Simple : Tie::Firm;
}

// Who leaves another fam for that comes after his pause.
void JoinFamOf(Person& me, int64_t master) {
    const Tie tie = TieOf(me.World, me.UserSeq);
    if (tie != Tie::None && tie != Tie::Firm && Fams::FindLed(me.World, master)) me.Send(LeaveFamReq());
    const double pause = (me.World.Of<FamPast>(me.UserSeq).PauseEnd() - me.Now()).TotalSeconds();
    if (pause > 0) return me.After(pause, [master](Person& me) { JoinFamOf(me, master); });
    if (const Fam* fam = Fams::FindLed(me.World, master))
        me.Send(JoinFamReq{.FamSeq = fam->FamSeq, .JoinType = fam->JoinType});
}

// Who has no fam hears of a player's, and after him who is left in an abandoned one. No fam gets all of them: another
// player may have one, too. One that finds nobody wins a simple member of the game's own.
void SendApplicants(Caller& caller, std::initializer_list<double> seconds) {
    constexpr std::ptrdiff_t Most = 5;
    const auto isPerson = [&](const FamMember& member) { return caller.World.Account(member.UserSeq).IsPerson(); };
    const auto missing = Most - std::ranges::count_if(Fams::Of(caller).Members, isPerson);
    std::vector<int64_t> people;
    const auto add = [&](Tie tie, std::ptrdiff_t most) {
        for (int64_t person : People::All(caller.World))
            if (std::ssize(people) < most && TieOf(caller.World, person) == tie) people.push_back(person);
    };
    add(Tie::None, missing);
    add(Tie::Abandoned, missing);
    add(Tie::Simple, missing == Most ? 1 : 0);
    for (size_t i = 0; i < std::min(people.size(), seconds.size()); ++i)
        caller.Prompt(people[i], seconds.begin()[i], [master = caller.UserSeq](Person& me) { JoinFamOf(me, master); });
}
void TellOfNewFam(Caller& caller, const FamEntered& news) {
    const bool isFounder = Fams::All(caller.World).at(news.FamSeq).Members.size() == 1;
    if (isFounder && news.UserSeq == caller.UserSeq && IsPlayer(caller, caller.UserSeq))
        SendApplicants(caller, {12, 30, 75, 180, 400});
}
void TellOfOldFam(Caller& caller, const PlayerDataAsked&) {
    const Fam* fam = Fams::Find(caller.World, caller.UserSeq);
    if (fam && fam->Master().UserSeq == caller.UserSeq) SendApplicants(caller, {90, 600, 1800});
}

const Listeners listeners(&MakeFams, &Greet, &TellOfNewFam, &TellOfOldFam);

// ---- A player with a fam of his own: some want to join it, and there is something in its storage.

void MakeFamMaster(Caller& caller) {
    Given::Apply(caller, "Veteran");
    const std::vector<int64_t> people = People::All(caller.World);
    FamList& list = caller.World.Common<FamList>();
    std::vector<int64_t> members{people[3], people[6], people[14]}; // Theo, Luna and Coco
    int taste = 40;
    for (const Guest& guest : {Guest{"Marlene", F}, {"Otto", M}, {"Hazel", F}, {"Finn", M}})
        members.push_back(MakeGuest(caller, guest, taste++));
    Fam& fam =
        list.Fams.at(list.Found(caller, "NightOwls", FamJoinType::Approval, "Awake when the others sleep.", members));
    fam.Members[1].Position = SubMaster;
    fam.Level = 3;
    fam.RegDt = caller.Now().AddDays(-64).ticks;
    for (int place : {0, 17}) { // Mina and Remy
        Caller applicant = caller.For(people[place]);
        fam.WaitUsers.push_back(applicant.UserSeq);
        Fams::SetNotice(applicant, fam, Fams::FamNoticeType::FamJoinUser, Master);
    }
    fam.CoinTimeLine.push_back({.TimeLineType = SharedDefine_Fam::FamCoinTimeLineType::FamCoinUse,
                                .FamContentsType = Fams::FamContentsType::FamEventBox,
                                .ItemQty = 50,
                                .TimeStampTick = caller.Now().AddDays(-3).ticks});
    Bag bag(caller);
    bag.Grant(ObtainType::Item_Fam_Event_Box, 1, 3);
    bag.Grant(ObtainType::Item_Fam_Event_Box, 2, 1);
    Fams::AddCoins(caller, 120, Fams::FamContentsType::FamMission);
    Caller theo = caller.For(people[3]);
    Fams::AddCoins(theo, 30, Fams::FamContentsType::FamMission);
    Fams::AddPoints(caller, 230);
}
const Given famMaster("FamMaster", &MakeFamMaster);

} // namespace
