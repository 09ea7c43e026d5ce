/*
 * Turns the stored member list into a sorted list of user numbers and hands it to the table. The
 * sort works on small keys built from the members, so the store keeps its own order.
 */
#include "client/fam/members/FamSceneMemberScrollController.h"

#include "client/fam/FamJoinNetData.h"
#include "client/net/NetDataManager.h"
#include "engine/core/Text.h"

DESCRIBE_ENUM(FamMemberSortType, None, MemberInfo, DailyFamPoint, WeeklyFamPoint, ConnectState)
DESCRIBE(FamSceneMemberScrollController)

void FamSceneMemberScrollController::LoadMembers(FamMemberSortType sortType, bool ascending) {
    LoadData(GetSortList(sortType, ascending));
}

// Who is here was seen last.
static int64_t AbsenceOf(const FamUserInfo& member) {
    return member.IsConnected() ? INT64_MIN : member.LastConnectTime().ticks;
}
// The main sort value, widened to int64_t so that one comparison serves every column. None gives 0
// for everybody, which leaves the order to the nickname.
static int64_t FirstKey(const FamUserInfo& member, FamMemberSortType sortType) {
    switch (sortType) {
    case FamMemberSortType::MemberInfo: return member.DancerGrade;
    case FamMemberSortType::DailyFamPoint: return member.DailyFamPoint;
    case FamMemberSortType::WeeklyFamPoint: return member.WeeklyFamPoint;
    case FamMemberSortType::ConnectState: return AbsenceOf(member);
    default: return 0;
    }
}

std::vector<int64_t> FamSceneMemberScrollController::GetSortList(FamMemberSortType sortType, bool ascending) {
    struct Key {
        int64_t first;
        // Only a view into the member's own string; it is valid because the list stays untouched
        // while this function runs.
        std::string_view nickname;
        int64_t userSeq;
    };
    std::vector<Key> keys;
    for (const FamUserInfo& member : NetDataManager::FamJoinNetData().MemberList) {
        const bool isByName = sortType != FamMemberSortType::ConnectState;
        keys.push_back({FirstKey(member, sortType), isByName ? member.NickName : std::string_view(), member.UserSeq});
    }
    std::ranges::stable_sort(keys, [=](const Key& a, const Key& b) {
        // Descending order swaps the two sides instead of negating the result, so equal keys still
        // compare as not less and keep the order of the store. With grades 3 and 5 and ascending
        // false, 5 comes first; the nicknames of a tie are reversed too.
        const Key &left = ascending ? a : b, &right = ascending ? b : a;
        if (left.first != right.first) return left.first < right.first;
        return Text::Compare(left.nickname, right.nickname, "") < 0;
    });
    std::vector<int64_t> users;
    for (const Key& key : keys) users.push_back(key.userSeq);
    return users;
}
