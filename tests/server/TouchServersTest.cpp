/*
 * Plays a popstar round with two users and checks what the servers accept, score and pay for it.
 * The fixture signs both in, brings them into one room and starts the round. The tests then report
 * single bars through Report and read the outcome from the notices waiting for either user.
 * Results arrive in a notice after the round has ended, so the later tests let time pass and send
 * end requests before they look.
 */
#include "protocol/Channel.h"
#include "protocol/GameRoom.h"
#include "protocol/Ingame.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using testing::SizeIs;

namespace {

// Ann and Ben dance on the field.
struct TouchServers : ServersFixture {
    int64_t Come(const std::string& name) {
        int64_t user = SignIn(name);
        EXPECT_EQ(Send(user, EnterGameChannelReq{.UserSeq = user, .ChannelId = 1}), 0);
        return user;
    }
    // Runs after the member initializers, so ann and ben are already signed in and in the channel.
    // Ben enters and is ready before Ann's pre-start, and both send their start before time
    // passes.
    TouchServers() {
        RoomSettingOptions options{.RoomTitle = "Come in", .TeamSetting = TeamSetting::Private, .MusicIndex = 2};
        options.Category = GameCategory::Popstar;
        options.GameMode = Gamemode::popstar_easy;
        room = Ask<CreateGameRoomRes>(ann, CreateGameRoomReq{.Option = options}).RoomDetail.RoomId;
        EXPECT_EQ(Send(ben, EnterGameRoomReq{.RoomId = room}), 0);
        EXPECT_EQ(Send(ben, SetReadyGameRoomUserReq{.IsReady = true}), 0);
        EXPECT_EQ(Send(ann, PreStartGameRoomReq()), 0);
        for (int64_t user : {ann, ben}) EXPECT_EQ(Send(user, RidUvevIngameStartReq()), 0);
        Pass(16);
    }
    // Packs the nodes of one bar as JSON into ExtData and hands back the result number: 0 when the
    // report is accepted, another number when it is refused.
    int Report(int64_t user, int madi, std::vector<RidUvevPopstarMadiNoteNode> nodes) {
        RidUvevPopstarMadiRequest request;
        request.JudgementMadi = madi;
        request.Nodes = std::move(nodes);
        return Send(user, RidUvevIngamePerMadiReq{.ExtData = Json::Write(request)});
    }

    const int64_t ann = Come("Ann"), ben = Come("Ben");
    int room = 0;
};

constexpr RidUvevPopstarMadiNoteNode Node(PopStarNoteNodeType type, Judgement judgement, int length = 1) {
    return {type, judgement, length};
}

TEST_F(TouchServers, ScoreOnlyWhatCanHaveBeenTouched) {
    using enum PopStarNoteNodeType;
    const auto perfect = Node(Normal, Judgement::Perfect);
    EXPECT_EQ(Report(ann, 4, {perfect, Node(Finish, Judgement::Perfect, 3)}), 0); // a traced line has that number
    EXPECT_NE(Report(ann, 4, {perfect}), 0) << "only once";
    EXPECT_NE(Report(ann, 6, std::vector(5000, perfect)), 0);
    EXPECT_NE(Report(ann, 6, {Node(None, Judgement::Perfect)}), 0);
    EXPECT_NE(Report(ann, 6, {Node(Normal, Judgement::Max)}), 0);
    EXPECT_NE(Report(ann, 6, {Node(Finish, Judgement::Perfect, 1'000'000)}), 0);
    // Nobody can have traced so many lines one after the other, whatever he tells of each bar.
    int told = 0;
    // 34 bars are told, each with a line of length 64. The comparison adds 1 for an accepted
    // report, so told counts those.
    for (int madi = 6; madi < 40; ++madi) told += Report(ann, madi, {Node(Finish, Judgement::Perfect, 64)}) == 0;
    EXPECT_LT(told, 20);
    auto heard = TakeNotices<RidUvevIngamePerMadiNtf>(ben);
    // Ben hears of accepted reports alone: the one for bar 4 and those counted in told. The five
    // refused ones in between must leave no notice.
    ASSERT_THAT(heard, SizeIs(1 + told));
    EXPECT_EQ(Json::Read<RidUvevPopstarMadiResponse>(heard[0].ExtData).TotalScore, 130);
}

TEST_F(TouchServers, CelebrateWhoHasNeverBrokenHisRun) {
    using enum PopStarNoteNodeType;
    // A Great keeps the run going but is no Perfect, so Ann gets IsMaxCombo without IsMaxPerfect.
    EXPECT_EQ(Report(ann, 4, {Node(Normal, Judgement::Perfect), Node(Slide, Judgement::Great)}), 0);
    EXPECT_EQ(Report(ben, 4, {Node(Normal, Judgement::Perfect)}), 0);
    Pass(120);
    for (int64_t user : {ann, ben}) EXPECT_EQ(Send(user, RidUvevIngameEndReq{.RoomId = room}), 0);
    auto notices = TakeNotices<IngameResultsNtf>(ann);
    ASSERT_THAT(notices, SizeIs(1));
    for (const auto& result : Json::Read<RidUvevIngameResultsNtf>(notices[0].ExtData).PlayResults) {
        auto most = Json::Read<PopstarGameResultPerPlayer>(result.ExtData);
        EXPECT_TRUE(most.IsMaxCombo);
        EXPECT_EQ(most.IsMaxPerfect, result.UserSeq == ben);
    }
}

TEST_F(TouchServers, PayForEightNotesAsForARowOfArrows) {
    constexpr int Rows = 30;
    // These are 240 notes, and eight count as one row. 30 rows give 20 + 3 * 30 = 110 experience
    // and 2 + 30 / 4 = 9 star coins, as the integer division drops the rest.
    EXPECT_EQ(Report(ann, 4, std::vector(8 * Rows, Node(PopStarNoteNodeType::Normal, Judgement::Perfect))), 0);
    Pass(120);
    for (int64_t user : {ann, ben}) EXPECT_EQ(Send(user, RidUvevIngameEndReq{.RoomId = room}), 0);
    const auto notices = TakeNotices<IngameResultsNtf>(ann);
    ASSERT_THAT(notices, SizeIs(1));
    const auto reward = Json::Read<RidUvevIngameResultsNtf>(notices[0].ExtData).RewardInfo;
    EXPECT_EQ(reward.DefaultExp, 20 + 3 * Rows);
    EXPECT_EQ(Json::Read<StarCoinResultRewardExtData>(reward.ExtData).DefaultStarCoin, 2 + Rows / 4);
}

TEST_F(TouchServers, DontCelebrateWhoWasAwayForTheRest) {
    for (int64_t user : {ann, ben})
        EXPECT_EQ(Report(user, 4, {Node(PopStarNoteNodeType::Normal, Judgement::Perfect)}), 0);
    Pass(120);
    EXPECT_EQ(Send(ann, RidUvevIngameEndReq{.RoomId = room}), 0);
    // Ben sends no end request. The results come without it after this time, and his perfect
    // report doesn't earn him IsMaxPerfect.
    Pass(11);
    auto notices = TakeNotices<IngameResultsNtf>(ann);
    ASSERT_THAT(notices, SizeIs(1));
    for (const auto& result : Json::Read<RidUvevIngameResultsNtf>(notices[0].ExtData).PlayResults)
        EXPECT_EQ(Json::Read<PopstarGameResultPerPlayer>(result.ExtData).IsMaxPerfect, result.UserSeq == ann);
}

} // namespace
