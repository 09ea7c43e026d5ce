/*
 * Plays game rooms through the requests of signed-in players and checks the answers, the notices
 * that others get, and who sits where. The first half is about the rules of rooms: entering,
 * teams, readiness, starting, masters who keep others waiting. The second half lets the servers'
 * own people join, follow invitations, make place and go home while Pass moves the clock. What no
 * request tells is read from the world in an Act as user 0. Several waiting times are checked from
 * both sides, so a change of a delay on the servers shows up in the seconds passed here.
 */
#include "client/data/ItemDefine.h"
#include "client/data/tables/NpcTables.h"
#include "protocol/Channel.h"
#include "protocol/Fam.h"
#include "protocol/GameCategories.h"
#include "protocol/Ingame.h"
#include "protocol/Limits.h"
#include "server/Accounts.h"
#include "server/Couples.h"
#include "server/GameRooms.h"
#include "server/Listeners.h"
#include "server/People.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct RoomsTest : ServersFixture {
    // Signs in and enters a channel, which comes before any room. Channel 1 is the usual one; the
    // tests about the people also use 2 and 3, where fewer or others are free.
    int64_t Come(const std::string& name, int channel = 1) {
        const int64_t user = SignIn(name);
        EXPECT_EQ(Send(user, EnterGameChannelReq{.UserSeq = user, .ChannelId = channel}), 0);
        return user;
    }
    int64_t CreateRoom(int64_t user, RoomSettingOptions options, const std::string& code = "") {
        return Ask<CreateGameRoomRes>(user, CreateGameRoomReq{.Option = options, .AccessCode = code}).RoomDetail.RoomId;
    }
    // 0 means that the user is in the room, not that he dances: those for whom there is no
    // dancer's place come in as observers.
    int Enter(int64_t user, int64_t room, const std::string& code = "") {
        return Send(user, EnterGameRoomReq{.RoomId = static_cast<int>(room), .AccessCode = code});
    }
    // In the order of their places, without those who only watch. The room has to exist, since the
    // result of Find is used at once.
    std::vector<int64_t> DancersOf(int room) {
        std::vector<int64_t> dancers;
        Act(0, [&](Caller& caller) { dancers = GameRooms::Find(caller.World, room)->DancingUsers(); });
        return dancers;
    }
    // Goes in steps of a second and stops as soon as the number fits, so the test continues at
    // that moment. After 150 seconds the expectation fails with the dancers who are there.
    void WaitFor(size_t dancers, int room) { // some may still dance elsewhere
        for (int second = 0; second < 150 && DancersOf(room).size() != dancers; ++second) Pass(1);
        EXPECT_THAT(DancersOf(room), SizeIs(dancers));
    }
    int RoomOf(int64_t user) { // 0: none
        int room = 0;
        Act(0, [&](Caller& caller) { room = DanceHall::PlaceOf(caller.World, user).Room; });
        return room;
    }
    // Team, Couples and Crew are built on these options, so a change here reaches all four kinds
    // of room.
    static RoomSettingOptions Solo() {
        return {
            .GameMode = Gamemode::A_dancebattle_4key_easy, .RoomTitle = "Come in", .TeamSetting = TeamSetting::Private};
    }
    static RoomSettingOptions Team() {
        RoomSettingOptions options = Solo();
        options.TeamSetting = TeamSetting::Team;
        return options;
    }

    static RoomSettingOptions Couples() {
        RoomSettingOptions options = Team();
        options.GameMode = Gamemode::A_coupledance_4key_easy;
        return options;
    }

    static RoomSettingOptions Crew() {
        RoomSettingOptions options = Team();
        options.Category = GameCategory::DanceBattle_LegendCrew;
        options.GameMode = Gamemode::A_LegendCrew_4key_easy;
        return options;
    }

    // Everybody but the master says that he is ready.
    void GetReady(int64_t user) { EXPECT_EQ(Send(user, SetReadyGameRoomUserReq{.IsReady = true}), 0); }
    void GiveTicket(int64_t user) { // against a crew
        const ItemDefine::Item& ticket = ItemDefine::LEGENDCREW_DANCEBATTLE_TICKET;
        Act(user, [&](Caller& caller) { Bag(caller).Grant(ticket.ObtainType, ticket.Index, 1); });
    }
    // A start that succeeds really begins the game, so this is no mere question: afterwards the
    // room is busy and its options are fixed.
    int Start(int64_t user) { return Send(user, PreStartGameRoomReq()); }
    // A second passes before each try, so the first one is made after a second. When it returns
    // true the game has begun.
    bool CanStartWithin(int seconds, int64_t master) {
        for (; seconds > 0; --seconds) {
            Pass(1);
            if (Start(master) == 0) return true;
        }
        return false;
    }
    // Sends a complete set of options, so apart from the music everything returns to that of Solo.
    // It also takes the readiness of the others away.
    void ChooseMusic(int64_t master, int index) {
        RoomSettingOptions options = Solo();
        options.MusicIndex = index;
        EXPECT_EQ(Send(master, ChangeGameRoomOptionReq{.Option = options}), 0);
    }
    // The battle connection ends without a request to leave, as when a line breaks. The room must
    // then put the user out by itself.
    void HangUp(int64_t user) {
        Act(user, [](Caller& caller) { caller.Announce(ConnectionEnded{NetServiceType::Battle}); });
    }
    // The tests name people by their place in this list, and expect a certain hall and gender of
    // them. A new person before the last ones would shift 13, 17, 18 and 19.
    int64_t PersonAt(int place) {
        int64_t person = 0;
        Act(0, [&](Caller& caller) { person = People::All(caller.World).at(place); });
        return person;
    }
};

TEST_F(RoomsTest, TellsTheRoomAndTheListOfItsChannel) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat");
    const int64_t room = CreateRoom(ann, Solo());
    // Taking the notices also removes them, so each later count begins at none.
    EXPECT_THAT(TakeNotices<CreateGameRoomNtf>(cat), SizeIs(1));
    EXPECT_EQ(Enter(ben, room), 0);
    EXPECT_THAT(TakeNotices<EnterGameRoomDancerNtf>(ann), SizeIs(1));
    EXPECT_THAT(TakeNotices<EnterGameRoomDancerNtf>(ben), SizeIs(1)) << "who caused it hears of it, too";
    EXPECT_THAT(TakeNotices<EnterGameRoomDancerNtf>(cat), IsEmpty());
    // Cat is in the channel but not in the room, and hears of the same event by another notice,
    // meant for the list of rooms.
    EXPECT_THAT(TakeNotices<ChannelEnterGameRoomDancerNtf>(cat), SizeIs(1));
}

TEST_F(RoomsTest, RefusesWhatARealServerWould) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat"), dan = Come("Dan");
    RoomSettingOptions options = Solo();
    // Without observers a full room has to refuse, which is needed for Cat further down.
    options.WatchingOptions = RoomObservingOptions::DenyAll;
    const int64_t room = CreateRoom(ann, options, "1234");
    using enum EnterGameRoomResult;
    EXPECT_EQ(Enter(ben, 999), ResultNumber(NotAvailable));
    EXPECT_EQ(Enter(ben, room), ResultNumber(CodeNeeded));
    EXPECT_EQ(Enter(ben, room, "4321"), ResultNumber(WrongCode));
    EXPECT_EQ(Enter(ben, room, "1234"), 0);
    EXPECT_EQ(Enter(ben, room, "1234"), ResultNumber(AlreadyInRoom));
    EXPECT_EQ(Send(ben, KickGameRoomDancerReq{.DancerSlotIndex = 1}), ResultNumber(GameRoomMasterResult::NotMaster));
    // Ann and Ben have the first two of six places. With the other four locked Cat could only
    // watch, and that is denied here.
    for (uint8_t slot : {3, 4, 5, 6})
        EXPECT_EQ(Send(ann, SetGameRoomDancerSlotStateReq{.DancerSlotIndex = slot, .SlotState = RoomSlotFlags::Locked}),
                  0);
    EXPECT_EQ(Enter(cat, room, "1234"), ResultNumber(NoObservers)) << "locked slots are no places";

    using Refused = PreStartGameRoomResult;
    EXPECT_EQ(Start(ann), ResultNumber(Refused::NotReady));
    GetReady(ben);
    ChooseMusic(ann, 5);
    EXPECT_EQ(Start(ann), ResultNumber(Refused::NotReady)) << "who was ready for something else looks again";
    GetReady(ben);
    EXPECT_EQ(Start(ann), ResultNumber(Refused::NoSuchMusic)) << "a song that isn't offered";
    ChooseMusic(ann, 2);
    // Choosing another song has made Ben unready once more, so he has to confirm again before the
    // start can succeed.
    GetReady(ben);
    EXPECT_EQ(Start(ann), 0);
    // The game has begun, and its options can no longer be changed.
    EXPECT_EQ(Send(ann, ChangeGameRoomOptionReq{.Option = Solo()}), ResultNumber(ResultCode::InvalidParameter));

    CreateRoom(dan, Solo());
    EXPECT_EQ(Start(dan), ResultNumber(Refused::WrongNumberOfDancers));
}

TEST_F(RoomsTest, HaveRoomAndANameAsTheGameSays) {
    const int64_t ann = Come("Ann");
    RoomSettingOptions options = Solo();
    // One character more than allowed. The round brackets are needed, since braces would make a
    // list of two characters.
    options.RoomTitle = std::string(Limits::RoomName + 1, 'x');
    EXPECT_EQ(Send(ann, CreateGameRoomReq{.Option = options}), ResultNumber(ResultCode::InvalidParameter));
    const int64_t room = CreateRoom(ann, Solo());
    const int watching = std::min(Limits::RoomObservers, 15); // the channel is full before the room is
    // Ann is the first user, so the count begins at 2. Each further one must be let in, first as a
    // dancer and then as an observer, up to the sum of both.
    for (int user = 2; user <= TraitsOf(GameCategory::DanceBattle).MostDancers + watching; ++user)
        EXPECT_EQ(Enter(Come("User" + std::to_string(user)), room), 0) << user;
}

TEST_F(RoomsTest, APartyKeepsTheSecondPlaceForThePartner) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat");
    Act(ann, [=](Caller& caller) { Couples::Join(caller, ben, {.NickName = "Two Left Feet"}); });
    RoomSettingOptions party = Solo();
    party.Category = GameCategory::LoveParty;
    party.GameMode = Gamemode::loveparty_4key_normal;
    const int64_t room = CreateRoom(ann, party);
    EXPECT_EQ(Enter(cat, room), 0);
    EXPECT_THAT(TakeNotices<EnterGameRoomObserverNtf>(ann), SizeIs(1)) << "a guest watches";
    // A place is free, but it is kept for Ben. Cat hears that the room is full, while Ben becomes
    // a dancer right after.
    EXPECT_EQ(Send(cat, GameRoomObserverToDancerReq()), ResultNumber(ObserverToDancerResult::IsFull));
    EXPECT_EQ(Enter(ben, room), 0);
    EXPECT_THAT(TakeNotices<EnterGameRoomDancerNtf>(ann), SizeIs(1));
}

TEST_F(RoomsTest, DanceOnBesideAPartyThatLetsNobodyWatch) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    Act(ann, [=](Caller& caller) { Couples::Join(caller, ben, {.NickName = "Two Left Feet"}); });
    RoomSettingOptions party = Solo();
    party.WatchingOptions = RoomObservingOptions::DenyAll;
    party.GameMode = Gamemode::loveparty_4key_normal;
    const int64_t room = CreateRoom(ann, party);
    EXPECT_EQ(Enter(ben, room), 0);
    Pass(400);
    Act(0, [=](Caller& caller) {
        // After 400 seconds the others must still have a room with at least two dancers, besides
        // that of the party. Waiting for a place in the party would have brought their own dances
        // to a halt.
        EXPECT_TRUE(std::ranges::any_of(GameRooms::All(caller.World), [=](const auto& entry) {
            return entry.first != room && entry.second.DancingUsers().size() > 1;
        }));
    });
}

TEST_F(RoomsTest, TeamsMustBeEqual) {
    using enum TeamColor;
    using enum TeamFormationType;
    // A case lists the team of each dancer in the order of entering. Where a formation is given
    // the start must succeed with it; otherwise the refusal counts, by default that of unequal
    // teams.
    const struct {
        std::vector<TeamColor> teams;
        Gamemode mode;
        std::optional<TeamFormationType> formation; // none: they can't begin
        PreStartGameRoomResult refusal = PreStartGameRoomResult::UnequalTeams;
    } cases[] = {
        {{BLUE, RED}, Gamemode::A_dancebattle_4key_easy, {}, PreStartGameRoomResult::WrongNumberOfDancers},
        {{BLUE, BLUE, RED}, Gamemode::A_dancebattle_4key_easy, {}},
        {{BLUE, RED, BLUE, RED}, Gamemode::A_dancebattle_4key_easy, TWO_TWO},
        {{BLUE, BLUE, BLUE, RED, RED, RED}, Gamemode::A_dancebattle_4key_easy, THREE_THREE},
        {{BLUE, RED, GREEN, BLUE, RED, GREEN}, Gamemode::A_dancebattle_4key_easy, TWO_TWO_TWO},
        {{RED, RED}, Gamemode::A_coupledance_4key_easy, TWO},
        {{BLUE, BLUE, BLUE, RED, RED, RED},
         Gamemode::A_coupledance_4key_easy,
         {},
         PreStartGameRoomResult::WrongNumberOfDancers},
    };
    // Runs on through the cases, so that each dancer gets a new name: the first case has Dancer1
    // and Dancer2, the second begins with Dancer3.
    int number = 0;
    for (const auto& [teams, mode, formation, refusal] : cases) {
        SCOPED_TRACE(number);
        RoomSettingOptions options = Team();
        options.GameMode = mode;
        std::vector<int64_t> users;
        for (TeamColor team : teams) {
            users.push_back(Come("Dancer" + std::to_string(++number)));
            // The first one makes the room and is its master; the others look up where he is and
            // follow.
            if (users.size() == 1)
                CreateRoom(users[0], options);
            else
                Enter(users.back(), RoomOf(users[0]));
            EXPECT_EQ(Send(users.back(), SetGameRoomTeamColorReq{.TeamColor = team}), 0);
        }
        for (size_t i = 1; i < users.size(); ++i) GetReady(users[i]);
        EXPECT_EQ(Start(users[0]), formation ? 0 : ResultNumber(refusal));
        if (formation) EXPECT_EQ(TakeNotices<PreStartGameRoomNtf>(users[1]).at(0).TeamFormation, *formation);
        // With everybody gone the room is closed, and the next case isn't disturbed by its
        // dancers.
        for (int64_t user : users) HangUp(user);
    }
}

TEST_F(RoomsTest, WhoeverFacesACrewIsInOneTeam) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    const int room = static_cast<int>(CreateRoom(ann, Crew()));
    // The answer to the last one who enters lists him and Ann, so both teams can be checked at
    // once. Neither of them has chosen a colour.
    const auto dancers = Ask<EnterGameRoomRes>(ben, EnterGameRoomReq{.RoomId = room}).RoomDetail.Dancers;
    for (int64_t user : {ann, ben}) {
        const auto dancer = std::ranges::find(dancers, user, &RoomUserDancer::GetUserSeq);
        ASSERT_NE(dancer, dancers.end());
        EXPECT_EQ(dancer->UserSlotData.TeamColor, TeamColor::RED);
    }
}

TEST_F(RoomsTest, AnotherCrewIsAnotherDanceForAll) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat");
    Enter(ben, CreateRoom(ann, Crew()));
    GetReady(ben);
    int64_t other = 0;
    Act(0, [&](Caller& caller) {
        // Any crew of this category will do if its mode differs from the room's, as the mode must
        // change with it for the list of rooms to be told.
        other = caller.Tables.Rows<LegendCrewCSVData>()
                    .First([](const LegendCrewCSVData& row) {
                        return row.GameCategory == GameCategory::DanceBattle_LegendCrew &&
                               row.Gamemode != Gamemode::A_LegendCrew_4key_easy;
                    })
                    ->Index;
    });
    EXPECT_EQ(Send(ann, SetLegendCrewInfoReq{.LegendCrewIndex = other}), 0);
    EXPECT_THAT(TakeNotices<ChannelChangeGameRoomOptionNtf>(cat), SizeIs(1)) << "the list of rooms tells its mode";
    EXPECT_EQ(Start(ann), ResultNumber(PreStartGameRoomResult::NotReady));
}

TEST_F(RoomsTest, TurnNoMoreArrowsAroundThanARowHas) {
    const int64_t ann = Come("Ann");
    const int room = static_cast<int>(CreateRoom(ann, Solo()));
    // True if the servers accept the level, which depends on the mode that the room has at that
    // moment.
    auto choose = [&](int level) {
        return Send(ann, SetRoomUserReverseLevelReq{.ReverseLevel = static_cast<uint8_t>(level)}) == 0;
    };
    // Changes the mode and reads the level that is left, because the change itself can cut down a
    // level chosen before.
    auto levelIn = [&](Gamemode mode) {
        RoomSettingOptions options = Solo();
        options.GameMode = mode;
        EXPECT_EQ(Send(ann, ChangeGameRoomOptionReq{.Option = options}), 0);
        int level = -1;
        Act(0, [&](Caller& caller) {
            level = GameRooms::Find(caller.World, room)->SlotOf(ann)->UserSlotData.ReverseNoteLevel;
        });
        return level;
    };
    EXPECT_FALSE(choose(6));
    EXPECT_TRUE(choose(5));
    EXPECT_EQ(levelIn(Gamemode::A_dancebattle_4key_hard), 5);
    // 9 is possible in the hard mode, but the following mode cuts it to 7. The one after that has
    // no choice at all: the level falls to 0 and even 1 is refused.
    EXPECT_TRUE(choose(9));
    EXPECT_EQ(levelIn(Gamemode::O_dancebattle_4key_normal), 7);
    EXPECT_EQ(levelIn(Gamemode::E_dancebattle_4key_hard), 0) << "it can't be switched off there";
    EXPECT_FALSE(choose(1));
}

TEST_F(RoomsTest, AMasterWhoLeavesHandsOver) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat");
    const int64_t room = CreateRoom(ann, Solo(), "77");
    Enter(ben, room, "77");
    Enter(cat, room, "77");
    EXPECT_EQ(Send(ann, LeaveGameRoomReq()), 0);
    // The new master is told the code as well, since he may want to invite somebody. The others
    // learn only who the master is.
    EXPECT_EQ(TakeNotices<AcquireGameRoomMasterNtf>(ben).at(0).AccessCode, "77");
    EXPECT_THAT(TakeNotices<ChangedGameRoomMasterNtf>(cat), SizeIs(1));
    EXPECT_THAT(TakeNotices<LeaveGameRoomDancerNtf>(ann), IsEmpty()) << "she is no longer there";

    // Cat watches and Ben is the last dancer. When he goes, an observer alone doesn't keep the
    // room: it is removed and she is put out of it.
    EXPECT_EQ(Send(cat, GameRoomDancerToObserverReq()), 0);
    HangUp(ben); // and nobody dances
    EXPECT_EQ(TakeNotices<GameRoomRemovedNtf>(cat).at(0).Reason, GameRoomRemovedReason::AllLeaved);
    EXPECT_EQ(Enter(ann, room, "77"), ResultNumber(EnterGameRoomResult::NotAvailable));
    EXPECT_EQ(RoomOf(cat), 0);
}

TEST_F(RoomsTest, AGameMakesTheRoomBusyUntilItsEnd) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat");
    const int64_t room = CreateRoom(ann, Solo());
    Enter(ben, room);
    GetReady(ben);
    EXPECT_EQ(Start(ann), 0);
    const PreStartGameRoomNtf game = TakeNotices<PreStartGameRoomNtf>(ben).at(0);
    EXPECT_THAT(game.MusicIndex, testing::AnyOf(1, 2)) << "the songs of a new room's tempo";
    EXPECT_THAT(TakeNotices<PlayStartGameRoomNtf>(ben), SizeIs(1));

    EXPECT_EQ(Enter(cat, room), 0); // to watch
    // Whoever comes to watch can't join before both dancers have reported their start. Before that
    // there is nothing running to interrupt.
    EXPECT_EQ(Send(cat, PreStartInterruptReq()), ResultNumber(PreStartInterruptResult::NotStarted));
    for (int64_t user : {ann, ben}) EXPECT_EQ(Send(user, RidUvevIngameStartReq()), 0);
    // The watcher gets the same seed as the dancers, so that her game draws the same things as
    // theirs.
    EXPECT_EQ(Ask<PreStartInterruptRes>(cat, PreStartInterruptReq()).RandomSeed, game.RandomSeed);
    Act(0, [&](Caller& caller) { GameRooms::EndGame(caller, static_cast<int>(room)); });
    EXPECT_THAT(TakeNotices<PlayEndGameRoomNtf>(cat), SizeIs(1));
    // Ben's readiness was for the last game and doesn't carry over to the next.
    EXPECT_EQ(Start(ann), ResultNumber(PreStartGameRoomResult::NotReady));
}

TEST_F(RoomsTest, PutsOutAMasterWhoLetsTheOthersWait) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    Enter(ben, CreateRoom(ann, Solo(), "1"), "1");
    GetReady(ben);
    // Ben has been ready from the beginning. After 50 seconds Ann is still there, after 65 she is
    // out, so her time ends in between.
    Pass(50);
    EXPECT_NE(RoomOf(ann), 0);
    Pass(15);
    EXPECT_EQ(RoomOf(ann), 0);
    EXPECT_EQ(TakeNotices<KickGameRoomDancerNtf>(ann).at(0).Reason, GameRoomKickReason::NoStart);
}

// His game warns him whenever one of the dancers goes and all others are ready.
TEST_F(RoomsTest, AMastersMinuteBeginsAnewWithEachWarning) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat"), dan = Come("Dan");
    const int64_t room = CreateRoom(ann, Solo(), "1");
    for (int64_t dancer : {ben, cat, dan}) {
        Enter(dancer, room, "1");
        GetReady(dancer);
    }
    Pass(50);
    // Dan becomes an observer at second 50 and the minute begins anew: at 100 Ann is still there,
    // at 115 she is out. Ben, who follows her, is still there at 165 and out at 180.
    EXPECT_EQ(Send(dan, GameRoomDancerToObserverReq()), 0);
    Pass(50);
    EXPECT_EQ(RoomOf(ann), room);
    Pass(15);
    EXPECT_EQ(RoomOf(ann), 0);
    Pass(50);
    EXPECT_EQ(RoomOf(ben), room) << "the next one has a minute of his own";
    Pass(15);
    EXPECT_EQ(RoomOf(ben), 0);
    // Of the dancers only Cat is left, as Dan merely watches. There is nobody to be kept waiting,
    // so even 70 seconds don't put her out.
    Pass(70);
    EXPECT_EQ(RoomOf(cat), room) << "nobody waits for her any more";
}

TEST_F(RoomsTest, NobodyIsPutOutBecauseSomebodyLacksHisTicket) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    const int64_t room = CreateRoom(ann, Crew(), "1");
    Enter(ben, room, "1");
    GiveTicket(ann);
    // Ben is ready but has no ticket, so Ann couldn't start if she wanted to, and her time doesn't
    // run.
    GetReady(ben);
    Pass(50);
    GiveTicket(ben);
    // 100 seconds have passed since Ben was ready, but only 50 since he could really dance.
    Pass(50);
    EXPECT_EQ(RoomOf(ann), room) << "he has only just bought it";
    GetReady(ben);
    Pass(65);
    EXPECT_EQ(RoomOf(ann), 0);
}

TEST_F(RoomsTest, NobodyIsPutOutOfACrewsRoomWhereHeIsAlone) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    for (int64_t user : {ann, ben}) GiveTicket(user);
    const int64_t room = CreateRoom(ann, Crew(), "1");
    Enter(ben, room, "1");
    // Ben's readiness starts Ann's minute, and his leaving has to end it. Twice that time then
    // passes without harm to her.
    GetReady(ben);
    EXPECT_EQ(Send(ben, LeaveGameRoomReq()), 0);
    Pass(130);
    EXPECT_EQ(RoomOf(ann), room);
}

TEST_F(RoomsTest, GiveAMasterTimeToReadHisResults) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    const int64_t room = CreateRoom(ann, Solo());
    Enter(ben, room);
    GetReady(ben);
    EXPECT_EQ(Start(ann), 0);
    for (int64_t user : {ann, ben}) EXPECT_EQ(Send(user, RidUvevIngameStartReq()), 0);
    Act(0, [&](Caller& caller) { GameRooms::EndGame(caller, static_cast<int>(room)); });
    // Ben is ready at once after the game. Ann is still there after 110 seconds and out after 125,
    // so after a game she has about twice the usual time.
    GetReady(ben);
    Pass(110);
    EXPECT_NE(RoomOf(ann), 0);
    Pass(15);
    EXPECT_EQ(RoomOf(ann), 0);
}

TEST_F(RoomsTest, KnowByThemselvesWhoIsThere) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat");
    const int first = static_cast<int>(CreateRoom(ann, Solo())), second = static_cast<int>(CreateRoom(cat, Solo()));
    Enter(ben, first);
    Act(ben, [=](Caller& caller) {
        // Sitting down elsewhere has to take him out of the first room, or he would be counted in
        // two.
        GameRooms::Sit(caller, *GameRooms::Find(caller, second)); // although he hasn't left
        // A late kick from a room that he has already left must not touch his place in the second
        // one.
        GameRooms::Kick(caller, first, ben, GameRoomKickReason::IngameStartTimeout);
        EXPECT_THAT(GameRooms::Find(caller.World, first)->Users(), testing::ElementsAre(ann));
        EXPECT_EQ(DanceHall::PlaceOf(caller.World, ben).Room, second);
        // Goes back as an observer and over again, so that a trace of him as a watcher could
        // remain as well. When the first room closes he must still be in the second.
        GameRooms::Watch(caller, *GameRooms::Find(caller, first));
        GameRooms::Sit(caller, *GameRooms::Find(caller, second));
    });
    EXPECT_EQ(Send(ann, LeaveGameRoomReq()), 0); // and her room closes
    EXPECT_EQ(RoomOf(ben), second);
}

// ---- The other people

TEST_F(RoomsTest, FillAPlayersRoomWithinHalfAMinute) {
    for (int channel : {1, 2, 3})
        for (const RoomSettingOptions& options : {Solo(), Team()}) {
            Restart(); // or those who have danced with her might go on without her
            const int64_t ann = Come("Ann", channel);
            CreateRoom(ann, options);
            EXPECT_TRUE(CanStartWithin(30, ann)) << channel;
        }
}

TEST_F(RoomsTest, BreakBetweenTwoDancesForAsLongAsAWatcherNeedsToJoinThem) {
    const int64_t ann = Come("Ann");
    int room = 0;
    Act(0, [&](Caller& caller) {
        // Any room of the first channel where a dance is going on. The game is then ended by hand,
        // so that the break begins at a known moment.
        for (const auto& [id, each] : GameRooms::All(caller.World))
            if (each.Channel == 1 && each.IsPlaying) room = id;
    });
    EXPECT_EQ(Enter(ann, room), 0);
    Act(0, [&](Caller& caller) { GameRooms::EndGame(caller, room); });
    // No dance after 14 seconds and exactly one after 28. Ann comes as a watcher, and the break
    // has to leave her time to sit down.
    Pass(14);
    EXPECT_THAT(TakeNotices<PreStartGameRoomNtf>(ann), IsEmpty());
    Pass(14);
    EXPECT_THAT(TakeNotices<PreStartGameRoomNtf>(ann), SizeIs(1)) << "he only wants to watch";
}

TEST_F(RoomsTest, BringASixthDancerWhereAPlayerIsOneTooManyForTwoTeams) {
    const int64_t ann = Come("Ann");
    int room = 0;
    Act(0, [&](Caller& caller) {
        // Those of the first channel who are in no room. Four of them are needed, and at would
        // throw if there were fewer.
        std::vector<int64_t> free = People::All(caller.World);
        std::erase_if(free, [&](int64_t user) {
            const HallPlace& place = DanceHall::PlaceOf(caller.World, user);
            return place.Channel != 1 || place.Room != 0;
        });
        Caller host = caller.For(free.at(0));
        GameRoom& made = GameRooms::Make(host, Team(), /*accessCode=*/"");
        room = made.Id;
        // The host and three guests make four, so Ann is the fifth. Five can't form equal teams,
        // and the dance begins only if a sixth comes within the minute.
        for (int i = 1; i < 4; ++i) {
            Caller guest = caller.For(free.at(i));
            GameRooms::Sit(guest, made);
        }
    });
    EXPECT_EQ(Enter(ann, room), 0);
    GetReady(ann);
    Pass(60);
    EXPECT_THAT(TakeNotices<PreStartGameRoomNtf>(ann), SizeIs(1));
}

// In the second hall two dance, and could only come afterwards. In the third one nobody is left.
TEST_F(RoomsTest, MakePlaceWhereAPlayerIsOneTooManyForTwoTeamsAndNobodyCanComeAtOnce) {
    for (int channel : {2, 3}) {
        SCOPED_TRACE(channel);
        Restart();
        const int64_t ann = Come("Ann", channel), ben = Come("Ben", channel);
        const int room = static_cast<int>(CreateRoom(ann, Team()));
        // Three people join Ann, and Ben is then the fifth. As nobody else comes in time, one of
        // them has to leave, and the start must succeed with four.
        WaitFor(4, room);
        EXPECT_EQ(Enter(ben, room), 0);
        GetReady(ben);
        EXPECT_TRUE(CanStartWithin(20, ann));
        EXPECT_THAT(DancersOf(room), SizeIs(4));
    }
}

TEST_F(RoomsTest, LetWhoHasJustBeenCalledStayWhereOneHasToMakePlace) {
    const int64_t ann = Come("Ann", /*channel=*/3), ben = Come("Ben", /*channel=*/3), guest = PersonAt(13);
    const int room = static_cast<int>(CreateRoom(ann, Team()));
    WaitFor(4, room);
    // The kick frees the second place, and the guest who is called by name takes it. Hence he
    // stands at index 1 of the dancers.
    EXPECT_EQ(Send(ann, KickGameRoomDancerReq{.DancerSlotIndex = 2}), 0);
    EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = guest, .Message = "Come!"}), 0);
    WaitFor(4, room);
    EXPECT_EQ(DancersOf(room).at(1), guest) << "on the first free place";
    EXPECT_EQ(Enter(ben, room), 0);
    GetReady(ben);
    EXPECT_TRUE(CanStartWithin(20, ann));
    // Ben was one too many again and somebody had to go, but not the guest whom Ann had just
    // called.
    EXPECT_THAT(DancersOf(room), testing::Contains(guest));
}

// In the third hall Hana is the only woman, and comes first.
TEST_F(RoomsTest, LeaveACoupleDanceOnlyIfTheyAreTooMany) {
    const int64_t ann = Come("Ann", /*channel=*/3), ben = Come("Ben", /*channel=*/3), cat = Come("Cat", /*channel=*/3);
    for (int64_t user : {ann, ben, cat})
        Act(user, [=](Caller& caller) {
            caller.Account().Player.avatarGender = user == cat ? GenderType::F : GenderType::M;
        });
    const int room = static_cast<int>(CreateRoom(ann, Couples()));
    // With the sixth place locked a third couple is impossible, so a fifth dancer can only be
    // answered by leaving.
    Send(ann, SetGameRoomDancerSlotStateReq{.DancerSlotIndex = 6, .SlotState = RoomSlotFlags::Locked});
    // Ann gets Hana as his partner. Cat then comes without one, and a man has to follow her to
    // make two couples.
    WaitFor(2, room);
    EXPECT_EQ(Enter(cat, room), 0);
    WaitFor(4, room);
    EXPECT_EQ(Enter(ben, room), 0);
    WaitFor(4, room);
    // Ben makes five, and one of the people has to go. It must not be Hana, since there is no
    // other woman among them to take her place.
    EXPECT_THAT(DancersOf(room), testing::Contains(PersonAt(18)));
}

TEST_F(RoomsTest, MakeAThirdCoupleWhenAFriendIsOneTooManyForTwo) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    // Both players are men, so Ben can't complete a couple with Ann or take a place that was kept
    // for a woman.
    for (int64_t user : {ann, ben})
        Act(user, [](Caller& caller) { caller.Account().Player.avatarGender = GenderType::M; });
    const int64_t room = CreateRoom(ann, Couples());
    // Time for the first two couples to form before Ben comes as the odd one.
    Pass(30);
    EXPECT_EQ(Enter(ben, room), 0);
    GetReady(ben);
    EXPECT_TRUE(CanStartWithin(200, ann)) << "the third one may still dance elsewhere";
}

TEST_F(RoomsTest, LeaveACoupleDanceToThoseWhoFindAPartner) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    const int64_t guest = PersonAt(19); // from another hall
    Act(0, [&](Caller& caller) {
        // Makes men of everybody, the players included, so that nobody can find a partner of the
        // other gender.
        for (const auto& [user, account] : caller.World.Accounts())
            caller.For(user).Account().Player.avatarGender = GenderType::M;
    });
    const int room = static_cast<int>(CreateRoom(ann, Couples()));
    // A call to everybody must not bring anyone, since whoever came would find no woman to dance
    // with.
    for (int advert = 0; advert < 2; ++advert) {
        EXPECT_EQ(Send(ann, SendGameRoomPromotionReq{.Message = "Who dances with me?"}), 0);
        Pass(10);
    }
    EXPECT_THAT(DancersOf(room), SizeIs(1)) << "there are only men";
    EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = guest, .Message = "Come!"}), 0);
    Pass(8);
    EXPECT_THAT(DancersOf(room), SizeIs(2)) << "who is called by name comes";
    // Ben is the third dancer. Now a fourth man has to come although there is no woman, because
    // three can't dance in couples.
    Enter(ben, room);
    WaitFor(4, room); // or one of three would be left over
}

TEST_F(RoomsTest, LeaveAManInTheThirdHallWithTheOnlyWoman) {
    const int64_t ann = Come("Ann", /*channel=*/3);
    Act(ann, [](Caller& caller) { caller.Account().Player.avatarGender = GenderType::M; });
    const int room = static_cast<int>(CreateRoom(ann, Couples()));
    WaitFor(2, room);
    // She must still be there and ready after half a minute, and not go because she is the only
    // one of the people who came.
    Pass(30);
    EXPECT_EQ(Start(ann), 0);
}

TEST_F(RoomsTest, ComeToAPlayerAfterTheirDance) {
    const int64_t ann = Come("Ann", /*channel=*/3);
    int theirs = 0;
    // Waits up to a minute for a dance of the people in the third channel and keeps its room.
    // Later that game is ended by hand.
    for (int second = 0; second < 60 && theirs == 0; ++second) {
        Pass(1);
        Act(0, [&](Caller& caller) {
            for (const auto& [id, room] : GameRooms::All(caller.World))
                if (room.Channel == 3 && room.IsPlaying) theirs = id;
        });
    }
    const int64_t room = CreateRoom(ann, Solo());
    Pass(15);
    Act(0, [=](Caller& caller) { GameRooms::EndGame(caller, theirs); });
    // Seven seconds after their dance the three must be with Ann. Her room has been waiting since
    // the middle of it.
    Pass(7);
    EXPECT_THAT(DancersOf(static_cast<int>(room)), SizeIs(4));
}

TEST_F(RoomsTest, ComeToAPlayersNextRoomAlsoWhenItHasTheNumberOfTheLastOne) {
    const int64_t ann = Come("Ann", /*channel=*/3);
    for (int time = 1; time <= 3; ++time) {
        CreateRoom(ann, Solo());
        Pass(7);
        Act(ann, [=](Caller& caller) {
            EXPECT_THAT(GameRooms::Of(caller).DancingUsers(), SizeIs(4)) << "room " << GameRooms::Of(caller).Id;
        });
        // Puts the three out before Ann leaves. They must not take her next room, which can get
        // the same number, for the one they were put out of.
        for (uint8_t slot : {2, 3, 4}) Send(ann, KickGameRoomDancerReq{.DancerSlotIndex = slot});
        EXPECT_EQ(Send(ann, LeaveGameRoomReq()), 0);
    }
}

TEST_F(RoomsTest, ChangeTeamsOnlyWhereADanceCantBegin) {
    using enum TeamColor;
    const struct {
        RoomSettingOptions options;
        std::vector<TeamColor> teams; // of a woman, who plays, and three men
        size_t changes;
    } cases[] = {{Team(), {BLUE, BLUE, GREEN, GREEN}, 0}, {Couples(), {GREEN, GREEN, BLUE, RED}, 1}};
    for (const auto& [options, teams, changes] : cases) {
        Restart();
        const int64_t ann = Come("Ann");
        const int room = static_cast<int>(CreateRoom(ann, options));
        Act(0, [&](Caller& caller) {
            GameRoom& made = *GameRooms::Find(caller, room);
            for (int64_t user : People::All(caller.World)) {
                const HallPlace& place = DanceHall::PlaceOf(caller.World, user);
                // Takes free people of the first channel until the room has as many dancers as the
                // case has teams, Ann being the first.
                if (place.Channel != 1 || place.Room != 0 || made.DancingUsers().size() == teams.size()) continue;
                Caller guest = caller.For(user);
                guest.Account().Player.avatarGender = GenderType::M;
                GameRooms::Sit(guest, made);
            }
            // The colours are written straight into the room, which sends no notice. The notices
            // counted below are therefore those of people who changed by themselves.
            for (size_t i = 0; i < teams.size(); ++i) made.Dancers[i].UserSlotData.TeamColor = teams[i];
        });
        Pass(20);
        // Two against two can begin and nobody may touch his team. Among the couples blue and red
        // stand alone, and one change is enough to bring them together.
        EXPECT_THAT(TakeNotices<SetGameRoomTeamColorNtf>(ann), SizeIs(changes));
        EXPECT_EQ(Start(ann), 0);
    }
}

TEST_F(RoomsTest, MakesCouplesOfAManAndAWomanWhereItCan) {
    const struct {
        RoomSettingOptions before; // it becomes a room for couples
        std::string genders;
    } cases[] = {{Couples(), "FFMM"}, {Team(), "FMFM"}, {Team(), "FFMFMM"}};
    int number = 0;
    for (const auto& [before, genders] : cases) {
        SCOPED_TRACE(genders);
        std::vector<int64_t> users;
        for (char gender : genders) {
            users.push_back(Come("Dancer" + std::to_string(++number)));
            Act(users.back(), [=](Caller& caller) {
                caller.Account().Player.avatarGender = gender == 'F' ? GenderType::F : GenderType::M;
            });
            // The room has its first options while they enter, and the couples are formed when it
            // becomes one for couples.
            if (users.size() == 1)
                CreateRoom(users[0], before);
            else
                EXPECT_EQ(Enter(users.back(), RoomOf(users[0])), 0);
        }
        EXPECT_EQ(Send(users[0], ChangeGameRoomOptionReq{.Option = Couples()}), 0);
        Act(users[0], [&](Caller& caller) {
            std::map<TeamColor, std::set<GenderType>> couples;
            for (const RoomUserDancer& slot : GameRooms::Of(caller).Dancers)
                if (slot.HasUser()) couples[slot.UserSlotData.TeamColor].insert(slot.UserInfo.AvatarGender);
            // Six dancers must have three colours. A set holds each gender once, so a size of 2
            // means a man and a woman.
            EXPECT_THAT(couples, SizeIs(genders.size() / 2));
            for (const auto& [color, ofCouple] : couples) EXPECT_THAT(ofCouple, SizeIs(2));
        });
        for (int64_t user : users) HangUp(user);
    }
}

TEST_F(RoomsTest, ShowsADancersNewClothesAndCoupleToAll) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    const int64_t room = CreateRoom(ann, Solo());
    Enter(ben, room);
    // No request is sent: the change of the account alone must lead to a notice for those in the
    // room.
    Act(ann, [](Caller& caller) { caller.Account().Player.skinColor = "blue"; });
    const auto clothes = TakeNotices<GameRoomUserInfoChangedNtf>(ben);
    ASSERT_THAT(clothes, SizeIs(1));
    EXPECT_EQ(clothes[0].ChangeInfo.Changes.at(0).Type, RoomChangeType::DancerSlotUserAvatarChanged);
    Act(ann, [ben](Caller& caller) { Couples::Join(caller, ben, {.Grade = 1}); });
    const auto couple = TakeNotices<ChangePlayerCoupleDataNtf>(ben);
    ASSERT_THAT(couple, SizeIs(1));
    // One change for Ann and one for Ben, as both of them have become part of a couple.
    EXPECT_THAT(couple[0].ChangeInfo.Changes, SizeIs(2));

    Act(ann, [](Caller& caller) {
        // During a game the change of clothes is held back. It must not be lost, and is told when
        // the game ends.
        GameRooms::Of(caller).IsPlaying = true;
        caller.Account().Player.skinColor = "red";
    });
    EXPECT_THAT(TakeNotices<GameRoomUserInfoChangedNtf>(ben), IsEmpty());
    Act(ann, [room](Caller& caller) { GameRooms::EndGame(caller, static_cast<int>(room)); });
    EXPECT_THAT(TakeNotices<GameRoomUserInfoChangedNtf>(ben), SizeIs(1));
}

TEST_F(RoomsTest, ShowsANewFamOfADancerToAll) {
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    const int64_t room = CreateRoom(ann, Solo());
    Enter(ben, room);
    EXPECT_EQ(Send(ann, CreateFamReq{.FamName = "Crew", .JoinType = SharedDefine_Fam::FamJoinType::Free}), 0);
    // Founding a fam tells the others once. Leaving it is told again, and then as a removal.
    EXPECT_THAT(TakeNotices<ChangePlayerFamDataNtf>(ben), SizeIs(1));
    EXPECT_EQ(Send(ann, LeaveFamReq()), 0);
    const auto notices = TakeNotices<ChangePlayerFamDataNtf>(ben);
    ASSERT_THAT(notices, SizeIs(1));
    EXPECT_EQ(notices[0].ChangeInfo.Changes.at(0).Type, RoomUserChangeType::FamRemoved);
}

TEST_F(RoomsTest, SayALineWithoutItsMotionWhenThatIsNoLongerThere) {
    constexpr int64_t NoLongerRented = 999'999;
    const int64_t ann = Come("Ann");
    CreateRoom(ann, Solo());
    const auto line = SendChatMessageData::CreateMotionTextData(NoLongerRented, "Watch me!");
    EXPECT_EQ(Send(ann, GameRoomSendChatMessageReq{.MessageData = line}), 0);
    const auto notices = TakeNotices<GameRoomChatMessageReceivedNtf>(ann);
    ASSERT_THAT(notices, SizeIs(1));
    // The motion isn't in her bag, so the message becomes plain text. The words themselves are
    // kept and stand behind the last bar of the data.
    EXPECT_EQ(notices[0].Message.Data.Type, ChatMessageType::Text);
    EXPECT_TRUE(notices[0].Message.Data.Data.ends_with("|Watch me!"));
}

TEST_F(RoomsTest, FollowAnInvitation) {
    const int64_t ann = Come("Ann");
    const int64_t room = CreateRoom(ann, Solo(), "secret");
    EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = Mina, .Message = "Come!"}), 0);
    Pass(8);
    // The room has a code, and the invitation doesn't tell it: being invited is enough to get in.
    EXPECT_EQ(RoomOf(Mina), room);
}

// Where no player was, they stood still.
TEST_F(RoomsTest, DanceWithWhoHasInvitedThemFromAnotherChannel) {
    const int64_t ann = Come("Ann");
    const int64_t room = CreateRoom(ann, Solo(), "secret");
    const int64_t guest = PersonAt(19);
    EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = guest, .Message = "Come!"}), 0);
    // Longer than an invitation takes in the same channel, as the guest has to come over from
    // another one and get ready.
    Pass(20);
    EXPECT_EQ(RoomOf(guest), room);
    EXPECT_EQ(Start(ann), 0) << "he is ready";
}

TEST_F(RoomsTest, StayWhereTheyHaveBeenInvitedWhenTheirOwnHallOpens) {
    const int64_t ann = Come("Ann");
    const int64_t room = CreateRoom(ann, Solo());
    const int64_t hana = PersonAt(18); // she would be together with somebody in the third hall
    EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = hana, .Message = "Come!"}), 0);
    Pass(8);
    // Entering the third channel opens the hall where Hana belongs. She has to stay in Ann's room
    // all the same.
    for (int channel : {3, 1}) EXPECT_EQ(Send(ann, EnterGameChannelReq{.UserSeq = ann, .ChannelId = channel}), 0);
    EXPECT_EQ(RoomOf(hana), room);
    Act(0, [](Caller& caller) {
        for (const auto& [id, each] : GameRooms::All(caller.World)) EXPECT_NE(each.Channel, 3) << "one is no company";
    });
}

TEST_F(RoomsTest, DanceTheNextSongIfTheyWereCalledDuringOne) {
    // Mina is called during the song and can only watch until its end. A case tells whether places
    // are locked, whether Cat was watching before her, and how things stand so many seconds after
    // the song.
    const struct {
        bool isFull, hasWatcher;
        int secondsAfter; // the song
        bool isThere, isDancing;
    } cases[] = {{false, false, 8, true, true},
                 {true, false, 8, false, false},
                 {false, true, 13, true, false}, // the place is the watching player's
                 {false, true, 23, true, true}};
    for (const auto& [isFull, hasWatcher, secondsAfter, isThere, isDancing] : cases) {
        SCOPED_TRACE(testing::Message() << isFull << hasWatcher << secondsAfter);
        Restart();
        const int64_t ann = Come("Ann"), ben = Come("Ben");
        const int room = static_cast<int>(CreateRoom(ann, Solo(), "secret"));
        EXPECT_EQ(Enter(ben, room, "secret"), 0);
        // Locks the places after Ben has sat down, so that Mina finds none after the song and
        // leaves.
        if (isFull)
            for (uint8_t slot : {3, 4, 5, 6})
                Send(ann, SetGameRoomDancerSlotStateReq{.DancerSlotIndex = slot, .SlotState = RoomSlotFlags::Locked});
        GetReady(ben);
        EXPECT_EQ(Start(ann), 0);
        if (hasWatcher) EXPECT_EQ(Enter(Come("Cat"), room, "secret"), 0);
        EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = Mina, .Message = "Come!"}), 0);
        Pass(8);
        EXPECT_EQ(RoomOf(Mina), room);
        Act(0, [=](Caller& caller) { GameRooms::EndGame(caller, room); });
        // With Cat watching, Mina still stands aside after 13 seconds. Ten seconds later Cat
        // hasn't taken the place, and Mina may.
        Pass(secondsAfter);
        EXPECT_EQ(RoomOf(Mina) == room, isThere);
        // The count is compared with a bool, so she must be among the dancers exactly once or not
        // at all.
        EXPECT_EQ(std::ranges::count(DancersOf(room), Mina), isDancing);
    }
}

// In the third hall Hana is the only woman, and Remy's only partner.
TEST_F(RoomsTest, DanceTheNextSongAsACoupleIfBothWereCalledDuringOne) {
    const int64_t ann = Come("Ann", /*channel=*/3), ben = Come("Ben", /*channel=*/3), cat = Come("Cat", /*channel=*/3);
    const int64_t remy = PersonAt(17), hana = PersonAt(18), moonwalker = PersonAt(19);
    Act(ann, [](Caller& caller) { caller.Account().Player.avatarGender = GenderType::F; });
    Act(ben, [](Caller& caller) { caller.Account().Player.avatarGender = GenderType::M; });
    const int room = static_cast<int>(CreateRoom(ann, Couples(), "secret"));
    EXPECT_EQ(Enter(ben, room, "secret"), 0);
    GetReady(ben);
    EXPECT_EQ(Start(ann), 0);
    // Cat's own room and call keep the third man of the hall busy, so that he can't come in the
    // way of the couple.
    CreateRoom(cat, Solo(), "secret");
    EXPECT_EQ(Send(cat, SendGameRoomInviteReq{.UserSeq = moonwalker, .Message = "Come!"}), 0);
    for (int64_t guest : {remy, hana}) {
        EXPECT_EQ(Send(guest, LeaveGameRoomReq()), 0); // or they might begin to dance there
        EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = guest, .Message = "Come!"}), 0);
    }
    Pass(8);
    // Both guests have been watching. If each decided alone he would find no partner among those
    // who dance, so they have to see one another and sit down together.
    Act(0, [=](Caller& caller) { GameRooms::EndGame(caller, room); });
    Pass(8);
    EXPECT_THAT(DancersOf(room), SizeIs(4));
}

TEST_F(RoomsTest, FollowACallFromADanceThatTheyOnlyWatch) {
    const int64_t ann = Come("Ann"), ben = Come("Ben"), cat = Come("Cat");
    const int64_t dance = CreateRoom(ann, Solo(), "secret");
    EXPECT_EQ(Enter(ben, dance, "secret"), 0);
    GetReady(ben);
    EXPECT_EQ(Start(ann), 0);
    const int64_t room = CreateRoom(cat, Solo(), "secret");
    // The first call leads to a dance that has already begun, so Mina only watches there. The
    // second one must be able to fetch her away from it.
    for (int64_t host : {ann, cat}) {
        EXPECT_EQ(Send(host, SendGameRoomInviteReq{.UserSeq = Mina, .Message = "Come!"}), 0);
        Pass(8);
        EXPECT_EQ(RoomOf(Mina), host == ann ? dance : room);
    }
}

TEST_F(RoomsTest, GoHomeWhenNobodyIsLeftWhereTheyWereCalled) {
    const int64_t ann = Come("Ann"), guest = PersonAt(19);
    CreateRoom(ann, Solo(), "secret");
    EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = guest, .Message = "Come!"}), 0);
    Pass(20);
    // Ann's change of channel leaves the guest alone in the old room. He must return to the third
    // hall and find her open room there.
    EXPECT_EQ(Send(ann, EnterGameChannelReq{.UserSeq = ann, .ChannelId = 3}), 0);
    const int64_t room = CreateRoom(ann, Solo());
    Pass(20);
    EXPECT_EQ(RoomOf(guest), room);
}

TEST_F(RoomsTest, GoHomeToAPlayerUnlessTheyAreWithAnotherOne) {
    const int64_t ann = Come("Ann"), remy = PersonAt(17), moonwalker = PersonAt(19);
    const int64_t room = CreateRoom(ann, Solo(), "secret");
    for (int64_t guest : {remy, moonwalker})
        EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = guest, .Message = "Come!"}), 0);
    Pass(8);
    // The moonwalker leaves Ann, while Remy stays. When Ben opens a room in their hall, only the
    // one who is with no player may go to it.
    EXPECT_EQ(Send(moonwalker, LeaveGameRoomReq()), 0);
    const int64_t ben = Come("Ben", /*channel=*/3);
    const int64_t his = CreateRoom(ben, Solo());
    Pass(20);
    EXPECT_EQ(RoomOf(moonwalker), his);
    EXPECT_EQ(RoomOf(remy), room);
}

// Cat isn't ready, and so keeps Remy there.
TEST_F(RoomsTest, ComeFromAnotherHallWhereAPlayerWaitsAndNobodyIsLeft) {
    const int64_t ann = Come("Ann"), cat = Come("Cat"), remy = PersonAt(17);
    const int64_t room = CreateRoom(ann, Solo(), "secret");
    EXPECT_EQ(Enter(cat, room, "secret"), 0);
    EXPECT_EQ(Send(ann, SendGameRoomInviteReq{.UserSeq = remy, .Message = "Come!"}), 0);
    Pass(8);
    const int64_t ben = Come("Ben", /*channel=*/3);
    CreateRoom(ben, Team());
    // Remy is missing in the hall, so the number for two teams has to be made up by people from
    // elsewhere.
    EXPECT_TRUE(CanStartWithin(60, ben));
    EXPECT_EQ(RoomOf(remy), room);
}

TEST_F(RoomsTest, StayWithAPlayerWhenAnotherOneCallsEverybody) {
    const int64_t ann = Come("Ann"), ben = Come("Ben", /*channel=*/3);
    const int his = static_cast<int>(CreateRoom(ben, Solo()));
    WaitFor(4, his);
    CreateRoom(ann, Solo());
    // Four calls within 44 seconds must not draw away any of those who already dance with Ben.
    for (int advert = 0; advert < 4; ++advert) {
        EXPECT_EQ(Send(ann, SendGameRoomPromotionReq{.Message = "Come and dance!"}), 0);
        Pass(11);
    }
    EXPECT_THAT(DancersOf(his), SizeIs(4));
}

TEST_F(RoomsTest, ComeToTheirPartnersPartyFromWhereverTheyAre) {
    for (const bool isDancing : {false, true}) {
        SCOPED_TRACE(isDancing);
        Restart();
        const int64_t ann = Come("Ann"), partner = PersonAt(13);
        if (isDancing) Come("Ben", /*channel=*/2); // they begin to dance there
        // The room of the partner before the party is noted, since he has to be there still if a
        // dance has begun and may leave it only after its end.
        const int theirs = RoomOf(partner);
        Act(ann, [=](Caller& caller) { Couples::Join(caller, partner, {.NickName = "Two Left Feet"}); });
        RoomSettingOptions party = Solo();
        party.GameMode = Gamemode::loveparty_4key_normal;
        const int64_t room = CreateRoom(ann, party, "secret");
        Pass(8);
        EXPECT_EQ(RoomOf(partner), isDancing ? theirs : room);
        Act(0, [=](Caller& caller) { GameRooms::EndGame(caller, theirs); });
        Pass(8);
        // A missing partner or one who isn't ready would give another refusal. That of the ticket
        // shows that nothing else is lacking.
        EXPECT_EQ(Start(ann), ResultNumber(PreStartGameRoomResult::NoLovePartyTicket)) << "he is there, and ready";
    }
}

} // namespace
