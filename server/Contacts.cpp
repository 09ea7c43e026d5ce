/*
 * Gathers the people around a user from several places: the couple data in his account, the
 * friendships, his fam, and a list of recent contacts that is kept here. Remember feeds that list
 * and Of hands it out with the others. Accepts decides by a user's own setting, and asks
 * IsFamOrFriend only when the setting limits him to his circle.
 */
#include "server/Contacts.h"

#include "server/Fams.h"
#include "server/Friends.h"

using namespace Messages;

namespace {

struct RecentContacts {
    RECORD(RecentContacts)
    std::vector<int64_t> Users; // the last one first
};
DESCRIBE(RecentContacts, Users)

} // namespace

UserContactInfo Contacts::Of(Caller& caller) {
    const World& world = caller.World;
    const GetPlayerDataRes& player = world.Account(caller.UserSeq).Player;
    UserContactInfo info;
    info.IsCouple = player.HasCoupleData;
    if (info.IsCouple) info.CoupleSimpleInfo = world.Account(player.OtherUserInfo.UserInfo.UserSeq).Simple();
    // Friendship is asked pair by pair, so this goes through every account of the world.
    for (const auto& [user, account] : world.Accounts())
        if (Friends::Are(world, caller.UserSeq, user)) info.FriendUserSimpleInfos.push_back(account.Simple());
    if (const Fam* fam = Fams::Find(world, caller.UserSeq))
        for (const FamMember& member : fam->Members)
            info.FamUserSimpleInfos.push_back(world.Account(member.UserSeq).Simple());
    // The list holds bare ids, so those whose account no longer exists are passed over here.
    for (int64_t user : world.Of<RecentContacts>(caller.UserSeq).Users)
        if (world.Accounts().contains(user)) info.RecentUserSimpleInfos.push_back(world.Account(user).Simple());
    return info;
}

void Contacts::Remember(Caller& caller, const std::vector<int64_t>& users) {
    constexpr size_t Most = 15;
    std::vector<int64_t>& recent = caller.Own<RecentContacts>().Users;
    // Taken out first, so that a known contact moves to the front and is not listed twice: 3, 1, 2
    // and the new 2, 5 become 2, 5, 3, 1. Beyond 15 the oldest drop out.
    std::erase_if(recent, [&](int64_t user) { return std::ranges::count(users, user) > 0; });
    recent.insert(recent.begin(), users.begin(), users.end());
    if (recent.size() > Most) recent.resize(Most);
}

bool Contacts::IsFamOrFriend(const World& world, int64_t userSeq, int64_t other) {
    const GetPlayerDataRes& player = world.Account(userSeq).Player;
    const bool isPartner = player.HasCoupleData && player.OtherUserInfo.UserInfo.UserSeq == other;
    const Fam* fam = Fams::Find(world, userSeq);
    return isPartner || Friends::Are(world, userSeq, other) || (fam && fam->Find(other));
}

// The setting and the circle are those of userSeq, who would be reached, not those of the other.
// Any value besides FamFriend and Denied lets everybody through.
bool Contacts::Accepts(const World& world, int64_t userSeq,
                       SharedDefine_Option::GameReceiveOptionType PlayerOptions::* setting, int64_t other) {
    using enum SharedDefine_Option::GameReceiveOptionType;
    const auto from = world.Account(userSeq).Player.Option.*setting;
    return from == FamFriend ? IsFamOrFriend(world, userSeq, other) : from != Denied;
}
