/*
 * Gathers the people whom the player can invite, asks the server which of them are online, and
 * sends the invitations. Opening the popup or choosing a tab starts LoadList as a task, which
 * empties the list, waits for the answers and then puts in the rows. One handle holds that task,
 * so a new tab stops the load of the former one. Invite marks a person as asked by clearing the
 * flag in the record given to it.
 */
#include "client/rooms/room/GameRoomInvitePop.h"

#include "client/fam/FamJoinNetData.h"
#include "client/login/session/FrontEndNetData.h"
#include "client/login/session/FrontEndPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/friends/FriendNetData.h"
#include "protocol/Limits.h"

using Messages::UserSimple;
using TabType = GameRoomInvitePop::TabType;

DESCRIBE_ENUM(GameRoomInvitePop::TabType, None, Couple, Fam, Friend, All)
DESCRIBE(GameRoomInvitePop, _inviteList, _emptyInvite, SetTab)

// ---- Who can be invited

static std::vector<UserSimple> Partner() {
    // The partner's data is dereferenced below, so it is tested apart from the couple itself.
    const CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    if (!couple.IsCouple() || !couple.OtherUserInfo()) return {};
    return {couple.OtherUserInfo()->UserInfo};
}

static std::vector<UserSimple> FamMembers() {
    std::vector<UserSimple> users;
    const FamJoinNetData& fam = NetDataManager::FamJoinNetData();
    if (!fam.IsJoinedFam()) return {};
    for (const FamUserInfo& member : fam.MemberList)
        if (!member.IsMe()) users.push_back(member.UserSimpleNetData());
    return users;
}

static std::vector<UserSimple> Friends() {
    std::vector<UserSimple> users;
    for (const auto& [userSeq, user] : NetDataManager::FriendNetData().FrienduserList) users.push_back(user);
    return users;
}

static std::vector<UserSimple> UsersOf(TabType tab) {
    // Anything but Couple and Fam ends up with the friends, so All has to go through Everybody
    // instead.
    std::vector<UserSimple> users = tab == TabType::Couple ? Partner() : tab == TabType::Fam ? FamMembers() : Friends();
    // Higher grades come first, and equal grades go by nickname: "Bo" of grade 7 stands before
    // "Cy" of grade 7, and both before "Al" of grade 3.
    std::ranges::stable_sort(users, [](const UserSimple& a, const UserSimple& b) {
        return a.UserGrade != b.UserGrade ? a.UserGrade > b.UserGrade : a.UserNick < b.UserNick;
    });
    return users;
}

static std::vector<UserSimple> Everybody() {
    std::vector<UserSimple> users;
    // Someone who is in several groups is taken once, from the first of them, so a partner who is
    // also a friend stands at the top. Each group keeps its own sorting, and the whole isn't
    // sorted again by grade.
    for (TabType tab : {TabType::Couple, TabType::Fam, TabType::Friend})
        for (UserSimple& user : UsersOf(tab))
            if (std::ranges::none_of(users, [&](const UserSimple& other) { return other.UserSeq == user.UserSeq; }))
                users.push_back(std::move(user));
    return users;
}

// ---- The popup

void GameRoomInvitePop::OpenPop(std::string message) {
    PopUpBase::OpenPop();
    _message = std::move(message);
    SetTab(TabType::All);
}

void GameRoomInvitePop::SetTab(TabType tabType) {
    // The new tab is stored before the comparison, so LoadList already reads it. Choosing the same
    // tab again is ignored only while its load is running; afterwards it loads afresh, which lets
    // a reopened popup show new data.
    if (std::exchange(_curTab, tabType) == tabType && _loading.IsRunning()) return;
    _loading.Stop();
    _loading = StartTask(LoadList());
}

// The server tells of so many at once, and whoever it doesn't find counts as offline.
static Task<std::vector<int64_t>> FindOnline(std::vector<UserSimple> users) {
    std::vector<int64_t> online;
    // With a limit of 50 and 120 users, the rounds would start at 0, 50 and 100, and the last
    // would ask for 20. No users means no request at all.
    for (size_t first = 0; first < users.size(); first += Limits::LocatedUsers) {
        std::vector<int64_t> asked;
        for (size_t i = first; i < std::min(first + Limits::LocatedUsers, users.size()); ++i)
            asked.push_back(users[i].UserSeq);
        // A failed request costs only its own batch: those users count as offline, and the next
        // batch is still asked for.
        if (!co_await PacketManager::GetPacketProc<FrontEndPacket>().RequestGetUserLocations(asked).Succeeds())
            continue;
        std::ranges::copy_if(asked, std::back_inserter(online),
                             [](int64_t user) { return NetDataManager::FrontEndNetData().IsUserConnect(user); });
    }
    co_return online;
}

Task<> GameRoomInvitePop::LoadList() {
    const std::vector<UserSimple> users = _curTab == TabType::All ? Everybody() : UsersOf(_curTab);
    // The notice and the emptied list come before the wait, so the former tab's rows don't stand
    // there while the server is asked.
    _emptyInvite->SetActive(users.empty());
    _inviteList->LoadData({});
    const std::vector<int64_t> online = co_await FindOnline(users);
    std::vector<std::shared_ptr<GameRoomInvitee>> rows;
    // Users who are offline still get a row, but with CanBeInvited false, so that its button can't
    // be pressed.
    for (const UserSimple& user : users)
        rows.push_back(std::make_shared<GameRoomInvitee>(
            GameRoomInvitee{.User = user, .CanBeInvited = std::ranges::count(online, user.UserSeq) > 0}));
    _inviteList->ResetScrollPosition();
    _inviteList->LoadData(std::move(rows));
}

// The private chat of the two; 0 when they have none.
static int64_t ChatWith(int64_t userSeq) {
    int64_t chatRoomSeq = 0;
    for (const UserChatRoomInfoPtr& chat : NetDataManager::ChatNetData().GetUserChatRoomInfo()) {
        const std::vector<Messages::ChatUser> others = chat->GetOtherUserList();
        // The chat must have exactly one other member, so a group chat that includes the user is
        // passed over. If several match, the last one is taken.
        if (others.size() == 1 && others.front().Data.UserSeq == userSeq) chatRoomSeq = chat->ChatRoomSeq();
    }
    return chatRoomSeq;
}

void GameRoomInvitePop::Invite(GameRoomInvitee& user) {
    PacketManager::GetPacketProc<GameRoomPacket>().RequestSendGameRoomInvite(ChatWith(user.User.UserSeq),
                                                                             user.User.UserSeq, _message);
    // The item passes in the record that the list shares, so the user stays marked when his row is
    // drawn again, until LoadList makes new records.
    user.CanBeInvited = false;
}
