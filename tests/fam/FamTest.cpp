/*
 * Checks the rules of a fam without a server: who may manage what, how a fam's card is filled and
 * emptied, how members are sorted and when requests are announced. OwnFam puts the player into a
 * fam of three as its master, and its tests work on the shared data that NetDataManager holds.
 */
#include "client/fam/FamBoardNetData.h"
#include "client/fam/FamCoinTimeLineNetData.h"
#include "client/fam/FamFindNetData.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamNoticeNetData.h"
#include "client/fam/FamUtility.h"
#include "client/fam/members/FamSceneMemberScrollController.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/app/FrameFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using namespace SharedDefine_Fam;
using testing::ElementsAre;

TEST(Fam, RightsDependOnThePosition) {
    using enum FamUtility::ManagementType;
    struct Case {
        FamPosition position;
        FamUtility::ManagementType manage;
        bool isAllowed;
    };
    // A deputy may remove members but not change the fam's settings or anybody's position. A
    // position that doesn't exist, like 89, has no right to mail, and None asks for no right at
    // all.
    for (const Case& c : {Case{FamPosition::SubMaster, FamSetting, false},
                          {FamPosition::Master, FamSetting, true},
                          {FamPosition::SubMaster, MemberPosition, false},
                          {FamPosition::SubMaster, MemberKick, true},
                          {static_cast<FamPosition>(89), FamMail, false},
                          {FamPosition::Normal, FamMessage, false},
                          {FamPosition::SubMaster, None, true}})
        EXPECT_EQ(FamUtility::CheckPermission(c.position, c.manage), c.isAllowed) << static_cast<int>(c.manage);
}

// A fam counts as joined by its number alone. Setting it to 0 must clear the name, level and
// master too, even though the record still carries them.
TEST(Fam, WithoutANumberACardIsEmpty) {
    Messages::FamInfo record;
    record.FamSeq = 7;
    record.FamName = "Crew";
    record.Level = 3;
    record.MasterInfo.UserNick = "Mina";
    ::FamInfo fam(record);
    EXPECT_TRUE(fam.IsJoined && fam.MasterInfo->NickName == "Mina");
    record.FamSeq = 0;
    fam.SetFamInfo(record);
    EXPECT_TRUE(!fam.IsJoined && fam.FamName.empty() && fam.Level == 0 && !fam.MasterInfo);
}

class OwnFam : public FrameFixture {
protected:
    OwnFam() {
        // User 1 is the player, so the first member below is the player's own entry.
        NetDataManager::PlayerData().UserSeq = 1;
        Messages::FamInfo record;
        record.FamSeq = 7;
        record.JoinType = FamJoinType::Approval;
        Own().SetFamInfo(record);
        // The grades tie for users 1 and 2 and the connection ties for 1 and 3, which lets the
        // sorting test see how equal members are ordered.
        Own().SetFamMemberList({Member(1, "Zoe", 3, FamPosition::Master, /*isHere=*/true),
                                Member(2, "ada", 3, FamPosition::Normal, false),
                                Member(3, "Max", 9, FamPosition::SubMaster, true)});
    }
    static FamJoinNetData& Own() { return NetDataManager::FamJoinNetData(); }
    static Messages::FamUserInfo Member(int64_t user, const char* nick, int grade, FamPosition position, bool isHere) {
        Messages::FamUserInfo info{.Position = position};
        info.UserInfo.UserSeq = user;
        info.UserInfo.UserNick = nick;
        info.UserInfo.UserGrade = grade;
        // Lobby stands for somebody who is connected and None for somebody who isn't; sorting by
        // connection rests on this.
        info.UserInfo.Session.Type = isHere ? SessionLocationType::Lobby : SessionLocationType::None;
        return info;
    }
};

TEST_F(OwnFam, MembersAreSortedByFourColumns) {
    using enum FamMemberSortType;
    auto sorted = &FamSceneMemberScrollController::GetSortList;
    // Grade 9 comes first, then the two of grade 3 with Zoe before ada. The other direction is the
    // exact reverse, ties included.
    EXPECT_THAT(sorted(MemberInfo, false), ElementsAre(3, 1, 2));
    EXPECT_THAT(sorted(MemberInfo, true), ElementsAre(2, 1, 3));
    // Users 1 and 3 are both connected, so they keep the order of the member list. Turning the
    // direction moves user 2 to the front but leaves 1 before 3.
    EXPECT_THAT(sorted(ConnectState, true), ElementsAre(1, 3, 2)); // equal ones as they came
    EXPECT_THAT(sorted(ConnectState, false), ElementsAre(2, 1, 3));
}

TEST_F(OwnFam, RequestsShineForWhoMayAnswerThem) {
    FamNoticeNetData& notices = NetDataManager::FamNoticeNetData();
    EXPECT_FALSE(notices.CheckNotice_MainScene());
    // One waiting user is enough when the users are counted. Without counting, only the notice
    // matters, and that isn't set until UpdateNotice below.
    Own().SetWaitUserList({UserSimple{}});
    EXPECT_TRUE(notices.CheckNotice_JoinWaitUserList(/*checkUserCount=*/true));
    EXPECT_FALSE(notices.CheckNotice_JoinWaitUserList(/*checkUserCount=*/false));
    notices.UpdateNotice(FamNoticeType::FamJoinUser, true);
    EXPECT_TRUE(notices.CheckNotice_JoinWaitUserList(/*checkUserCount=*/false));
    // As a normal member the player may not answer requests, so neither the waiting user nor the
    // notice is announced any more.
    Own().SetFamPosition(1, FamPosition::Normal);
    EXPECT_FALSE(notices.CheckNotice_JoinWaitUserList(/*checkUserCount=*/true));
    // Making a member the master must also renew the master shown on the fam's card.
    Own().SetFamPosition(2, FamPosition::Master);
    EXPECT_EQ(Own().Fam.MasterInfo->NickName, "ada");
}

} // namespace
