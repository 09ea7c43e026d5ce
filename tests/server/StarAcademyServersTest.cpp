// The academy at the servers: one stage a day, its rounds in their order, and what they give.
#include "protocol/PveWaiting.h"
#include "server/Mail.h"
#include "server/StageGame.h"
#include "server/StarAcademyRun.h"
#include "tests/server/RowReport.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

using PveMissionState::Mission1;
using PveMissionState::Mission3;
constexpr PveMissionState AllMissions = Mission1 | PveMissionState::Mission2 | Mission3;

// Rounds are passed in two ways. Win prepares a round by request and ends it directly on
// StarAcademyRun, so that order and rewards can be tested with chosen missions and no song.
// DanceClass reports songs bar by bar and lets the score decide. A round's id is its stage times
// 1000 plus its number, so a LastRoundId of 1000 means that stage 1 is chosen and none of its
// rounds is won.
class StarAcademyServersTest : public ServersFixture {
protected:
    int64_t user = SignIn("Veteran");

    PveWaitingEnterStarAcademyRes Enter() {
        return Ask<PveWaitingEnterStarAcademyRes>(user, PveWaitingEnterStarAcademyReq());
    }
    int Choose(int stageIndex) {
        return Send(user, PveWaitingPrepareStartStarAcademyStageReq{.StageIndex = stageIndex});
    }
    // Sends the supporters and opponents that the table lists for the round. An id without a row
    // goes out with empty lists, so that the server is the one to refuse it.
    int Prepare(int roundId) {
        PveWaitingPrepareStartStarAcademyRoundReq request{.RoundIndex = roundId};
        Act(user, [&](Caller& caller) {
            if (auto row = caller.Tables.Find<StarAcademyRoundCSVData>(roundId)) {
                request.SupporterNpcIds = row->SupporterIndexArray;
                request.EnemyNpcIds = row->NpcIndexArray;
            }
        });
        return Send(user, request);
    }
    StarAcademyResultData End(int roundId, bool isClear, PveMissionState missions = AllMissions) {
        StarAcademyResultData result;
        Act(user, [&](Caller& caller) { result = StarAcademyRun(caller).End(roundId, isClear, missions); });
        return result;
    }
    StarAcademyResultData Win(int roundId, PveMissionState missions = AllMissions) {
        // A refusal is reported but does not stop the helper: End runs all the same.
        EXPECT_EQ(Prepare(roundId), 0) << roundId;
        return End(roundId, true, missions);
    }

    // Dances a whole class, takes the first buff that is offered after each win, and gives how many rounds he wins. His
    // grades come again and again: M, B, C, G and P.
    int DanceClass(int stageIndex, const std::string& grades) {
        // A class has more ids than rounds to win, because some are alternatives. The path 1001,
        // 1002, 1003, 1005, 1006, 1007, 1009, 1010 makes eight wins.
        constexpr int Rounds = 8;
        Act(user, [&](Caller& caller) {
            // Replaces the whole progress, so buffs and missions of an earlier class do not carry
            // over and the rule of one stage a day is passed by. For class 2 the last round
            // becomes 2000, just before its first. The reset is put a day ahead to keep it out of
            // the dance.
            StarAcademyRun(caller).Progress() = {.LastRoundId = stageIndex * 1000,
                                                 .NextReset = caller.Now().AddDays(1)};
        });
        for (int wins = 0; wins < Rounds; ++wins) {
            const StarAcademyResultData result = DanceNextRound(grades);
            if (!result.IsClear) return wins;
            if (!result.RandomBuff.empty())
                EXPECT_EQ(Send(user, PveWaitingChooseStarAcademyStageRandomBuffReq{.PveBuffId = result.RandomBuff[0]}),
                          0);
        }
        return Rounds;
    }
    StarAcademyResultData DanceNextRound(const std::string& grades) {
        std::vector<std::string> madis;
        Pass(1);
        Act(user, [&](Caller& caller) {
            // Where the way forks, the last of the possible rounds is danced.
            const auto round = StarAcademyRun(caller).NextRounds().back();
            // The reference is bound to the stored game after the assignment, not to the
            // temporary, so the new SongStart below reaches the game that the server judges.
            StageGame& game = caller.Own<StageGame>() = StageGame(
                caller, {PveType::StarAcademy, round->Index, round->GameCategory, round->GameMode, round->MusicIndex});
            game.SongStart = caller.Now().AddHours(-1); // all of the song can be told
            madis = ReportSong(caller, game, grades);
        });
        // The reports are sent after Act has returned, each as a request of its own. The result is
        // asked for last, when the whole song has been told.
        for (const std::string& madi : madis) {
            PveIngameStarAcademyPerMadiReq request;
            request.ExtData = madi;
            EXPECT_EQ(Send(user, request), 0);
        }
        return Ask<PveIngameStarAcademyResultRes>(user, PveIngameStarAcademyResultReq()).ResultData;
    }
    static std::vector<std::string> ReportSong(Caller& caller, const StageGame& game, const std::string& grades) {
        std::vector<std::string> madis;
        size_t next = 0;
        auto nextGrade = [&] {
            // The position of the letter is the judgement: M is 0 and P is 4, so Judgement has to
            // count in this order. The grades must not be empty and may hold only these five
            // letters, since the result of find is not checked.
            return static_cast<Judgement>(std::string_view("MBCGP").find(grades[next++ % grades.size()]));
        };
        if (game.Options.Category != GameCategory::MaxBeat) {
            for (const RoomRow& row : RoomRows::Draw(caller.Tables, game, RoomRows::PlanOf(game)))
                madis.push_back(Json::Write(ReportOf<StarAcademyBasicMadiRequest>(row, nextGrade())));
            return madis;
        }
        auto song = caller.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
        // EndMadi itself is not reported: a song from 4 to 8 has the bars 4, 5, 6 and 7.
        for (int i = song->StartMadi; i < song->EndMadi; ++i) {
            StarAcademyMaxBeatMadiRequest madi;
            madi.JudgementMadi = i;
            // The grades run on across the bars. With "CMCGBCPCGB" the first bar gets CMCGBC, and
            // the second gets PCGB and then CM from the start again.
            for (int note = 0; note < 6; ++note)
                madi.Nodes.push_back({MaxBeatJudgeMentNoteType::Short, nextGrade(), 1});
            madis.push_back(Json::Write(madi));
        }
        return madis;
    }
};

TEST_F(StarAcademyServersTest, RoundsComeInTheirOrder) {
    EXPECT_EQ(Enter().LastRoundId, 0);
    EXPECT_EQ(Choose(1), 0);
    EXPECT_NE(Choose(2), 0); // one a day
    EXPECT_NE(Prepare(1002), 0);
    EXPECT_EQ(Prepare(1001), 0);
    EXPECT_FALSE(End(1001, false).IsClear);
    // A lost round leaves the progress where it was, so the same round can be tried again.
    EXPECT_EQ(Enter().LastRoundId, 1000);

    StarAcademyResultData first = Win(1001, Mission1 | Mission3);
    EXPECT_TRUE(first.IsFirstClear);
    EXPECT_THAT(first.RandomBuff, SizeIs(3));
    EXPECT_EQ(Enter().LastRoundId, 1001);
    EXPECT_EQ(Enter().RoundMission[0], Mission1 | Mission3);
    Win(1002);
    Win(1004); // a choice of an event
    // Having taken 1004 closes its alternative 1003, and the way goes on at 1005 from either.
    EXPECT_NE(Prepare(1003), 0);
    EXPECT_EQ(Prepare(1005), 0); // the gift behind it
}

TEST_F(StarAcademyServersTest, TheLastRoundPassesTheStage) {
    Choose(1);
    for (int round : {1001, 1002, 1003, 1005, 1006, 1007, 1009}) EXPECT_FALSE(Win(round).IsFirstClearStage);
    // Counted just before the last round, so that rubies from earlier ones do not enter the sum.
    const int rubies = Count(user, MonetaryType::Ruby);
    StarAcademyResultData last = Win(1010);
    EXPECT_TRUE(last.IsFirstClearStage);
    EXPECT_EQ(Count(user, MonetaryType::Ruby), rubies + 20 + 50);
    EXPECT_NE(Prepare(1010), 0);

    auto stars = Ask<PveWaitingGetStarAcademyStarMissionRewardRes>(
        user, PveWaitingGetStarAcademyStarMissionRewardReq{.StageIndex = 1, .Indexs = {0, 1, 2}});
    EXPECT_EQ(stars.States, std::vector(3, PveMissionState::ReceiveState));
    EXPECT_THAT(stars.ObtainList, SizeIs(4));
    // Ask throws on any refusal, so asking again must succeed and yet give nothing.
    stars = Ask<PveWaitingGetStarAcademyStarMissionRewardRes>(
        user, PveWaitingGetStarAcademyStarMissionRewardReq{.StageIndex = 1, .Indexs = {0, 1, 2}});
    EXPECT_THAT(stars.ObtainList, IsEmpty());
}

TEST_F(StarAcademyServersTest, WhatHasNotBeenTakenComesByMailWhenTheDayIsOver) {
    Choose(1);
    for (int round : {1001, 1002, 1003}) Win(round); // three stars each; then comes a gift
    auto countMails = [&] {
        int count = 0;
        Act(user, [&](Caller& caller) {
            // Counts only the academy's mails that hold exactly two gifts, so other mail in the
            // box does not matter.
            for (const KeptMail& mail : caller.Own<Mails>().Received)
                count += mail.MessageLangKey == "mail_academy_rewards" && mail.GiftItems.size() == 2;
        });
        return count;
    };
    EXPECT_EQ(countMails(), 0);
    servers->Tell("skip 1d");
    Enter();
    EXPECT_EQ(countMails(), 1);
}

TEST_F(StarAcademyServersTest, AResetCostsMoreEachTimeAndTheNextDayIsFree) {
    Choose(1);
    EXPECT_TRUE(Win(1001).IsFirstClear);
    const PveWaitingResetStarAcademyStageReq reset{.StageIndex = 1};
    const int den = Count(user, MonetaryType::Den), rubies = Count(user, MonetaryType::Ruby);
    // Four resets are allowed in a day and cost 4,000 den and 70 rubies together. The fifth is
    // refused, and the sums below show that it took nothing.
    for (int time = 0; time < 4; ++time) EXPECT_EQ(Send(user, reset), 0);
    EXPECT_NE(Send(user, reset), 0);
    EXPECT_EQ(Count(user, MonetaryType::Den), den - 4000);
    EXPECT_EQ(Count(user, MonetaryType::Ruby), rubies - 70);
    EXPECT_EQ(Enter().LastRoundId, 1000);
    EXPECT_THAT(Enter().RandomBuffIds, IsEmpty());
    // A reset opens the round again but does not forget that it was once cleared.
    EXPECT_FALSE(Win(1001).IsFirstClear);

    servers->Tell("skip 1d");
    EXPECT_EQ(Enter().LastRoundId, 0);
    EXPECT_EQ(Enter().ResetStageRetry, 0);
    // Stage 2 can be chosen although this test never finished stage 1.
    EXPECT_EQ(Choose(2), 0);
}

TEST_F(StarAcademyServersTest, AChosenBuffRaisesTheScore) {
    Choose(1);
    Win(1001);
    const std::vector<int> offered = Enter().RandomBuffIds;
    EXPECT_NE(Send(user, PveWaitingChooseStarAcademyStageRandomBuffReq{.PveBuffId = 11}), 0);
    EXPECT_EQ(Send(user, PveWaitingRefreshStarAcademyStageRandomBuffReq()), 0);
    EXPECT_EQ(Enter().RandomBuffRetry, 1);
    // Puts known buffs on offer in place of the drawn ones, as only an offered buff can be chosen
    // and the scores below belong to buff 9.
    Act(user, [](Caller& caller) { StarAcademyRun(caller).Progress().RandomBuffIds = {2, 9}; });
    EXPECT_EQ(Send(user, PveWaitingChooseStarAcademyStageRandomBuffReq{.PveBuffId = 9}), 0);
    EXPECT_THAT(Enter().RandomBuffIds, IsEmpty());
    Act(user, [](Caller& caller) {
        StarAcademyRun run(caller);
        // Buff 9 is the only one chosen: it adds 5 percent to a Perfect and 10 percent to a Great,
        // and leaves a Cool as it is.
        EXPECT_EQ(run.Boost(Judgement::Perfect, 1000), 1050);
        EXPECT_EQ(run.Boost(Judgement::Great, 1000), 1100);
        EXPECT_EQ(run.Boost(Judgement::Cool, 1000), 1000);
    });
}

TEST_F(StarAcademyServersTest, OtherBuffsAreOthersAsFarAsThereAreAny) {
    Act(user, [](Caller& caller) {
        StarAcademyRun run(caller);
        std::vector<int>& onTable = run.Progress().RandomBuffIds;
        run.Progress().AlreadyBuffIds = {1, 2, 3, 4, 5}; // four are left
        // A first offer, so that the loop has something to compare with. An empty list could never
        // hold the next three buffs, and the check would prove nothing.
        run.OfferBuffs();
        for (int time = 0; time < 10; ++time) {
            const std::vector<int> before = onTable;
            run.OfferBuffs();
            EXPECT_THAT(onTable, SizeIs(3));
            // Three of the four are on the table, so a new offer must contain the one that was
            // missing. If 6, 7 and 8 lie there and 9 is left, each other choice of three includes
            // 9. The old list is a copy, because onTable refers to the live progress and changes
            // with each offer.
            EXPECT_THAT(before, testing::Not(testing::IsSupersetOf(onTable)));
        }
    });
}

TEST_F(StarAcademyServersTest, EachClassAsksForABetterDancer) {
    // In ten notes the beginner has one Perfect, the middling dancer three and the good one eight.
    // The limits below depend on the score tables, so a change to those can break this test
    // without any change to the code.
    const std::string beginner = "CMCGBCPCGB", middling = "GPCGPGCPGM", good = "PPPPGPPPPG";
    EXPECT_EQ(DanceClass(1, beginner), 8);
    const int second = DanceClass(2, beginner);
    EXPECT_GE(second, 1);
    EXPECT_LT(second, 8);
    EXPECT_EQ(DanceClass(2, middling), 8);
    EXPECT_LT(DanceClass(3, middling), 8);
    EXPECT_EQ(DanceClass(3, good), 8);
}

TEST_F(StarAcademyServersTest, TheWholeDressCodeIsABuff) {
    Choose(1);
    // The stage is chosen first because the dress code belongs to it. The player then wears
    // exactly the costumes of code 1 for the account's gender.
    Act(user, [](Caller& caller) {
        EXPECT_THAT(StarAcademyRun(caller).DressBuffs(), IsEmpty());
        AvatarEquip& worn = caller.Account().Player.CurrentEquips;
        worn.Parts.clear();
        for (auto row : caller.Tables.Rows<StarAcademyDressCodeCSVData>())
            if (row->DressCodeIndex == 1 && row->GenderType == caller.Account().Gender())
                worn.Parts.push_back({.CostumeId = row->CostumeIndex});
        EXPECT_EQ(StarAcademyRun(caller).DressBuffs(), std::vector{11});
        // The dress buff works without being chosen and raises even a Bad: 100 becomes 105.
        EXPECT_EQ(StarAcademyRun(caller).Boost(Judgement::Bad, 100), 105);
    });
}

} // namespace
