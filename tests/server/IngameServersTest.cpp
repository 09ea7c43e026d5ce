/*
 * Plays whole dances through the servers, from the loading of the song over the reports for single
 * bars to the results, and checks above all how long anybody is waited for. The fixture has Ann
 * open a room; a test fills it, starts the dance, moves time with Pass and reads the notices that
 * each dancer got. The dance begins once the dancers have reported that they loaded, the song
 * starts after the intro, and its end is accepted from about 120 seconds on. Whoever is in the
 * room besides Ann must stand in others before Start. Taking notices empties them, so each check
 * sees only what is new.
 */
#include "client/data/ItemDefine.h"
#include "client/data/tables/ItemTables.h"
#include "protocol/Channel.h"
#include "protocol/Ingame.h"
#include "protocol/Inventory.h"
#include "protocol/Player.h"
#include "server/Bag.h"
#include "server/Buffs.h"
#include "server/Calendar.h"
#include "server/Couples.h"
#include "server/GameRooms.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// Seconds between the moment when all have loaded and the first beat; tests add it to the time
// within the song.
constexpr float Intro = 6;

// Ann's room, to dance to the first song.
struct IngameServers : ServersFixture {
    int64_t Come(const std::string& name) { return Come(SignIn(name)); }
    // Returns the user so that it can initialise the members below. A room can be created or
    // entered only after this.
    int64_t Come(int64_t user) {
        EXPECT_EQ(Send(user, EnterGameChannelReq{.UserSeq = user, .ChannelId = 1}), 0);
        return user;
    }
    void Enter(int64_t user) { EXPECT_EQ(Send(user, EnterGameRoomReq{.RoomId = room}), 0); }
    // The others must be ready before Ann, whose room it is, can start. Their results aren't
    // checked here; a missing one shows when her request fails.
    void Start() {
        for (int64_t user : others) Send(user, SetReadyGameRoomUserReq{.IsReady = true});
        EXPECT_EQ(Send(ann, PreStartGameRoomReq()), 0);
    }
    // Only for Ann and Ben, who both must be in the room. The wait begins with the second report,
    // since the dance starts when the last one has loaded.
    void Dance() { // until the song begins
        Start();
        EXPECT_EQ(Send(ann, RidUvevIngameStartReq()), 0);
        EXPECT_EQ(Send(ben, RidUvevIngameStartReq()), 0);
        Pass(Intro);
    }
    void StartWithMina() {
        Come(Mina);
        Enter(Mina);
        // Replaces Ben, who stays outside. Mina needs no loading report from the test, as nobody
        // plays her.
        others = {Mina};
        Start();
    }
    // Comes after StartWithMina. It waits ten seconds longer than the song needs, and one more for
    // the results to go out.
    void DanceToTheEnd() {
        EXPECT_EQ(Send(ann, RidUvevIngameStartReq()), 0);
        Pass(Intro + 130);
        EXPECT_EQ(Send(ann, RidUvevIngameEndReq{.RoomId = room}), 0);
        Pass(1);
    }
    // NoteViewMadi is 4, so this row can't be reported before four bars are over; that is why the
    // tests let 11 seconds pass first.
    static std::string Madi(Judgement judgement) { // the first row, with one key
        RidUvevBasicMadiRequest madi;
        madi.NoteViewMadi = 4;
        madi.NoteLevel = madi.SuccessNoteCount = 1;
        madi.Judgement = static_cast<uint8_t>(judgement);
        return Json::Write(madi);
    }
    // Returns the result number, as refusals are of interest too.
    int Report(int64_t user, const std::string& madi) { return Send(user, RidUvevIngamePerMadiReq{.ExtData = madi}); }

    // These members depend on their order: Ann must have come before the room is created, and
    // others needs Ben.
    const int64_t ann = Come("Ann"), ben = Come("Ben");
    const int room =
        Ask<CreateGameRoomRes>(ann, CreateGameRoomReq{.Option = {.GameMode = Gamemode::A_dancebattle_4key_easy,
                                                                 .RoomTitle = "Come in",
                                                                 .TeamSetting = TeamSetting::Private,
                                                                 .MusicIndex = 1}})
            .RoomDetail.RoomId;
    std::vector<int64_t> others{ben};
};

TEST_F(IngameServers, BeginWhenEverybodyWhoIsStillThereHasLoaded) {
    const int64_t cat = Come("Cat");
    Enter(ben);
    Enter(cat);
    others.push_back(cat);
    Start();
    EXPECT_EQ(Send(ann, RidUvevIngameStartReq()), 0);
    EXPECT_EQ(Send(ben, RidUvevIngameStartReq()), 0);
    // Two of three have loaded, so nothing starts. Once Cat leaves, nobody is missing, and her
    // leaving alone must set it off without another report.
    EXPECT_THAT(TakeNotices<RidUvevIngameStartNtf>(ann), IsEmpty());
    EXPECT_EQ(Send(cat, LeaveGameRoomReq()), 0);
    EXPECT_THAT(TakeNotices<RidUvevIngameStartNtf>(ann), SizeIs(1));
}

TEST_F(IngameServers, DontWaitForAClientThatHangs) {
    Enter(ben);
    Start();
    EXPECT_EQ(Send(ann, RidUvevIngameStartReq()), 0);
    // The limit lies between 50 and 65 seconds. Then the dance starts for Ann, and Ben is put out
    // for the timeout.
    Pass(50);
    EXPECT_THAT(TakeNotices<RidUvevIngameStartNtf>(ann), IsEmpty());
    Pass(15);
    EXPECT_THAT(TakeNotices<RidUvevIngameStartNtf>(ann), SizeIs(1));
    EXPECT_EQ(TakeNotices<KickGameRoomDancerNtf>(ben).at(0).Reason, GameRoomKickReason::IngameStartTimeout);
}

TEST_F(IngameServers, DontWaitLongForTheEndOfAClientThatHangs) {
    Enter(ben);
    Dance();
    Pass(120);
    EXPECT_EQ(Send(ann, RidUvevIngameEndReq{.RoomId = room}), 0);
    // Ann's end starts the patience: nothing after 9 seconds, results after 11.
    Pass(9);
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(ann), IsEmpty()) << "he may only be a little late";
    Pass(2);
    for (int64_t dancer : {ann, ben}) {
        const auto notices = TakeNotices<IngameResultsNtf>(dancer);
        ASSERT_THAT(notices, SizeIs(1));
        const auto result = Json::Read<RidUvevIngameResultsNtf>(notices[0].ExtData);
        // Ben never sent an end, yet he gets the results and his Den like Ann.
        EXPECT_THAT(result.PlayResults, SizeIs(2));
        EXPECT_GT(result.RewardInfo.DefaultDen, 0);
    }
    EXPECT_EQ(Send(ben, RidUvevIngameEndReq{.RoomId = room}), ResultNumber(ResultCode::NotFound)) << "only once";
    EXPECT_EQ(Send(ann, KickGameRoomDancerReq{.DancerSlotIndex = 2}), 0) << "nobody dances there any more";
}

TEST_F(IngameServers, GiveWhoIsLateTheWholePatienceOfThePlayerWhoWaits) {
    servers->Tell("set IsQuiet true");
    Come(Mina);
    Enter(ben);
    Enter(Mina);
    others = {ben, Mina};
    Start();
    for (int64_t dancer : {ann, ben, Mina}) EXPECT_EQ(Send(dancer, RidUvevIngameStartReq()), 0);
    Pass(Intro + 120);
    EXPECT_EQ(Send(Mina, RidUvevIngameEndReq{.RoomId = room}), 0);
    // Mina ends first, Ann 9 seconds later. After 5 more, 14 have passed since Mina's end but only
    // 5 since Ann's, and Ben can still report. Another 6 make 11 for Ann, and the results come.
    Pass(9);
    EXPECT_EQ(Send(ann, RidUvevIngameEndReq{.RoomId = room}), 0);
    Pass(5);
    EXPECT_EQ(Report(ben, Madi(Judgement::Perfect)), 0) << "Mina, whom nobody plays, has waited for longer";
    Pass(6);
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(ann), SizeIs(1));
}

TEST_F(IngameServers, LetTheNextDanceGoOnWhenThePatienceWithTheLastOneEnds) {
    Enter(ben);
    Dance();
    Pass(120);
    for (int64_t dancer : {ann, ben}) EXPECT_EQ(Send(dancer, RidUvevIngameEndReq{.RoomId = room}), 0);
    // The second dance starts at once, so the 6 seconds of intro and 10 more reach past the
    // patience begun by the first. A wait left over from it would end the new dance and send a
    // second notice.
    Dance();
    Pass(10);
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(ann), SizeIs(1));
}

TEST_F(IngameServers, LetWhoWasAwayDanceHisSongToItsEnd) {
    StartWithMina();
    EXPECT_EQ(Send(ann, RidUvevIngameStartReq()), 0);
    // The song has been over for 40 seconds, much longer than the patience, but no player has sent
    // an end. Mina's being done doesn't press Ann.
    Pass(Intro + 120 + 40);
    EXPECT_EQ(Report(ann, Madi(Judgement::Perfect)), 0) << "only the other people wait";
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(ann), IsEmpty());
    EXPECT_EQ(Send(ann, RidUvevIngameEndReq{.RoomId = room}), 0);
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(ann), SizeIs(1));
}

TEST_F(IngameServers, EndAfterTenMinutesAtTheLatest) {
    StartWithMina();
    EXPECT_EQ(Send(ann, RidUvevIngameStartReq()), 0);
    // Ann never sends an end. 610 seconds cover the ten minutes even if they count only from the
    // end of the intro, at 606.
    for (int second = 0; second < 610; ++second) servers->PassTime(1);
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(ann), SizeIs(1));
    // Locking a place is accepted again, so the room has really left the dance and not just sent
    // results.
    EXPECT_EQ(Send(ann, SetGameRoomDancerSlotStateReq{.DancerSlotIndex = 6, .SlotState = RoomSlotFlags::Locked}), 0);
}

TEST_F(IngameServers, DontLetWatchersWaitEither) {
    StartWithMina();
    EXPECT_EQ(Send(ann, RidUvevIngameStartReq()), 0);
    Pass(Intro + 120 + 40);
    // Ben comes when the song is long over. Now a player is waiting, so the patience applies, and
    // after 11 seconds he gets the results though he didn't dance.
    Enter(ben);
    Pass(11);
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(ben), SizeIs(1));
}

TEST_F(IngameServers, MakeWhoeverDancesTired) {
    Enter(ben);
    Dance();
    const auto notices = TakeNotices<UseApPacketNtf>(ben);
    ASSERT_THAT(notices, SizeIs(1));
    // Ben is told without asking, both what is left and how long it takes to recover.
    EXPECT_LT(notices[0].CurrentAp, 100);
    EXPECT_GT(notices[0].RemainSec, 0);
}

TEST_F(IngameServers, ScoreOnlyWhatCanHaveBeenDanced) {
    Enter(ben);
    Dance();
    // The song has only just begun, so the report is too early and must not use up the row.
    EXPECT_NE(Report(ann, Madi(Judgement::Perfect)), 0) << "its bar hasn't come";
    Pass(11); // four bars and a bit
    // Unreadable text is refused by a result, and the valid report after it still counts.
    EXPECT_NE(Report(ann, "no JSON"), 0);
    EXPECT_EQ(Report(ann, Madi(Judgement::Perfect)), 0);
    EXPECT_NE(Report(ann, Madi(Judgement::Perfect)), 0) << "only once";
    auto heard = TakeNotices<RidUvevIngamePerMadiNtf>(ben);
    // One notice for four reports: the refused ones are not passed on to the other dancers.
    ASSERT_THAT(heard, SizeIs(1));
    auto madi = Json::Read<RidUvevBasicMadiResponse>(heard[0].ExtData);
    EXPECT_EQ(madi.UserSeq, ann);
    EXPECT_GT(madi.TotalScore, 0);
}

TEST_F(IngameServers, GiveEachDancerWhatHisResultIsWorth) {
    Enter(ben);
    Dance();
    Pass(11);
    Report(ben, Madi(Judgement::Perfect));
    EXPECT_NE(Send(ann, RidUvevIngameEndReq{.RoomId = room}), 0) << "the song isn't over";
    Pass(110);
    const int before = Count(ben, MonetaryType::Den);
    // Throws away earlier notices, so that the last check can only find one caused by the reward.
    TakeNotices<ChangedItemInfoNtf>(ben);
    EXPECT_EQ(Send(ann, RidUvevIngameEndReq{.RoomId = room}), 0);
    // With Ben still dancing, Ann's end alone brings no results.
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(ann), IsEmpty());
    EXPECT_EQ(Send(ben, RidUvevIngameEndReq{.RoomId = room}), 0);
    auto notices = TakeNotices<IngameResultsNtf>(ben);
    ASSERT_THAT(notices, SizeIs(1));
    auto result = Json::Read<RidUvevIngameResultsNtf>(notices[0].ExtData);
    // The results are ordered with the winner first; Ben is the only one who reported a row.
    EXPECT_EQ(result.PlayResults.front().UserSeq, ben);
    EXPECT_GT(result.RewardInfo.BonusDen, 0) << "he has won";
    EXPECT_EQ(Count(ben, MonetaryType::Den) - before, result.RewardInfo.DefaultDen + result.RewardInfo.BonusDen);
    EXPECT_THAT(TakeNotices<ChangedItemInfoNtf>(ben), IsEmpty()) << "the client adds it by itself";
}

TEST_F(IngameServers, ScoreAndPayMoreWhereThatIsPromised) {
    // Ben gets every skill at level 20 and every buff in the table, Ann nothing. Both then report
    // the same row, so any difference in the results comes from these.
    Act(ben, [](Caller& caller) {
        constexpr int HighestLevel = 20;
        for (TrainingInfo& skill : caller.Account().Player.TrainingInfo) skill.Level = HighestLevel;
        for (TableRow<ItemGlobalBuffCSVData> item : caller.Tables.Rows<ItemGlobalBuffCSVData>())
            Buffs(caller).Add(*item);
    });
    Enter(ben);
    Dance();
    Pass(11);
    for (int64_t dancer : {ann, ben}) EXPECT_EQ(Report(dancer, Madi(Judgement::Perfect)), 0);
    Pass(110);
    for (int64_t dancer : {ann, ben}) EXPECT_EQ(Send(dancer, RidUvevIngameEndReq{.RoomId = room}), 0);

    struct Earned {
        int64_t Score = 0;
        int Den = 0, StarCoins = 0;
    };
    // May be called once per dancer, because it takes the notices and at(0) throws when there are
    // none. The star coins are JSON inside the JSON of the results.
    auto earned = [this](int64_t dancer) {
        const auto result = Json::Read<RidUvevIngameResultsNtf>(TakeNotices<IngameResultsNtf>(dancer).at(0).ExtData);
        const auto coins = Json::Read<StarCoinResultRewardExtData>(result.RewardInfo.ExtData);
        return Earned{std::ranges::find(result.PlayResults, dancer, &GameResultPerPlayer::UserSeq)->TotalScore,
                      result.RewardInfo.DefaultDen + result.RewardInfo.BonusDen,
                      coins.DefaultStarCoin + coins.BonusStarCoin};
    };
    const Earned plain = earned(ann), boosted = earned(ben);
    EXPECT_GT(boosted.Score, plain.Score);
    // Ben wins as well, and the bonus for that must not be enough to pass. With 100 Den for Ann he
    // needs more than 150.
    EXPECT_GT(boosted.Den, plain.Den * 3 / 2) << "more than for having won";
    EXPECT_GT(boosted.StarCoins, plain.StarCoins + 2);
}

TEST_F(IngameServers, CloseTheRoomWithoutResultsWhenAllDancersLeave) {
    const int64_t cat = Come("Cat");
    Enter(ben);
    Dance();
    // Comes in after the start, so she is no dancer, and her presence must not keep the room
    // going.
    Enter(cat); // to watch
    for (int64_t dancer : {ben, ann}) EXPECT_EQ(Send(dancer, LeaveGameRoomReq()), 0);
    const auto removed = TakeNotices<GameRoomRemovedNtf>(cat);
    ASSERT_THAT(removed, SizeIs(1));
    EXPECT_EQ(removed[0].Reason, GameRoomRemovedReason::NotPlayerOnPlaying);
    EXPECT_THAT(TakeNotices<IngameResultsNtf>(cat), IsEmpty());
}

TEST_F(IngameServers, ForgetThePartyOfACoupleThatHasParted) {
    servers->Tell("set IsQuiet true"); // the other people keep their rooms
    Act(ann, [this](Caller& caller) {
        Couples::Join(caller, ben, {.Grade = 1});
        Bag(caller).Grant(ItemDefine::WEDDING_TICKET.ObtainType, ItemDefine::WEDDING_TICKET.Index, 1);
    });
    // Ann gives up her first room so that the party gets its number. Enter, which uses that
    // number, then works for the party too.
    EXPECT_EQ(Send(ann, LeaveGameRoomReq()), 0);
    const CreateGameRoomReq party{.Option = {.GameMode = Gamemode::weddingparty_4key_normal,
                                             .RoomTitle = "For ever",
                                             .TeamSetting = TeamSetting::Team,
                                             .MusicIndex = 1}};
    EXPECT_EQ(Ask<CreateGameRoomRes>(ann, party).RoomDetail.RoomId, room);
    Enter(ben);
    Dance();
    // The couple is no longer complete, so the room closes during the dance, with Ben still in it.
    EXPECT_EQ(Send(ann, LeaveGameRoomReq()), 0);
    EXPECT_EQ(TakeNotices<GameRoomRemovedNtf>(ben).back().Reason, GameRoomRemovedReason::NotCoupleOnPlaying);

    EXPECT_EQ(Ask<CreateGameRoomRes>(ann, party).RoomDetail.RoomId, room) << "the next one has its number";
    Enter(ben);
    // The number is the same but the dance is new and hasn't started. A dance remembered under the
    // old number would take the report.
    EXPECT_EQ(Report(ben, Madi(Judgement::Perfect)), ResultNumber(ResultCode::NotFound)) << "nobody dances there yet";
}

TEST_F(IngameServers, HaveOtherPeopleWhoDanceTheWholeSong) {
    StartWithMina();
    DanceToTheEnd();
    auto notices = TakeNotices<IngameResultsNtf>(ann);
    ASSERT_THAT(notices, SizeIs(1));
    // Ann has reported nothing, so the first place is Mina's.
    const Judgements danced =
        Json::Read<RidUvevIngameResultsNtf>(notices[0].ExtData).PlayResults.front().JudgementResults;
    EXPECT_GT(danced.MissCount, 0);
    const int rows = 21, satOut = danced.MissCount; // one after each miss, unless that is the last row
    // With 3 misses, 3 rows are sat out and 15 are hit: 15 + 3 + 3 = 21. If the last row is one of
    // the misses, no row follows to sit out, so the sum is one too high, 22.
    EXPECT_THAT(danced.TotalCount() + danced.MissCount + satOut, testing::AnyOf(rows, rows + 1));
}

TEST_F(IngameServers, WinFollowersOnSomeDays) {
    // Ann asks about herself, so the number is the servers' and not counted from notices.
    auto followers = [this] {
        return Ask<GetTargetUserDataRes>(ann, GetTargetUserDataReq{.TargetUserSeq = ann}).FollowCount;
    };
    // The remainder runs from 0 to 7, and skipping 8 minus it leads to a day where it is 0: from 3
    // that is 5 days, from 0 the full 8.
    const int64_t dayOfMina = (Mina + Calendar::DayOf(servers->Clock().Now())) % 8;
    servers->Tell("set IsQuiet true");                            // or others would come into the room meanwhile
    servers->Tell("skip " + std::to_string(8 - dayOfMina) + "d"); // she likes everybody
    EXPECT_EQ(followers(), 0);
    StartWithMina();
    // Ended only once Mina is in the room and the dance has started, so that she can act on what
    // she thinks of Ann afterwards.
    servers->Tell("set IsQuiet false");
    DanceToTheEnd();
    Pass(10);
    EXPECT_EQ(followers(), 1);
    servers->Tell("skip 14d");
    Restart();
    Pass(1);
    EXPECT_EQ(followers(), 0) << "she has forgotten him, though he only plays on one day of the week";
}

} // namespace
