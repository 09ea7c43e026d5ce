// What players wear of things that they have for a time comes off when it is over, also for who looks at them.
#include "server/Bag.h"
#include "server/Couples.h"
#include "server/Listeners.h"
#include "server/Profile.h"

using namespace Messages;

// An id of 0 stands for nothing worn, which can't run out.
static bool IsOver(Caller& owner, ObtainType type, int64_t id) { return id > 0 && Bag(owner).Count(type, id) == 0; }

static void TakeOffClothes(Caller& owner) {
    AvatarEquip& worn = owner.Account().Player.CurrentEquips;
    std::erase_if(worn.Parts, [&](const CostumeSimple& part) { return IsOver(owner, part.Type, part.CostumeId); });
    // The motion is a costume too, but kept beside the parts.
    if (IsOver(owner, ObtainType::Costume, worn.Motion)) worn.Motion = 0;
}

static void TakeOffFrame(Caller& owner) {
    ProfileInfo& profile = owner.Account().Player.userInfo.ProfileInfo;
    // Ends here for a frame that he still has, or a changed face would be announced each minute.
    if (!IsOver(owner, ObtainType::Item_UserProfileFrame, profile.FrameIndex)) return;
    // A fresh ProfileInfo supplies the default frame.
    profile.FrameIndex = ProfileInfo().FrameIndex;
    owner.Announce(FaceChanged());
}

static void TakeOffCoupleCostumes(Caller& owner) {
    if (!owner.Account().Player.HasCoupleData) return;
    Couples::Change(owner, [&](CoupleInfo& couple) {
        std::erase_if(couple.Equips,
                      [&](int64_t costume) { return IsOver(owner, ObtainType::Couple_Costume, costume); });
    });
}

// The other people borrow nothing.
static void TakeOff(Caller& caller) {
    constexpr double Minute = 60;
    for (const auto& [userSeq, account] : caller.World.Accounts()) {
        if (!account.IsPlayer()) continue;
        Caller owner = caller.For(userSeq);
        TakeOffClothes(owner);
        TakeOffFrame(owner);
        TakeOffCoupleCostumes(owner);
    }
    // Sets itself going again, so one start is enough, and a thing can stay on for up to about a
    // minute after its time.
    caller.After(Minute, &TakeOff);
}

static void Begin(Caller& caller, const ServersStarted&) { TakeOff(caller); }
static const Listeners listeners(&Begin);
