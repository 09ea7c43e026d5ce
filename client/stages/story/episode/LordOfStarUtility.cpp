/*
 * Answers questions about the star campaign by combining its tables with the player's progress.
 * The first part finds rows by stage id or episode key and builds the texts for them. The second
 * derives from the furthest stage, LastId, which episode comes next, why one is locked and which
 * stage to play. The last looks for unclaimed rewards to decide on the red dots. Results are
 * computed anew at each call; the one thing stored here is the overall red dot.
 */
#include "client/stages/story/episode/LordOfStarUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/ParseUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/storage/packages/ResourceLoad.h"

using LanguageUtility::GetDescription, LanguageUtility::GetDescriptionFormat;
using namespace LordOfStarDataExtensions;

namespace {

// A template, because the stage rows and the star mission rows both carry these three fields.
template <class Row> LordOfStarEpisodeKey EpisodeOf(const Row& row) {
    return {row.Season, row.Difficulty, row.Episode};
}

// The last one in the order of difficulties, episodes and stages.
int LastIndex(const auto& isWanted) {
    // Remains 0 when no row matches.
    int last = 0;
    for (TableRow<LordOfStarCSVData> row : CSVDataManager::LORDOFSTAR)
        if (isWanted(*row)) last = std::max(last, EpisodeOf(*row).StageId(row->Stage));
    return last;
}

} // namespace

TableRow<LordOfStarCSVData> LordOfStarUtility::GetStageInfo(int id) {
    // The result can be empty for an unknown id, so test it before use, as the stage cells do.
    return CSVDataManager::LORDOFSTAR.First([=](const auto& row) { return row.Index == id; });
}

std::vector<TableRow<LordOfStarCSVData>> LordOfStarUtility::GetEpisodeData(const LordOfStarEpisodeKey& episode) {
    // The rows of one episode in a single difficulty: the key compares season, difficulty and
    // episode together.
    return CSVDataManager::LORDOFSTAR.Where([&](const auto& row) { return EpisodeOf(row) == episode; });
}

std::vector<TableRow<LordOfStarCSVData>> LordOfStarUtility::GetDifficultyData(int season,
                                                                              LordOfStarDifficulty difficulty) {
    return CSVDataManager::LORDOFSTAR.Where(
        [=](const auto& row) { return row.Season == season && row.Difficulty == difficulty; });
}

std::vector<TableRow<LordOfStar_StarMissionCSVData>>
LordOfStarUtility::GetStarMisstion(const LordOfStarEpisodeKey& episode) {
    return CSVDataManager::LORDOFSTAR_STARMISSION.Where([&](const auto& row) { return EpisodeOf(row) == episode; });
}

std::vector<TableRow<LordOfStar_GameMissionCSVData>> LordOfStarUtility::GetInGameMission(int id) {
    // A stage may have several missions or none, so the list can be empty.
    return CSVDataManager::LORDOFSTAR_GAMEMISSION.Where([=](const auto& row) { return row.LordOfStarIndex == id; });
}

std::string LordOfStarUtility::GetEpisodeNameKey(const LordOfStarEpisodeKey& episode) {
    // Season 1, episode 3 gives lordofstar_01_ep_subject_03. The difficulty is not part of the
    // key, so its variants share one name.
    return Format("lordofstar_{0:00}_ep_subject_{1:00}", episode.Season, episode.EpisodeId);
}
std::string LordOfStarUtility::GetStageName(int id) {
    // Extends the episode's key: stage 2 of the episode above looks up
    // lordofstar_01_ep_subject_03_stage_02.
    return GetDescription(Format("{0}_stage_{1:00}", GetEpisodeNameKey(GetEpisodeKey(id)), GetStage(id)));
}

std::string LordOfStarUtility::GetDifficultyName(LordOfStarDifficulty difficulty) {
    using enum LordOfStarDifficulty;
    // Whatever is neither Normal nor Hard is called master, so a new difficulty would need a
    // branch here.
    return GetDescription(difficulty == Normal ? "lordofstar_normal"
                          : difficulty == Hard ? "lordofstar_hard"
                                               : "lordofstar_master");
}

std::string LordOfStarUtility::GameMissionLanguageKey(const LordOfStar_GameMissionCSVData& row) {
    // A row may have fewer values than its text has places. A missing one becomes an empty text
    // instead of a read past the end.
    auto value = [&](size_t i) { return i < row.ValueArray.size() ? row.ValueArray[i] : ""; };
    switch (row.LordOfStarGameMissionType) {
    case LordOfStarGameMissionType::Victory: return GetDescription("lordofstar_mission_victory");
    case LordOfStarGameMissionType::OverScore:
        return GetDescriptionFormat("lordofstar_mission_win", ParsingExtensions::Parse(value(0), 0));
    case LordOfStarGameMissionType::WithDancerGrade:
        // The first value is a grade's number and is shown by the grade's name; the second goes
        // into the text as it stands.
        return GetDescriptionFormat("lordofstar_mission_friend",
                                    DancerGradeUtility::GetGradeName(ParsingExtensions::Parse(value(0), 0)), value(1));
    case LordOfStarGameMissionType::WithSupporter:
        return GetDescriptionFormat("lordofstar_mission_supporter", value(0));
    case LordOfStarGameMissionType::OverJudgement:
        return GetDescriptionFormat("lordofstar_mission_judgment_input", value(0), value(1));
    case LordOfStarGameMissionType::UnderJudgement:
        return GetDescriptionFormat("lordofstar_mission_judgment_under", value(0), value(1));
    case LordOfStarGameMissionType::XPerfectCount:
        return GetDescriptionFormat("lordofstar_mission_judgment_perfect", value(0));
    case LordOfStarGameMissionType::FeverCount: return GetDescriptionFormat("lordofstar_mission_fever", value(0));
    // A type without a case gives an empty text.
    default: return {};
    }
}

int LordOfStarUtility::GetMaxEpisode() {
    int last = 0;
    // Taken over the seasons and difficulties together, not for a particular one.
    for (TableRow<LordOfStarCSVData> row : CSVDataManager::LORDOFSTAR) last = std::max(last, row->Episode);
    return last;
}

int LordOfStarUtility::GetLastSeason() {
    // Starts at 1, so an empty table still names a first season.
    int last = 1;
    for (TableRow<LordOfStarCSVData> row : CSVDataManager::LORDOFSTAR) last = std::max(last, row->Season);
    return last;
}

int LordOfStarUtility::GetMaxSeasonIndex(int season) {
    // Gives the highest stage id of the season over its difficulties, or 0 for a season without
    // rows.
    return LastIndex([=](const auto& row) { return row.Season == season; });
}

int LordOfStarUtility::GetMaxDifficultyIndex(int season, LordOfStarDifficulty difficulty) {
    return LastIndex([=](const auto& row) { return row.Season == season && row.Difficulty == difficulty; });
}

// ---- How far the player has come

static Messages::LordOfStarData& Progress() { return NetDataManager::PlayerData().LordOfStarData; }

LordOfStarEpisodeKey LordOfStarUtility::GetNextEpisode() {
    using enum LordOfStarDifficulty;
    const int last = Progress().LastId;
    // Without progress the campaign starts at the first normal episode; no id is taken apart for
    // its parts in this case.
    if (last == 0) return {1, Normal, 1};
    const int season = GetSeason(last);
    const LordOfStarDifficulty difficulty = GetDifficulty(last);
    // A new season goes before a harder difficulty. It needs at least one star on the stage with
    // the highest id of the present season, and a season after it in the table.
    if (season < GetLastSeason() && GetStageStarCount(Progress(), GetMaxSeasonIndex(season)) > 0)
        return {season + 1, Normal, 1};
    // After the last normal stage of season 1, this gives episode 1 of season 1 in Hard. After the
    // last stage of the highest difficulty there is no step up, and the reached episode is
    // returned.
    if (difficulty < GetMaxDifficulty() && last == GetMaxDifficultyIndex(season, difficulty))
        return {season, static_cast<LordOfStarDifficulty>(static_cast<int>(difficulty) + 1), 1};
    // In the middle of a difficulty the answer is the episode of the furthest stage itself, even
    // if that stage was its last.
    return GetEpisodeKey(last);
}

LordOfStarDataExtensions::EpisodeState LordOfStarUtility::GetEpisodeState(const LordOfStarEpisodeKey& episode) {
    return LordOfStarDataExtensions::GetEpisodeState(Progress(), episode, GetMaxEpisode());
}

static const char* LockKey(const LordOfStarEpisodeKey& episode) {
    using enum LordOfStarDifficulty;
    constexpr const char *Previous = "lordofstar_ep_wrong_previous_snack", *Season = "lordofstar_ep_wrong_season_snack";
    // Names the difficulty that has to be finished first: for Master it is Hard, for Hard it is
    // Normal. Normal has none below it, so the previous episode is named.
    const char* ofDifficulty = episode.Difficulty == Master ? "lordofstar_ep_wrong_hard_snack"
                               : episode.Difficulty == Hard ? "lordofstar_ep_wrong_normal_snack"
                                                            : Previous;
    const int last = Progress().LastId;
    // Without progress there is no reached episode to compare with, so the wanted difficulty alone
    // decides.
    if (last == 0) return ofDifficulty;
    const LordOfStarEpisodeKey reached = GetEpisodeKey(last);
    // True when the furthest stage is the last of its own season and difficulty.
    const bool isDifficultyCleared =
        last == LordOfStarUtility::GetMaxDifficultyIndex(reached.Season, reached.Difficulty);
    // For a later season the reason is the season, unless Master of the reached one is finished;
    // then just the previous episode is missing.
    if (reached.Season < episode.Season) return isDifficultyCleared && reached.Difficulty == Master ? Previous : Season;
    // With the furthest stage midway through Normal, a Hard episode of that season asks for Normal
    // to be finished, while a later Normal one asks for the previous episode.
    return isDifficultyCleared || episode.Difficulty <= reached.Difficulty ? Previous : ofDifficulty;
}

std::string LordOfStarUtility::GetLockReason(const LordOfStarEpisodeKey& episode) {
    return GetDescription(LockKey(episode));
}

bool LordOfStarUtility::IsStageOpen(int id) { return LordOfStarDataExtensions::IsStageOpen(Progress(), id); }

// The one after the furthest stage, also where that lies in another season or difficulty.
int LordOfStarUtility::GetStageToPlay(const LordOfStarEpisodeKey& episode) {
    const auto stages = GetEpisodeData(episode);
    // An episode without stars starts at stage 1, and so does a key without rows. This check also
    // keeps back() below from being called on an empty list.
    if (stages.empty() || GetEpisodeStarCount(Progress(), episode) == 0) return 1;
    // Takes the last row as the last stage, which relies on the table listing an episode's stages
    // in ascending order.
    const int last = stages.back()->Stage, reached = Progress().LastId;
    // With five stages and the furthest at stage 2 of this episode, the answer is 3. At stage 5 it
    // stays 5, and for an episode with another number it is also the last stage.
    return episode.EpisodeId == GetEpisode(reached) && GetStage(reached) != last ? GetStage(reached) + 1 : last;
}

// ---- Rewards

// The furthest stage bounds the look in every season and difficulty.
static bool IsRewardWaitingSomewhere() {
    const LordOfStarEpisodeKey last = GetEpisodeKey(Progress().LastId);
    for (TableRow<LordOfStarCSVData> row : CSVDataManager::LORDOFSTAR) {
        const bool isWithin =
            row->Season <= last.Season && row->Difficulty <= last.Difficulty && row->Episode <= last.EpisodeId;
        // One waiting reward is enough, so the search ends at the first.
        if (isWithin && IsRewardWaiting(GetStageState(Progress(), row->Index))) return true;
        if (isWithin && row->Episode < last.EpisodeId && IsEpisodeRewardWaiting(Progress(), EpisodeOf(*row)))
            return true;
    }
    return false;
}

// Assigns and returns in one step: asking also renews the stored IsRedDot. The two overloads below
// leave it alone.
bool LordOfStarUtility::IsNotice() { return NetDataManager::LordOfStarNetData().IsRedDot = IsRewardWaitingSomewhere(); }

static bool IsNoticeIn(const std::vector<TableRow<LordOfStarCSVData>>& stages) {
    // A stage's own reward or that of its episode is enough. A list without stages gives no dot.
    return std::ranges::any_of(stages, [](const TableRow<LordOfStarCSVData>& row) {
        return IsRewardWaiting(GetStageState(Progress(), row->Index)) ||
               IsEpisodeRewardWaiting(Progress(), EpisodeOf(*row));
    });
}

bool LordOfStarUtility::IsNotice(int season, LordOfStarDifficulty difficulty) {
    // Covers the whole difficulty of a season, so its dot is on whenever the dot of one of its
    // episodes is.
    return IsNoticeIn(GetDifficultyData(season, difficulty));
}
bool LordOfStarUtility::IsNotice(const LordOfStarEpisodeKey& episode) { return IsNoticeIn(GetEpisodeData(episode)); }
