// The dances of the star episodes: what a bar brings both teams, and the result.
#include "server/Answers.h"
#include "server/CampaignDance.h"
#include "server/LordOfStarRun.h"
#include "server/Missions.h"

using namespace Messages;

namespace {

// Runs the campaign dance of a star stage against its opponents. Each reported bar goes to the
// shared CampaignDance, which gets the mission check and the message types from here. The result
// is taken only after the song is over: the game is closed, the points are compared, and the
// missions met become the stars that LordOfStarRun::End saves. The stage and the helpers come from
// the caller's stored run, which must exist before the first bar.
CampaignDance& DanceOf(Caller& caller, const StageGame& game) {
    return CampaignDance::Of(caller, game, [&] {
        const auto stage = LordOfStarRun::Stage(caller);
        const auto season =
            caller.Tables.Rows<LordOfStarCSVData>().Where([&](const auto& row) { return row.Season == stage->Season; });
        // The strength follows the stage's place in its season: with 10 lower indexes among 30
        // rows, StrengthAt gets 10 and 30.
        const auto before = std::ranges::count_if(season, [&](const auto& row) { return row->Index < stage->Index; });
        return CampaignDance{.Strength = CampaignDance::StrengthAt(before, season.size()),
                             .TeamSize = stage->PlayerTeamCount(),
                             .HasFevers = true};
    });
}

// The meaning of the values depends on the type: mostly a single threshold, but for friends'
// grades and judgements the second value is the number of friends or judgements. A type without a
// case is not met.
bool IsMet(Caller& caller, const CampaignDance& dance, const LordOfStar_GameMissionCSVData& mission) {
    using CampaignMissions::CountOf, CampaignMissions::Number;
    const GameDancer& player = dance.Player.Dancer;
    const LordOfStarRun& run = caller.Own<LordOfStarRun>();
    const auto& values = mission.ValueArray;
    switch (mission.LordOfStarGameMissionType) {
    // Equal points are no victory, just as in Result below.
    case LordOfStarGameMissionType::Victory: return dance.Player.TotalPoint > dance.Npc.TotalPoint;
    case LordOfStarGameMissionType::OverScore: return player.TotalScore >= Number(values);
    case LordOfStarGameMissionType::WithDancerGrade: {
        auto isGood = [&](int64_t user) {
            return caller.World.Accounts().at(user).Simple().UserGrade >= Number(values);
        };
        // With the values 20 and 2, at least two of the friends must have grade 20 or higher.
        return std::ranges::count_if(run.Friends, isGood) >= Number(values, 1);
    }
    case LordOfStarGameMissionType::WithSupporter: return std::ssize(run.Supporters) >= Number(values);
    case LordOfStarGameMissionType::OverJudgement:
        // The test for an empty list has to stand before the access to its first value.
        return !values.empty() && CountOf(player.Judgements, values[0]) >= Number(values, 1);
    case LordOfStarGameMissionType::UnderJudgement:
        return !values.empty() && CountOf(player.Judgements, values[0]) <= Number(values, 1);
    case LordOfStarGameMissionType::XPerfectCount: return player.LongestPerfectRun >= Number(values);
    case LordOfStarGameMissionType::FeverCount: return dance.Player.FeverCount >= Number(values);
    default: return false;
    }
}

PveMissionState MissionState(Caller& caller, const CampaignDance& dance) {
    return CampaignMissions::GetState(caller, dance, &LordOfStar_GameMissionCSVData::LordOfStarIndex,
                                      caller.Own<LordOfStarRun>().StageId, IsMet);
}

// Names the message types for the Report template, for dances with rows as well as with falling
// notes.
struct Records {
    using Row = LordOfStarBasicMadiRequest;
    using RowAnswer = LordOfStarBasicMadiResponse;
    using Notes = LordOfStarMaxBeatMadiRequest;
    using NotesAnswer = LordOfStarMaxBeatMadiResponse;
    using NpcOnlyNotice = PveIngameLordOfStarNpcOnlyPerMadiNtf;
};

void ReportMadi(Caller& caller, const PveIngameLordOfStarPerMadiReq& request, PveIngameLordOfStarPerMadiRes& answer) {
    StageGame& game = StageGame::Of(caller, PveType::LordOfStar);
    if (game.HasEnded) return; // the last bar can come after the song
    CampaignDance& dance = DanceOf(caller, game);
    // The missions are passed as a function, so Report can ask for them when the dance's totals
    // are up to date.
    dance.Report<Records>(caller, game, request.ExtData, answer, [&] { return MissionState(caller, dance); });
}

void Result(Caller& caller, const PveIngameLordOfStarResultReq&, PveIngameLordOfStarResultRes& answer) {
    StageGame& game = StageGame::Of(caller, PveType::LordOfStar);
    // The song is checked before the game is closed; an early request would otherwise end a dance
    // that is still running.
    game.CheckSongIsOver(caller);
    // From here on ReportMadi returns without scoring, so the points read below can't change any
    // more.
    game.End();
    const CampaignDance& dance = DanceOf(caller, game);
    const bool isClear = dance.Player.TotalPoint > dance.Npc.TotalPoint;
    const auto stars = static_cast<LordOfStarStageRewardState>(MissionState(caller, dance)); // one for each mission
    answer.ResultData = LordOfStarRun::End(caller, {.PlayerPoint = dance.Player.TotalPoint,
                                                    .NpcPoint = dance.Npc.TotalPoint,
                                                    .IsClear = isClear,
                                                    .MissionState = stars});
    // Counts each victory, also on a stage that was cleared before.
    if (isClear) Missions::Count(caller, {MissionType::ClearLordOfStar});
}

const Answers answers(&ReportMadi, &Result);

} // namespace
