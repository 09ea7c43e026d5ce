/*
 * Plays a battle against the crew from the ticket to the rewards, sending one request for each row
 * of the skill plan and reading the notices that come back. Load gets as far as the prepared room,
 * Start goes on through the intro and fills barTime and rows, and Dance then moves the clock from
 * row to row. Dance therefore needs Start first, and rows in rising order.
 */
#include "client/data/ItemDefine.h"
#include "client/rhythm/notes/SkillPlan.h"
#include "protocol/Channel.h"
#include "protocol/GameRoom.h"
#include "protocol/Ingame.h"
#include "server/Bag.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using enum LegendCrewFeverState;
using testing::SizeIs;

namespace {

// Ann dances alone against the first crew, and always hits the grade that counts.
struct LegendCrewServers : ServersFixture {
    using Heard = std::vector<RidUvevLegendCrewMadiResponse>;
    static constexpr const ItemDefine::Item& Ticket = ItemDefine::LEGENDCREW_DANCEBATTLE_TICKET;

    // The count leaves the work through the captured reference.
    int CountTickets() {
        int count = 0;
        Act(ann, [&](Caller& caller) { count = Bag(caller).Count(Ticket.ObtainType, Ticket.Index); });
        return count;
    }
    // Each call grants one more ticket, so a test that loads twice has been given two.
    void Load() {
        Act(ann, [](Caller& caller) { Bag(caller).Grant(Ticket.ObtainType, Ticket.Index, 1); });
        EXPECT_EQ(Send(ann, EnterGameChannelReq{.UserSeq = ann, .ChannelId = 1}), 0);
        CreateGameRoomReq request;
        request.Option.Category = GameCategory::DanceBattle_LegendCrew;
        request.Option.GameMode = Gamemode::A_LegendCrew_4key_easy;
        request.Option.RoomTitle = "Against all";
        request.Option.TeamSetting = TeamSetting::Team;
        room = Ask<CreateGameRoomRes>(ann, request).RoomDetail.RoomId;
        EXPECT_EQ(Send(ann, PreStartGameRoomReq()), 0);
    }
    void Start() {
        Load();
        // The song is known only from this notice; at() throws if none has come, which fails the
        // test.
        auto start = TakeNotices<PreStartGameRoomNtf>(ann).at(0);
        Act(ann, [&](Caller& caller) {
            auto song = caller.Tables.Find<MusicCSVData>(start.MusicIndex);
            // Seconds in a bar of four beats, 4 * 60 / BPM: at 120 BPM a bar lasts 2 seconds.
            barTime = 240 / song->BPM;
            rows = SkillPlan::OfBattle(KeyNoteDifficulty::Easy).GetPlaces(*song);
        });
        EXPECT_EQ(Send(ann, RidUvevIngameStartReq()), 0);
        Pass(6); // the intro
    }
    // Waits until the row's bar is over, sends the row with all its notes hit, and returns what is
    // told of each dancer. With bars of 2 seconds and 6 already danced, bar 3 waits (3 + 1) * 2 -
    // 6 = 2 seconds.
    Heard Dance(const SkillPlan::Place& row, Judgement judgement) {
        Pass((row.madi + 1) * barTime - time);
        // Set from the bar number rather than summed up, so rounding does not build up over a
        // song.
        time = (row.madi + 1) * barTime;
        RidUvevLegendCrewMadiRequest madi;
        madi.IsFinish = row.IsFinish();
        madi.NoteViewMadi = row.madi;
        madi.SkillIndex = row.skillIndex;
        madi.NoteLevel = static_cast<uint8_t>(row.level);
        // Other rows have as many notes as their level, but a finish counts 5 whatever its level.
        madi.SuccessNoteCount = row.IsFinish() ? 5 : static_cast<uint8_t>(row.level);
        madi.Judgement = static_cast<uint8_t>(judgement);
        EXPECT_EQ(Send(ann, RidUvevIngamePerMadiReq{.ExtData = Json::Write(madi)}), 0) << row.skillIndex;
        Heard heard;
        for (const auto& notice : TakeNotices<RidUvevIngamePerMadiNtf>(ann))
            heard.push_back(Json::Read<RidUvevLegendCrewMadiResponse>(notice.ExtData));
        return heard;
    }

    const int64_t ann = SignIn("Ann");
    int room = 0;
    // Time is counted from the end of the intro, in seconds, and stays at 0 until the first Dance.
    float barTime = 0, time = 0;
    std::vector<SkillPlan::Place> rows;
};

TEST_F(LegendCrewServers, TakeNoTicketFromWhoIsCalledAwayBeforeTheSong) {
    Load();
    // She never sends the start of the song, so after this wait she is put out of the room.
    Pass(65);
    ASSERT_THAT(TakeNotices<KickGameRoomDancerNtf>(ann), SizeIs(1));
    EXPECT_EQ(CountTickets(), 1);
    // Start loads again and so grants a second ticket; one of the two is gone once the song runs,
    // which shows that preparing alone costs nothing.
    Start();
    EXPECT_EQ(CountTickets(), 1) << "of two";
}

TEST_F(LegendCrewServers, TellEveryRowOfEveryDancerAndKeepTheFeverToItsGrade) {
    Start();
    std::vector<LegendCrewFeverState> states;
    Judgement wanted = Judgement::Perfect;
    // Fourteen rows are enough to see a fever begin, survive a wrong grade and end.
    for (int i = 0; i < 14; ++i) {
        const bool isWrong = i == 11; // in the middle of the fever
        const Judgement danced = isWrong ? Judgement::Cool : wanted;
        Heard heard = Dance(rows.at(i), danced);
        ASSERT_THAT(heard, SizeIs(4)) << "she and the crew";
        EXPECT_EQ(heard[0].UserSeq, ann);
        // During the fever a grade other than the one asked for counts as a Miss and scores
        // nothing, even though Cool was sent.
        EXPECT_EQ(static_cast<Judgement>(heard[0].Judgement), isWrong ? Judgement::Miss : danced) << i;
        EXPECT_EQ(heard[0].PlayerScore > 0, !isWrong) << i;
        EXPECT_EQ(heard[3].SlotIndex, 6);
        states.push_back(heard[0].PlayerFeverState);
        // FeverNextJudgement is followed only while the fever runs; on the row that ends it she
        // goes back to Perfect.
        const bool isOn = states.back() == LegendCrewFeverState::Start || states.back() == On;
        wanted = isOn ? static_cast<Judgement>(heard[0].FeverNextJudgement) : Judgement::Perfect;
    }
    // Nine rows without fever, then Start at 9, On at 10 and 11, End at 12. The wrong grade at 11
    // does not cut the fever short.
    EXPECT_EQ(states, std::vector({Off, Off, Off, Off, Off, Off, Off, Off, Off, LegendCrewFeverState::Start, On, On,
                                   End, Off}));
}

TEST_F(LegendCrewServers, GiveTheCrewsRewardsToWhoHasWon) {
    Start();
    Judgement wanted = Judgement::Perfect;
    for (const SkillPlan::Place& row : rows) {
        RidUvevLegendCrewMadiResponse own = Dance(row, wanted).at(0);
        // Zero means that no grade is asked for, so outside the fever she dances Perfect.
        wanted = own.FeverNextJudgement ? static_cast<Judgement>(own.FeverNextJudgement) : Judgement::Perfect;
    }
    Pass(30);
    EXPECT_EQ(Send(ann, RidUvevIngameEndReq{.RoomId = room}), 0);
    auto results = TakeNotices<IngameResultsNtf>(ann);
    ASSERT_THAT(results, SizeIs(1));
    auto result = Json::Read<RidUvevIngameResultsNtf>(results[0].ExtData);
    ASSERT_THAT(result.PlayResults, SizeIs(4));
    EXPECT_EQ(result.PlayResults[0].Rank, 1);
    // The last of four dancers has rank 2, so the ranks count teams and not dancers.
    EXPECT_EQ(result.PlayResults[3].Rank, 2);
    EXPECT_THAT(Json::Read<LegendCrewResultRewardExtData>(result.RewardInfo.ExtData).RewardInfos, SizeIs(2));
}

} // namespace
