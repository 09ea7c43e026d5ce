#include "client/stages/story/episode/LordOfStarNetData.h"

#include <algorithm>

using namespace Messages;

void LordOfStarNetData::SetFriendList(std::vector<LordOfStarFriendUserData> friends) {
    LordOfStarFriendList = std::move(friends);
    std::ranges::sort(LordOfStarFriendList, [](const auto& left, const auto& right) {
        return left.UserGrade != right.UserGrade ? left.UserGrade > right.UserGrade : left.UserNick < right.UserNick;
    });
}

void LordOfStarNetData::CoolTimeResetFriendList(int64_t userSeq) {
    auto found = std::ranges::find(LordOfStarFriendList, userSeq, &LordOfStarFriendUserData::UserSeq);
    if (found != LordOfStarFriendList.end()) found->AvailableTime = 0;
}
