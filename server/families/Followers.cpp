// Who follows whom.
#include "protocol/Ingame.h"
#include "protocol/Player.h"
#include "server/Answers.h"
#include "server/Calendar.h"
#include "server/DanceHall.h"
#include "server/GameRooms.h"
#include "server/Listeners.h"
#include "server/Missions.h"
#include "server/Person.h"
#include "server/Profile.h"

using namespace Messages;

// Kept with the one who is followed. Whom somebody follows is stored nowhere, so finding that out
// takes a search through the others' lists, as in ForgetSome.
struct Follows {
    RECORD(Follows)
    std::vector<int64_t> Followers;
};
DESCRIBE(Follows, Followers)

static void FollowUser(Caller& caller, const FollowUserReq& request, FollowUserRes& answer) {
    Require(request.TargetUser != caller.UserSeq && caller.World.Accounts().contains(request.TargetUser),
            ResultCode::FollowUserNotFound);
    std::vector<int64_t>& followers = caller.World.Of<Follows>(request.TargetUser).Followers;
    // Keeps a follower from standing in the list twice, as its size is the count that is shown.
    Require(!std::ranges::count(followers, caller.UserSeq), ResultCode::AlreadyFollow);
    followers.push_back(caller.UserSeq);
    answer.FollowCount = std::ssize(followers);
    Missions::Count(caller, {.Type = MissionType::FollowGive, .With = request.TargetUser});
    // The one who is followed has a mission to count as well, which takes a Caller in his name.
    Caller followed = caller.For(request.TargetUser);
    Missions::Count(followed, {.Type = MissionType::FollowGet, .With = caller.UserSeq});
}

static void UnFollowUser(Caller& caller, const UnFollowUserReq& request, UnFollowUserRes& answer) {
    std::vector<int64_t>& followers = caller.World.Of<Follows>(request.TargetUser).Followers;
    // erase gives the number of entries removed, so 0 becomes the refusal.
    Require(std::erase(followers, caller.UserSeq), ResultCode::NotFollowing);
    answer.FollowCount = std::ssize(followers);
}

static void ShowFollowers(Caller& caller, const ProfileAsked& profile) {
    const std::vector<int64_t>& followers = caller.World.Of<Follows>(profile.UserSeq).Followers;
    FollowIconState state = profile.UserSeq == caller.UserSeq               ? FollowIconState::Mine
                            : std::ranges::count(followers, caller.UserSeq) ? FollowIconState::AlreadyFollow
                                                                            : FollowIconState::NotFollow;
    profile.Data.FollowCount = std::ssize(followers);
    profile.Data.FollowIconState = state;
}

static void FollowEachOther(Caller& caller, const PersonMade& person) {
    // A new person goes through the first users, as many as his Place, and follows about one in
    // three; with a Place of 0 he follows nobody. The loop meets each user once, so it adds no
    // duplicates.
    for (int64_t other = World::FirstUserSeq; other < World::FirstUserSeq + person.Place; ++other)
        if (caller.Random(3) == 0) caller.World.Of<Follows>(other).Followers.push_back(caller.UserSeq);
}

static const Answers answers(&FollowUser, &UnFollowUser);
static const Listeners listeners(&ShowFollowers, &FollowEachOther);

// ---- The other people. Everybody has a week of his own: first he likes whom he dances with, and towards its end he
// forgets them. It has eight days, or who plays on Sundays only would always meet the same mood.

static int DayOfWeek(const Person& me) { return static_cast<int>((me.UserSeq + Calendar::DayOf(me.Now())) % 8); }

static bool IsFollowing(const Person& me, int64_t user) {
    return std::ranges::count(me.World.Of<Follows>(user).Followers, me.UserSeq) > 0;
}

static void LikeDancers(Person& me, const IngameResultsNtf&) {
    constexpr double TimeToThink = 5;
    const GameRoom* room = GameRooms::Find(me.World, DanceHall::PlaceOf(me.World, me.UserSeq).Room);
    // Days 0 to 2 of the eight are for liking. With UserSeq 1002 on day 739000 the sum is 740002,
    // which leaves 2, so he still likes; a day later it leaves 3 and he doesn't.
    if (!room || DayOfWeek(me) > 2) return;
    // Only players he doesn't follow yet. The user is captured by value, as the loop is over when
    // the request goes out; if he follows him by then, FollowUser refuses it.
    for (int64_t user : room->DancingUsers())
        if (!me.World.Account(user).IsPerson() && !IsFollowing(me, user))
            me.After(TimeToThink, [user](Person& me) { me.Send(FollowUserReq{.TargetUser = user}); });
}

static void ForgetSome(Person& me, const Woke&) {
    // Tested only on waking, so somebody who doesn't wake on his day 6 goes on following until a
    // later round.
    if (DayOfWeek(me) != 6) return;
    for (const auto& [user, account] : me.World.Accounts())
        if (account.IsPlayer() && IsFollowing(me, user)) me.Send(UnFollowUserReq{.TargetUser = user});
}

static const Behaviour behaviour(&LikeDancers, &ForgetSome);
