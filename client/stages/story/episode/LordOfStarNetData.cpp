/*
 * Holds the friends who can support the player, in a fixed order, and splits them by whether their
 * rest is over.
 */
#include "client/stages/story/episode/LordOfStarNetData.h"

#include "client/net/NetDataManager.h"

using namespace Messages;

void LordOfStarNetData::SetFriendList(std::vector<LordOfStarFriendUserData> friends) {
    LordOfStarFriendList = std::move(friends);
    // A higher grade comes first, and equal grades go by name. FriendsWho copies in sequence, so
    // its lists keep this order.
    std::ranges::sort(LordOfStarFriendList, [](const auto& left, const auto& right) {
        return left.UserGrade != right.UserGrade ? left.UserGrade > right.UserGrade : left.UserNick < right.UserNick;
    });
}

std::vector<LordOfStarFriendUserData> LordOfStarNetData::FriendsWho(bool rest) const {
    std::vector<LordOfStarFriendUserData> friends;
    std::ranges::copy_if(LordOfStarFriendList, std::back_inserter(friends), [=](const LordOfStarFriendUserData& user) {
        // A friend whose time equals the server's clock can already help: rest means strictly
        // later.
        return (user.AvailableTime > NetDataManager::ServerTime().ticks) == rest;
    });
    return friends;
}

void LordOfStarNetData::CoolTimeResetFriendList(int64_t userSeq) {
    // An unknown number changes nothing.
    auto found = std::ranges::find(LordOfStarFriendList, userSeq, &LordOfStarFriendUserData::UserSeq);
    if (found != LordOfStarFriendList.end()) found->AvailableTime = 0;
}
