/*
 * Declares the table of fam members, whose rows are bare user numbers, and the columns by which it
 * can be sorted.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"

class FamUserInfo;

// A new column also needs its place in DESCRIBE_ENUM and a case in FirstKey.
enum class FamMemberSortType : int { None, MemberInfo, DailyFamPoint, WeeklyFamPoint, ConnectState };
DESCRIBED_ENUM(FamMemberSortType)

// The members of the player's fam, by their numbers.
class FamSceneMemberScrollController : public TableViewController<int64_t> {
    COMPONENT(FamSceneMemberScrollController, TableViewController<int64_t>)
public:
    void LoadMembers(FamMemberSortType sortType, bool ascending);
    static std::vector<int64_t> GetSortList(FamMemberSortType sortType, bool ascending);
};
