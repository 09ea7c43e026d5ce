// The dances of the academy: what a bar brings both teams, and the result.
#include "server/Answers.h"
#include "server/CampaignDance.h"
#include "server/Missions.h"
#include "server/StarAcademyRun.h"

using namespace Messages;

namespace {

// The player has won a buff in most rounds before this one, so the others are as much better than without them.
double StrengthIn(Caller& caller, const StarAcademyRoundCSVData& round) {
    // Each place further in the stage adds 4 percent: at RoundIndex 6 the factor is 1 + 0.04 * 5 =
    // 1.2, and at 1 it is 1.
    constexpr double UsualBuff = 0.04;
    const auto rounds = caller.Tables.Rows<StarAcademyRoundCSVData>();
    // Counts rows over the whole table, not just this stage, so the basic strength depends on the
    // place among all rounds. Alternatives with a lower Index count too.
    const auto before = rounds.Where([&](const auto& row) { return row.Index < round.Index; }).size();
    return CampaignDance::StrengthAt(before, rounds.Count()) * (1 + UsualBuff * (round.RoundIndex - 1));
}

// Both handlers reach the dance through here, so the result sees the scores that the bars have
// built up. The lambda describes a new dance from the round's row; two supporters make a team of 3
// with the player.
CampaignDance& DanceOf(Caller& caller, const StageGame& game) {
    return CampaignDance::Of(caller, game, [&] {
        const auto round = caller.Tables.Find<StarAcademyRoundCSVData>(game.Prepared.Id);
        return CampaignDance{.Strength = StrengthIn(caller, *round),
                             .TeamSize = 1 + static_cast<int>(round->SupporterIndexArray.size())};
    });
}

// Positive when the player's team is ahead. A tie gives 0, which counts as not won wherever this
// is compared with > 0.
int64_t Lead(const CampaignDance& dance) { return dance.Player.Dancer.TotalScore - dance.Npc.Dancer.TotalScore; }

bool IsMet(Caller& caller, const CampaignDance& dance, const StarAcademyRoundMissionCSVData& mission) {
    using CampaignMissions::CountOf, CampaignMissions::Number;
    const Judgements &judgements = dance.Player.Dancer.Judgements, &finishes = dance.FinishJudgements;
    const auto& values = mission.ValueArray;
    // Missions that count judgements hold the grade first and the number second, hence
    // Number(values, 1) below. The others have their number in front. An empty array leaves the
    // grade empty instead of reading past the end.
    const std::string grade = values.empty() ? "" : values[0];
    switch (mission.RoundMissionType) {
    case StarAcademyRoundMissionType::Victory: return Lead(dance) > 0;
    case StarAcademyRoundMissionType::OverScore: return dance.Player.Dancer.TotalScore >= Number(values);
    // There are two teams, so the rank is 1 when ahead and 2 otherwise, ties included. A limit of
    // 1 asks for a win, and a limit of 2 is met in any case.
    case StarAcademyRoundMissionType::OverRank: return (Lead(dance) > 0 ? 1 : 2) <= Number(values);
    case StarAcademyRoundMissionType::OverScoreGap: return Lead(dance) >= Number(values);
    case StarAcademyRoundMissionType::NoCostumeBuff:
        return Lead(dance) > 0 && StarAcademyRun(caller).DressBuffs().empty();
    case StarAcademyRoundMissionType::OverJudgementCount: return CountOf(judgements, grade) >= Number(values, 1);
    // An upper limit holds from the first bar and can be lost later, since the count only grows:
    // with a limit of 3, the fourth such judgement breaks it.
    case StarAcademyRoundMissionType::UnderJudgementCount: return CountOf(judgements, grade) <= Number(values, 1);
    case StarAcademyRoundMissionType::UnderXPerfectCount:
        return dance.Player.Dancer.LongestPerfectRun <= Number(values);
    case StarAcademyRoundMissionType::FinishJudgementCount: return CountOf(finishes, grade) >= Number(values, 1);
    // The lead is needed as well, because a dance without finish moves would otherwise fulfil this
    // by itself.
    case StarAcademyRoundMissionType::NoFinishJudgement: return Lead(dance) > 0 && finishes.TotalCount() == 0;
    default: return false;
    }
}

// The round passed in is the id the game was prepared with, which is the Index of the round's row.
// GetState finds the missions by it and is given IsMet to judge them.
PveMissionState MissionState(Caller& caller, const CampaignDance& dance, int round) {
    return CampaignMissions::GetState(caller, dance, &StarAcademyRoundMissionCSVData::RoundIndex, round, IsMet);
}

// Tells the shared Report template which messages the academy uses. Report looks the types up by
// these alias names, so they can't be renamed here alone.
struct Records {
    using Row = StarAcademyBasicMadiRequest;
    using RowAnswer = StarAcademyBasicMadiResponse;
    using Notes = StarAcademyMaxBeatMadiRequest;
    using NotesAnswer = StarAcademyMaxBeatMadiResponse;
    using NpcOnlyNotice = PveIngameStarAcademyNpcOnlyPerMadiNtf;
};

void ReportMadi(Caller& caller, const PveIngameStarAcademyPerMadiReq& request, PveIngameStarAcademyPerMadiRes& answer) {
    StageGame& game = StageGame::Of(caller, PveType::StarAcademy);
    if (game.HasEnded) return; // the last bar can come after the song
    CampaignDance& dance = DanceOf(caller, game);
    StarAcademyRun run(caller);
    // The mission state is passed as a function, so that Report can ask for it when it needs it
    // and not get a value from before the bar. The second function lets the run's buffs change the
    // score.
    dance.Report<Records>(
        caller, game, request.ExtData, answer, [&] { return MissionState(caller, dance, game.Prepared.Id); },
        [&](Judgement judgement, int64_t score) { return run.Boost(judgement, score); });
}

// Where there is a gift instead of a dance, whoever gets there has it.
void Result(Caller& caller, const PveIngameStarAcademyResultReq&, PveIngameStarAcademyResultRes& answer) {
    StageGame& game = StageGame::Of(caller, PveType::StarAcademy);
    const int round = game.Prepared.Id;
    if (caller.Tables.Find<StarAcademyRoundCSVData>(round)->RoundType == StarAcademyRoundType::Reward) {
        // No song is checked and no mission counted here, because nothing was danced.
        answer.ResultData = StarAcademyRun(caller).End(round, /*isClear=*/true, PveMissionState::None);
        return game.End();
    }
    game.CheckSongIsOver(caller);
    const CampaignDance& dance = DanceOf(caller, game);
    const bool isClear = Lead(dance) > 0;
    // This fills the whole ResultData, so the two scores must be set after it or they would be
    // overwritten. A lost round goes through End as well, with isClear false.
    answer.ResultData = StarAcademyRun(caller).End(round, isClear, MissionState(caller, dance, round));
    answer.ResultData.PlayerScore = dance.Player.Dancer.TotalScore;
    answer.ResultData.NpcScore = dance.Npc.Dancer.TotalScore;
    if (isClear) Missions::Count(caller, {MissionType::ClearStarAcademy});
    game.End();
}

const Answers answers(&ReportMadi, &Result);

} // namespace
