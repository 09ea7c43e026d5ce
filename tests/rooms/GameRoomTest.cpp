// What the services of a dance room make of the servers' notices.
#include "protocol/GameRoom.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/ChatTables.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/rooms/RoomListNetData.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "protocol/Channel.h"
#include "protocol/PacketHeaderTable.h"
#include "tests/ReportedErrors.h"
#include "tests/app/FrameFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Me becomes the player's own UserSeq in SetUp. None of them may be 0, which Dancer takes for an
// empty slot.
constexpr int64_t Me = 7, Ann = 8, Ben = 9;

// Sends a notice in through OnRecv under the header that belongs to its type, with 0 as the
// result, so the tests also cover the way from the header to whoever handles it.
template <class Ntf> void Hear(const Ntf& notice) {
    PacketManager::Instance().OnRecv(PacketHeaderTable::GetHeaderData(TypeOf<Ntf>())->Header, 0, AnyValue::Of(notice));
}
// The caller names the notice, and the kinds of change are deduced. Several changes go into one
// notice, as when somebody leaves a slot and becomes an observer in one step.
template <class Ntf> void HearChanges(const auto&... changes) {
    Hear(Ntf{.ChangeInfo = ChangesOf<RoomChangeInfo>(changes...)});
}

GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }

// A user of 0 makes a slot without a user: HasUserValue is then false, whatever nickname is filled
// in.
RoomUserDancer Dancer(int slot, int64_t user, GameRoomUserPermissions permissions = GameRoomUserPermissions::Dancer) {
    RoomUserDancer dancer{.SlotIndex = static_cast<uint8_t>(slot),
                          .UserSlotData = {.ReadyState = ReadyState::Non_Ready, .UserPermissions = permissions},
                          .HasUserValue = user != 0};
    dancer.UserInfo.UserSeq = user;
    dancer.UserInfo.UserNick = "User" + std::to_string(user);
    return dancer;
}
RoomUserObserver Observer(int64_t user) {
    RoomUserObserver observer;
    observer.UserSeq = user;
    return observer;
}

// The player leads a room with Ann; three slots are free.
class GameRoomServices : public FrameFixture {
protected:
    // The chat room has to be there before any notice is heard, because CountLines looks it up by
    // its number and reads through the result unchecked. Ann sits in slot 2, and slots 3 to 5 are
    // free for Ben.
    void SetUp() override {
        FrameFixture::SetUp();
        CSVDataManager::CHAT_MESSAGE_SYSTEM_TEXT_KEY = CSVDictionary<std::string, ChatMessageSystemTextKeyCSVData>(
            "Chat_Type,LanguageKey,ChatMessageColorIndex\n,,\nentrance_gameroom,came,1\nexit_gameroom,went,1\n");
        NetDataManager::PlayerData().UserSeq = Me;
        UserChatRoom chat;
        chat.ChatRoomSeq = ChatUtility::GAME_CHAT_ROOM_SEQ;
        chat.Type = ChatRoomType::GameRoom;
        NetDataManager::ChatNetData().InitializeChatRoom(chat, {}, /*isTempChatRoom=*/false);
        Room().SetRoomDetail({.RoomId = 3,
                              .Dancers = {Dancer(1, Me, GameRoomUserPermissions::Master), Dancer(2, Ann), Dancer(3, 0),
                                          Dancer(4, 0), Dancer(5, 0)}});
        GameRoomChat::SetUsers();
    }
    // The table and the net data are static and would otherwise reach into the next test, so both
    // are emptied before the base fixture goes down.
    void TearDown() override {
        CSVDataManager::CHAT_MESSAGE_SYSTEM_TEXT_KEY = {};
        NetDataManager::Clear();
        FrameFixture::TearDown();
    }
    // Counts every line in the room's chat, so a test compares totals: one that stays the same
    // means that nothing was announced.
    static size_t CountLines() {
        return NetDataManager::ChatNetData()
            .FindUserChatRoomInfo(ChatUtility::GAME_CHAT_ROOM_SEQ)
            ->ChatMessageInfoList()
            .size();
    }
    // The slots that carry this mark. Marks pile up over several notices until they are removed,
    // so a test sees all that were set since SetUp.
    static std::vector<int> Marked(PlayerUserChangeState change) { return Room().PlayerChangeState.KeysWith(change); }
};

// Ben enters slot 3 (one line), turns observer and comes back into slot 4 (still one), then leaves
// (two). The same kinds of change occur in both the silent and the announced steps, so the notice
// that carries them makes the difference.
TEST_F(GameRoomServices, OnlyWhoComesOrGoesIsAnnounced) {
    HearChanges<EnterGameRoomDancerNtf>(OnDancerSlotUserAdded{.User = Dancer(3, Ben)});
    EXPECT_EQ(Room().GetPlaySlotInfo(3)->GetUserSeq(), Ben);
    EXPECT_EQ(CountLines(), 1u);
    HearChanges<GameRoomDancerToObserverNtf>(OnDancerSlotUserRemoved{.DancerSlotIndex = 3},
                                             OnObserverAdded{.Observer = Observer(Ben)});
    EXPECT_FALSE(Room().GetPlaySlotInfo(3)->HasUser());
    EXPECT_TRUE(Room().GetObserverUserData(Ben));
    HearChanges<GameRoomObserverToDancerNtf>(OnObserverRemoved{.UserSeq = Ben},
                                             OnDancerSlotUserAdded{.User = Dancer(4, Ben)});
    EXPECT_EQ(CountLines(), 1u) << "he has only changed places";
    HearChanges<LeaveGameRoomDancerNtf>(OnDancerSlotUserRemoved{.DancerSlotIndex = 4});
    EXPECT_EQ(CountLines(), 2u);
    // Slot 3 was filled and emptied, and so was slot 4; both keep their mark although nobody sits
    // there now. Slots 1 and 2 were seated by SetRoomDetail, which leaves no such mark.
    EXPECT_THAT(Marked(PlayerUserChangeState::PlayerAddOrRemove), ElementsAre(3, 4));
}

TEST_F(GameRoomServices, ChangesMarkWhatHasToBeDrawn) {
    const OnDancerSlotUserDataChanged ready{.Index = 2, .UserSlotData = {.ReadyState = ReadyState::Ready}};
    HearChanges<SetReadyGameRoomUserNtf>(ready);
    using enum PlayerUserChangeState;
    // The slot's user data comes as a whole, so one change marks the ready state, the team colour
    // and the master together, even though only the ready state was given here.
    for (PlayerUserChangeState change : {ReadyState, TeamColor, Master}) EXPECT_THAT(Marked(change), ElementsAre(2));
    // Takes one kind of mark off the slot; the others stay for whoever still has to draw them.
    Room().PlayerChangeState.Remove(2, ReadyState);
    EXPECT_THAT(Marked(ReadyState), IsEmpty());
    EXPECT_THAT(Marked(Master), ElementsAre(2));

    // The same change is sent twice under different notices, so only the type of the notice can
    // explain the different marks.
    const OnDancerSlotDataChanged locked{.Index = 5, .SlotData = {.State = RoomSlotFlags::Locked}};
    HearChanges<ChangeGameRoomOptionNtf>(locked);
    EXPECT_THAT(Marked(SlotState), IsEmpty()) << "only the lock's own notice does that";
    HearChanges<SetGameRoomDancerSlotStateNtf>(locked);
    EXPECT_THAT(Marked(SlotState), ElementsAre(5));
}

// A broken change stands between two good ones. The room state shows that what came before it was
// kept, and Ann's empty slot that reading went on after it.
TEST_F(GameRoomServices, AChangeThatCantBeReadCostsOnlyItself) {
    RoomChangeInfo changes = ChangesOf<RoomChangeInfo>(OnRoomStateChanged{.RoomState = RoomState::Playing});
    // The closing brace is missing, so the data isn't valid JSON, while the type of the change is
    // a known one.
    changes.Changes.push_back({.Type = RoomChangeType::DancerSlotUserAdded, .Data = "{\"User\": 5"});
    AddChange(changes, OnDancerSlotUserRemoved{.DancerSlotIndex = 2});
    {
        ReportedErrors reported;
        Hear(PlayStartGameRoomNtf{.ChangeInfo = changes});
        EXPECT_TRUE(reported.Mention("a change in a notice"));
    }
    EXPECT_EQ(Room().RoomState, RoomState::Playing);
    EXPECT_FALSE(Room().GetPlaySlotInfo(2)->HasUser());
}

// The cases share one room and run in order. Ann's has to come first, while no scene is being led
// to and no reason is stored; after the player's own kicks both would be set.
TEST_F(GameRoomServices, AKickLeadsAwayOnlyWhomItMeans) {
    const struct {
        int64_t kicked;
        GameRoomKickReason reason;
        SceneType leadsTo;
    } cases[] = {{Ann, GameRoomKickReason::Kick, SceneType::None},
                 {Me, GameRoomKickReason::NoStart, SceneType::VizErodEvazUzid},
                 {Me, GameRoomKickReason::InvalidUser, SceneType::Title}};
    for (const auto& [kicked, reason, leadsTo] : cases) {
        Hear(KickGameRoomDancerNtf{.Reason = reason, .KickedDancerUserSeq = kicked});
        EXPECT_EQ(SceneLoader::LeadingTo(), leadsTo);
        EXPECT_EQ(Room().KickReason, kicked == Me ? reason : GameRoomKickReason::None);
    }
    // Clear empties the room but has to spare the reason, here the one from the last case, since
    // it is read after the room has been left.
    Room().Clear();
    EXPECT_EQ(Room().KickReason, GameRoomKickReason::InvalidUser) << "the next scene says why";
}

// The player's couple is with Ben, who isn't in the room at first.
TEST_F(GameRoomServices, EndsThePlayersCoupleOnlyWhenItIsHis) {
    ::CoupleInfo& mine = NetDataManager::PlayerData().Couple;
    UserCoupleInfo partner;
    partner.UserInfo.UserSeq = Ben;
    mine.SetCoupleInfo({}, partner, partner);
    // The notice names a slot and no user, so whose couple ends depends on who sits there at that
    // moment.
    const auto hearEnd = [](uint8_t slot) {
        Hear(ChangePlayerCoupleDataNtf{.ChangeInfo =
                                           ChangesOf<RoomUserChangeInfo>(OnDancerCoupleRemoved{.Index = slot})});
    };
    hearEnd(2); // Ann's
    EXPECT_TRUE(mine.IsCouple());
    // Puts the partner into slot 3, so that the next end, which names that slot, is the player's
    // own.
    HearChanges<EnterGameRoomDancerNtf>(OnDancerSlotUserAdded{.User = Dancer(3, Ben)});
    hearEnd(3);
    EXPECT_FALSE(mine.IsCouple());
}

// ---- When the master is called on

TEST_F(GameRoomServices, WaitForTheMasterOnceAGameCanBegin) {
    using enum TeamColor;
    // Without teams two dancers are enough, though not in a love party. In a team dance battle one
    // against one and two against one don't do, but two against two does. A couple battle can
    // begin with two of one colour and not with a third of another; against a legend crew two of
    // one colour are enough and one is not.
    const struct {
        GameCategory category;
        TeamSetting setting;
        std::vector<TeamColor> dancers; // the first one is the master
        bool isAwaited;
    } cases[] = {
        {GameCategory::DanceBattle, TeamSetting::Private, {None}, false},
        {GameCategory::DanceBattle, TeamSetting::Private, {None, None}, true},
        {GameCategory::LoveParty, TeamSetting::Private, {None, None}, false},
        {GameCategory::DanceBattle, TeamSetting::Team, {BLUE, RED}, false},
        {GameCategory::DanceBattle, TeamSetting::Team, {BLUE, BLUE, RED}, false},
        {GameCategory::DanceBattle, TeamSetting::Team, {BLUE, BLUE, RED, RED}, true},
        {GameCategory::CoupleBattle, TeamSetting::Team, {BLUE, BLUE, RED}, false},
        {GameCategory::CoupleBattle, TeamSetting::Team, {BLUE, BLUE}, true},
        {GameCategory::DanceBattle_LegendCrew, TeamSetting::Team, {RED}, false},
        {GameCategory::DanceBattle_LegendCrew, TeamSetting::Team, {RED, RED}, true},
    };
    int number = 0;
    for (const auto& [category, setting, dancers, isAwaited] : cases) {
        // Adds the row's number, counted from 0, to a failure, as the rows share the same checks.
        SCOPED_TRACE(number++);
        // A fresh room for each row, apart from the shared one, so that no dancer is left over
        // from the row before.
        GameRoomNetData room;
        room.RoomSimpleOptions = {.Category = category, .TeamSetting = setting};
        for (TeamColor team : dancers) {
            // The count grows with each dancer added, which gives slots 1, 2, 3 and so on; the
            // slot also serves as the user's number.
            const int slot = room.PlaySlotData.Count() + 1;
            RoomUserDancer dancer =
                Dancer(slot, slot, slot == 1 ? GameRoomUserPermissions::Master : GameRoomUserPermissions::Dancer);
            dancer.UserSlotData.TeamColor = team;
            // The master is left not ready even in rows that expect true: his own state doesn't
            // hold the game up, as he is the one waited for.
            dancer.UserSlotData.ReadyState = slot == 1 ? ReadyState::Non_Ready : ReadyState::Ready;
            room.AddPlaySlotData(dancer);
        }
        EXPECT_EQ(room.IsWaitingForMaster(), isAwaited);
        // With a single dancer there is nobody in slot 2 who could take his readiness back.
        if (dancers.size() < 2) continue;
        // One dancer who isn't ready is enough to end the waiting, also in the rows where it was
        // just true.
        room.PlaySlotData[2].UserSlotData.ReadyState = ReadyState::Non_Ready;
        EXPECT_FALSE(room.IsWaitingForMaster());
    }
}

// ---- The lists of the hall

TEST(ChannelNetDataTest, RecommendsTheFirstOpenChannelThatIsAnother) {
    ChannelNetData store;
    // With no channels at all the answer is -1.
    EXPECT_EQ(store.GetRecommandChannelID(), -1);
    // Channel 11 has the lowest number but is full. Of the others 12 has number 2 and 10 has
    // number 3, so 12 wins although it was added later and is in the Warning state.
    for (auto [id, number, state] : {std::tuple(10, 3, ChannelState::Opened), std::tuple(11, 1, ChannelState::Full),
                                     std::tuple(12, 2, ChannelState::Warning)}) {
        ChannelSimpleInfo channel;
        channel.Id = id;
        channel.Number = number;
        channel.State = state;
        store.UpdateChannelData(channel);
    }
    EXPECT_EQ(store.GetRecommandChannelID(), 12);
    // Now the player is in 12 himself, so it drops out and 10 is left.
    store.ConnectChannelInfo = *store.GetChannelInfo(12);
    EXPECT_EQ(store.GetRecommandChannelID(), 10);

    // Adding the channels may have set the flag, so it is lowered by hand; only the update of a
    // channel already known could raise it again.
    store.AddorRemoveChannel = false;
    store.UpdateChannelData(*store.GetChannelInfo(10));
    EXPECT_FALSE(store.AddorRemoveChannel) << "it has only changed";
}

TEST(RoomListNetDataTest, SortsWhatWaitsToTheTopAndMarksChanges) {
    using enum GameCategory;
    using enum ChannelRoomState;
    // The rooms are added out of order in both id and state, so that sorted and unsorted lists can
    // be told apart.
    RoomListNetData store;
    for (auto [id, state, category] : {std::tuple(3, Full, DanceBattle), std::tuple(12, Waiting, DanceBattle),
                                       std::tuple(7, Waiting, DanceBattle), std::tuple(1, Waiting, OneSide)})
        store.AddRoomInfo({.RoomId = id, .ChannelRoomState = state, .SettingsInfo = {.Category = category}});
    // The waiting rooms come first, by id (7, 12), then the full one (3), although its id is the
    // lowest of the three. Room 1 has another category.
    EXPECT_THAT(store.GetRoomIDList(/*isSorting=*/true, {DanceBattle}), ElementsAre(7, 12, 3));
    EXPECT_THAT(store.GetRoomIDList(/*isSorting=*/false, {DanceBattle, OneSide}), ElementsAre(3, 12, 7, 1));
    // No categories means no rooms, not all of them.
    EXPECT_THAT(store.GetRoomIDList(/*isSorting=*/true, {}), IsEmpty());

    // Drops the marks left by adding the rooms, so that those checked below can only come from the
    // removals.
    store.UpdateRoomClear();
    // The room is marked even if the dancer wasn't in it; a room that isn't in the list gets no
    // mark.
    store.RemoveRoomDancer(7, /*userSeq=*/1); // who isn't there
    store.RemoveRoomDancer(99, /*userSeq=*/1);
    EXPECT_TRUE(store.IsUpdateRoom(7));
    EXPECT_FALSE(store.IsUpdateRoom(99));
}

} // namespace
