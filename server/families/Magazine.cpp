/*
 * Puts together the magazine of the day each time somebody opens it: a page for each type that
 * shows one person, then one for a fam and one for a couple. The single picks are worked out from
 * the day and the list of people instead of being stored, so the profile listener comes to the
 * same result as the page without sharing any state with it. AddPage is the one way into the
 * answer and drops pages without people. When the servers start, another listener makes sure that
 * a couple can be found.
 */
#include "protocol/Board.h"
#include "server/Answers.h"
#include "server/Calendar.h"
#include "server/Couples.h"
#include "server/Fams.h"
#include "server/Listeners.h"
#include "server/People.h"
#include "server/Profile.h"

using namespace Messages;

namespace {

constexpr int Interviews = 2; // of each type
// The master takes one of these places, so five other members fit at most.
constexpr size_t FamPlaces = 6;

// Every day others are the best of something. Nobody is it twice.
int64_t StarOf(const World& world, DateTime now, int type) {
    const std::vector<int64_t> people = People::All(world);
    const int64_t day = Calendar::DayOf(now);
    // Each day moves the pick by three places: with 20 people, day 100 and type 2 give 302 % 20 =
    // place 2, and day 101 gives place 5. The check for an empty list also keeps the modulo from
    // dividing by zero; its 0 means no star, and MagazineEnter then leaves the page out.
    return people.empty() ? 0 : people[static_cast<size_t>(day * 3 + type) % people.size()];
}

MagazineUserInfo InfoOf(const World& world, int64_t userSeq) {
    const UserAccount& account = world.Account(userSeq);
    MagazineUserInfo info;
    info.UserInfo = account.Simple();
    info.AvatarInfo = account.Avatar();
    return info;
}

void AddPage(MagazineEnterRes& answer, MagazineType type, int64_t seq, std::vector<MagazineUserInfo> people,
             DateTime now) {
    if (people.empty()) return;
    // The texts count from 1. When Day() is 15 and the type has the value 2, 17 % 2 is 1 and the
    // second text is taken; the next day it is the first.
    answer.MagazineInfos.push_back({.MagazineType = type,
                                    .Seq = seq,
                                    .AvatarInfos = std::move(people),
                                    .InterviewTextIndex = 1 + (now.Day() + static_cast<int>(type)) % Interviews});
}

// The loops here and in the profile listener both ask this, so that neither looks for a single
// star where AddFam or AddCouple chooses.
bool IsOfOne(MagazineType type) { return type != MagazineType::AddFamPoint && type != MagazineType::AddCouplePoint; }

// The man comes first, as he stands on the left.
void AddCouple(const World& world, MagazineEnterRes& answer, DateTime now) {
    // The first man found with a partner wins and the return ends the search, so at most one
    // couple page is added. Players are passed over.
    for (const auto& [userSeq, account] : world.Accounts())
        if (account.IsPerson() && account.Player.HasCoupleData && account.Gender() == GenderType::M) {
            const int64_t partner = account.Player.OtherUserInfo.UserInfo.UserSeq;
            return AddPage(answer, MagazineType::AddCouplePoint, account.Player.CoupleInfo.CoupleSeq,
                           {InfoOf(world, userSeq), InfoOf(world, partner)}, now);
        }
}

// The one that has danced the most this week.
void AddFam(Caller& caller, MagazineEnterRes& answer) {
    const World& world = caller.World;
    const Fam* best = nullptr;
    // Below zero, so that a fam without any points can still win. On a tie the fam that came first
    // stays.
    int mostPoints = -1;
    for (const auto& [famSeq, fam] : Fams::All(world))
        if (const int points = Fams::InfoOf(caller, fam).WeeklyFp; points > mostPoints) {
            best = &fam;
            mostPoints = points;
        }
    if (!best) return;
    // The master opens the page, which is why the loop below skips him among the members.
    std::vector<MagazineUserInfo> people = {InfoOf(world, best->Master().UserSeq)};
    for (const FamMember& member : best->Members)
        if (member.UserSeq != best->Master().UserSeq && people.size() < FamPlaces)
            people.push_back(InfoOf(world, member.UserSeq));
    AddPage(answer, MagazineType::AddFamPoint, best->FamSeq, std::move(people), caller.Now());
}

} // namespace

static void MagazineEnter(Caller& caller, const MagazineEnterReq&, MagazineEnterRes& answer) {
    const World& world = caller.World;
    const DateTime now = caller.Now();
    answer.MagazineDate = now.ticks;
    for (int i = 1; i < static_cast<int>(MagazineType::Max); ++i) {
        const auto type = static_cast<MagazineType>(i);
        const int64_t star = IsOfOne(type) ? StarOf(world, now, i) : 0;
        if (star != 0) AddPage(answer, type, star, {InfoOf(world, star)}, now);
    }
    AddFam(caller, answer);
    AddCouple(world, answer, now);
}

// His profile tells that he is in it.
static void ShowPage(Caller& caller, const ProfileAsked& profile) {
    for (int i = 1; i < static_cast<int>(MagazineType::Max); ++i) {
        const auto type = static_cast<MagazineType>(i);
        // A person who is the star of several types keeps the last one. Without a match the field
        // stays as it was.
        if (IsOfOne(type) && StarOf(caller.World, caller.Now(), i) == profile.UserSeq)
            profile.Data.TopMagazineType = type;
    }
}

// Somebody has to be the couple of the day: Hana and Moonwalker, unless another of the people has found somebody.
static void JoinCouple(Caller& caller, const ServersStarted&) {
    constexpr size_t Hana = 18, Moonwalker = 19; // their places
    const World& world = caller.World;
    const std::vector<int64_t> people = People::All(world);
    auto isTaken = [&](int64_t person) { return world.Account(person).Player.HasCoupleData; };
    // Both places must exist, so at least 20 people are needed. A single person with a partner is
    // enough to leave everything as it is.
    if (people.size() <= Moonwalker || std::ranges::any_of(people, isTaken)) return;
    Caller hana = caller.For(people[Hana]);
    Couples::Join(hana, people[Moonwalker], {.Grade = 1, .Exp = 120, .NickName = "Rainy Moon"});
}

static const Answers answers(&MagazineEnter);
static const Listeners listeners(&ShowPage, &JoinCouple);
