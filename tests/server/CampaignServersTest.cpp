/*
 * Checks the campaign from two sides: whether the missions in the tables can be fulfilled, and how
 * the servers judge stages that are danced. For the first, Most works out the points, rows and
 * fevers of a faultless dance and each goal is held against them. For the second, CampaignServers
 * puts a run and a StageGame into the player's state, starts the song at the current time and
 * sends reports row by row. The rows come from that same stored game, and the clock has to be
 * moved with Pass between the steps.
 */
#include "client/data/tables/CampaignTables.h"
#include "client/data/tables/NoteTables.h"
#include "engine/content/Files.h"
#include "engine/core/Format.h"
#include "protocol/PveWaiting.h"
#include "server/CampaignDance.h"
#include "server/LordOfStarRun.h"
#include "server/StarAcademyRun.h"
#include "tests/server/RowReport.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// Sets just the category, the mode and the song; everything else in the game keeps its default.
RoomGame GameOf(GameCategory category, Gamemode mode, int music) {
    RoomGame game;
    game.Options.Category = category;
    game.Options.GameMode = mode;
    game.Start.MusicIndex = music;
    return game;
}

// Tries each content folder, first directly and then under packages, and takes the first file it
// finds. Without one the list is empty, count in Most stays 0, and the check of the missions fails
// on that instead of comparing with nothing.
CSVList<MaxBeatNoteCSVData> ChartOf(const MusicCSVData& song, const RoomGame& game) {
    const std::string path = Format("Chart/Maxbeat/{0}/{0}_{1}_{2}.csv", song.MusicFileName, EnumName(game.NoteType()),
                                    EnumName(game.Difficulty()));
    for (const std::string& folder : Files::ContentFolders())
        for (const char* place : {"/", "/packages/"})
            if (std::optional<std::string> text = Files::Read(folder + place + path))
                return CSVList<MaxBeatNoteCSVData>(*text);
    return {};
}

// What a faultless player reaches in a dance.
struct Most {
    // A MaxBeat song is measured by its chart and any other by its drawn rows. The score can be
    // taken only afterwards, since both ways add up their points in team.
    Most(ServerTables& tables, const RoomGame& game, int teamSize) {
        if (game.Options.Category == GameCategory::MaxBeat)
            DanceNotes(ChartOf(*tables.Find<MusicCSVData>(game.Start.MusicIndex), game), teamSize);
        else
            DanceRows(RoomRows::Draw(tables, game, RoomRows::PlanOf(game)), teamSize);
        score = team.Danced;
    }
    void DanceRows(const std::vector<RoomRow>& rows, int teamSize) {
        for (const RoomRow& row : rows) {
            finishes += row.IsFinish();
            // count++ hands over the number of rows before this one, so the first row is scored
            // with 0.
            Dance(teamSize * RoomRows::Score(row.KeyCount, row.KeyCount, row.IsFinish(), Judgement::Perfect, count++));
        }
    }
    void DanceNotes(const CSVList<MaxBeatNoteCSVData>& chart, int teamSize) {
        // Notes are gathered in reports of two madis, 3840 ticks: a note at 4000 falls into report
        // 4000 / 3840 = 1, the second. The map keeps the reports in the order of the song, and the
        // team has to count them in that order.
        constexpr int TwoMadis = 2 * 1920, HoldTick = 120;
        std::map<int, std::vector<MaxBeatMadiNoteNode>> reports;
        for (TableRow<MaxBeatNoteCSVData> note : chart) {
            auto& nodes = reports[note->StartPosition / TwoMadis];
            const bool isLong = note->MajorNoteType == MaxBeatMajorNoteType::LongNote;
            const auto type = static_cast<MaxBeatJudgeMentNoteType>(note->NoteType); // the same numbers
            if (isLong) nodes.push_back({MaxBeatJudgeMentNoteType::Short, Judgement::Perfect, 1});
            // A long note of length 480 gives three nodes, this one with 480 / 120 = 4, but adds
            // just 2 to count. Any other note gives one node and adds 1.
            if (isLong) nodes.push_back({MaxBeatJudgeMentNoteType::Long, Judgement::Perfect, note->Length / HoldTick});
            nodes.push_back({type, Judgement::Perfect, 1});
            count += 1 + isLong;
        }
        // The touches of a report are added up first, so the team dances once for each report and
        // not once for each note.
        for (const auto& [madis, nodes] : reports) {
            double worth = 0;
            for (const RoomTouch::Touch& touch : RoomTouch::FallingNotes(nodes)) worth += touch.Worth;
            Dance(teamSize * worth);
        }
    }
    void Dance(double worth) {
        team.Count(Judgement::Perfect, worth);
        team.CountFever();
    }

    CampaignTeam team;
    int count = 0, finishes = 0; // rows or notes
    double score = 0;
};

struct CampaignServers : ServersFixture {
    // Dances a stage of the star episodes as well as that in every row, and gives the result.
    LordOfStarResultData Dance(int stage, Judgement judgement) {
        std::vector<RoomRow> rows;
        double barTime = 0, end = 0;
        Act(user, [&](Caller& caller) {
            auto row = caller.Tables.Find<LordOfStarCSVData>(stage);
            caller.Own<LordOfStarRun>() = {stage};
            // The assignment returns the stored object, so game refers to the player's own state
            // and the start set below reaches the servers. A copy would leave the song without its
            // start.
            StageGame& game = caller.Own<StageGame>() =
                StageGame(caller, {PveType::LordOfStar, stage, row->GameCategory, row->GameModeType, row->MusicIndex});
            game.SongStart = caller.Now();
            auto song = caller.Tables.Find<MusicCSVData>(row->MusicIndex);
            rows = RoomRows::Draw(caller.Tables, game, RoomRows::PlanOf(game));
            barTime = RoomRows::BarTime(*song);
            end = song->EndMadi * barTime;
        });
        double time = 0;
        for (const RoomRow& row : rows) {
            // A row is reported when its madi is over. With a barTime of 2, a row in madi 3 is due
            // at 8; if the last report was at 6, exchange returns 6, stores 8, and the clock moves
            // by 2.
            const double next = (row.Place.madi + 1) * barTime;
            Pass(static_cast<float>(next - std::exchange(time, next)));
            EXPECT_EQ(Send(user, Report(row, judgement)), 0);
        }
        // Lets the rest of the song pass and a little more, as the result is refused before the
        // song is over. When the last row ended after the song, the difference would be negative,
        // and max makes it 0.
        Pass(static_cast<float>(std::max(end - time, 0.0) + 1));
        return Ask<PveIngameLordOfStarResultRes>(user, PveIngameLordOfStarResultReq()).ResultData;
    }
    // Starts the stage but lets no time pass and reports nothing. The rows go to the test, which
    // decides on both.
    std::vector<RoomRow> BeginFirstStage() {
        std::vector<RoomRow> rows;
        Act(user, [&](Caller& caller) {
            caller.Own<LordOfStarRun>() = {110101};
            auto row = caller.Tables.Find<LordOfStarCSVData>(110101);
            StageGame& game = caller.Own<StageGame>() = StageGame(
                caller, {PveType::LordOfStar, row->Index, row->GameCategory, row->GameModeType, row->MusicIndex});
            game.SongStart = caller.Now();
            rows = RoomRows::Draw(caller.Tables, game, RoomRows::PlanOf(game));
        });
        return rows;
    }
    static PveIngameLordOfStarPerMadiReq Report(const RoomRow& row, Judgement judgement, bool isNpcOnly = false) {
        auto madi = ReportOf<LordOfStarBasicMadiRequest>(row, judgement);
        madi.IsNpcJudgementOnly = isNpcOnly;
        PveIngameLordOfStarPerMadiReq request;
        request.ExtData = Json::Write(madi);
        return request;
    }

    const int64_t user = SignIn("Veteran");
};

TEST_F(CampaignServers, HaveOnlyMissionsThatCanBeFulfilled) {
    // Leaves room for mistakes: if a faultless dance gives 1000 points, a mission may ask for 850
    // at most.
    constexpr double Good = 0.85; // of the most points
    Act(user, [&](Caller& caller) {
        // The type of the last argument tells which of the two tables a mission comes from. The
        // branches have to be chosen with if constexpr, because each names missions that the other
        // enum may lack, and an ordinary if would have to compile both.
        auto check = [](int index, const Most& most, const std::vector<std::string>& values, auto type) {
            using Type = decltype(type);
            using CampaignMissions::Number;
            const int first = Number(values), second = Number(values, 1);
            ASSERT_GT(most.count, 0) << index;
            if (type == Type::OverScore) EXPECT_LE(first, most.score * Good) << index;
            if constexpr (std::same_as<Type, LordOfStarGameMissionType>) {
                if (type == Type::OverJudgement) EXPECT_LE(second, most.count * Good) << index;
                if (type == Type::XPerfectCount) EXPECT_LT(first, most.count * Good) << index;
                if (type == Type::FeverCount) EXPECT_LE(first, most.team.FeverCount) << index;
            } else {
                // The gap to the others may be a tenth of the good score at most: 850 when the
                // most is 10,000.
                if (type == Type::OverScoreGap) EXPECT_LE(first, most.score * Good * 0.1) << index;
                if (type == Type::OverJudgementCount) EXPECT_LE(second, most.count * Good) << index;
                if (type == Type::FinishJudgementCount) EXPECT_LE(second, most.finishes) << index;
            }
        };
        for (auto mission : caller.Tables.Rows<LordOfStar_GameMissionCSVData>()) {
            auto row = caller.Tables.Find<LordOfStarCSVData>(mission->LordOfStarIndex);
            check(row->Index,
                  Most(caller.Tables, GameOf(row->GameCategory, row->GameModeType, row->MusicIndex),
                       row->PlayerTeamCount()),
                  mission->ValueArray, mission->LordOfStarGameMissionType);
        }
        for (auto mission : caller.Tables.Rows<StarAcademyRoundMissionCSVData>()) {
            auto row = caller.Tables.Find<StarAcademyRoundCSVData>(mission->RoundIndex);
            // The team is the player and the round's supporters, so two supporters make a teamSize
            // of 3.
            check(row->Index,
                  Most(caller.Tables, GameOf(row->GameCategory, row->GameMode, row->MusicIndex),
                       1 + static_cast<int>(row->SupporterIndexArray.size())),
                  mission->ValueArray, mission->RoundMissionType);
        }
    });
}

TEST_F(CampaignServers, LetABeginnerWinTheFirstStageAndOnlyAGoodDancerTheLast) {
    EXPECT_TRUE(Dance(110101, Judgement::Cool).IsClear);
    EXPECT_FALSE(Dance(130405, Judgement::Cool).IsClear);
    // The same stage can be danced again at once, because Dance replaces both the run and the
    // game.
    LordOfStarResultData last = Dance(130405, Judgement::Perfect);
    EXPECT_TRUE(last.IsClear);
    EXPECT_GT(last.NpcPoint, 0) << "the others were there";
    EXPECT_NE(last.MissionState, LordOfStarStageRewardState::None);
}

TEST_F(CampaignServers, GiveWhatLiesAtARoundWithoutADance) {
    // Dance is a number in this test and hides the fixture's method of that name.
    constexpr int Gift = 1005, Dance = 1006;
    // Makes the given round the next one by setting the last to the one before it, starts it and
    // asks for the result without a single report. Round 1005 answers with its gift, but 1006 has
    // to be danced first.
    auto askAt = [&](int round) {
        Act(user, [&](Caller& caller) {
            StarAcademyRun(caller).Progress().LastRoundId = round - 1;
            StageGame& game = caller.Own<StageGame>() = StageGame(caller, {.Type = PveType::StarAcademy, .Id = round});
            game.SongStart = caller.Now();
        });
        return Send(user, PveIngameStarAcademyResultReq());
    };
    EXPECT_EQ(askAt(Gift), 0);
    EXPECT_NE(Send(user, PveIngameStarAcademyResultReq()), 0) << "only once";
    EXPECT_NE(askAt(Dance), 0);
}

// The third mission of that stage asks for two.
TEST_F(CampaignServers, CountPerfectsInARowAsTheyAreSeen) {
    // The first case has three perfects but never two in a row. In the second they are neighbours,
    // and the Bad after them must not take the mission back.
    const struct {
        std::vector<Judgement> danced;
        bool isMet;
    } cases[] = {
        {{Judgement::Perfect, Judgement::Great, Judgement::Perfect, Judgement::Bad, Judgement::Perfect}, false},
        {{Judgement::Great, Judgement::Perfect, Judgement::Perfect, Judgement::Bad}, true},
    };
    for (const auto& [danced, isMet] : cases) {
        const std::vector<RoomRow> rows = BeginFirstStage();
        // The clock moves once before the reports here, and not from row to row as in Dance.
        Pass(40);
        PveMissionState state{};
        for (size_t i = 0; i < danced.size(); ++i) {
            auto answer = Ask<PveIngameLordOfStarPerMadiRes>(user, Report(rows[i], danced[i]));
            // Each answer replaces the state, so what is checked below is the state after the last
            // row.
            state = Json::Read<LordOfStarBasicMadiResponse>(answer.ExtData).MissionState;
        }
        EXPECT_EQ(HasFlag(state, PveMissionState::Mission3), isMet);
    }
}

TEST_F(CampaignServers, TellInANoticeWhatTheOthersDoWhileThePlayerSitsOut) {
    const std::vector<RoomRow> rows = BeginFirstStage();
    Pass(20);
    auto answer = Ask<PveIngameLordOfStarPerMadiRes>(user, Report(rows[0], Judgement::Miss));
    EXPECT_EQ(Json::Read<LordOfStarBasicMadiResponse>(answer.ExtData).PlayerScore, 0);
    // The reply to such a report is empty; what the others have danced comes in the notice that is
    // read next.
    answer = Ask<PveIngameLordOfStarPerMadiRes>(user, Report(rows[1], Judgement::Miss, /*isNpcOnly=*/true));
    EXPECT_EQ(answer.ExtData, "");
    auto notices = TakeNotices<PveIngameLordOfStarNpcOnlyPerMadiNtf>(user);
    ASSERT_THAT(notices, SizeIs(1));
    EXPECT_EQ(Json::Read<LordOfStarBasicMadiResponse>(notices[0].ExtData).SkillIndex, 1);
    EXPECT_NE(Send(user, PveIngameLordOfStarResultReq()), 0) << "the song isn't over";
}

} // namespace
