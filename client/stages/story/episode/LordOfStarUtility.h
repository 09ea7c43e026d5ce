#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/CampaignTables.h"
#include "protocol/LordOfStarDataExtensions.h"

// The rules of the star episodes, and the only way to their tables. Where a table isn't loaded, everything is missing.
//
//     for (TableRow<LordOfStarCSVData> stage : LordOfStarUtility::GetEpisodeData({1, LordOfStarDifficulty::Hard, 3})) …
namespace LordOfStarUtility {

constexpr const char* MAP_PATH = "LordOfStarMap";

TableRow<LordOfStarCSVData> GetStageInfo(int id);
std::vector<TableRow<LordOfStarCSVData>> GetEpisodeData(const LordOfStarEpisodeKey& episode);
std::vector<TableRow<LordOfStarCSVData>> GetDifficultyData(int season, LordOfStarDifficulty difficulty);
std::vector<TableRow<LordOfStar_StarMissionCSVData>> GetStarMisstion(const LordOfStarEpisodeKey& episode);
std::vector<TableRow<LordOfStar_GameMissionCSVData>> GetInGameMission(int id);
std::string GetEpisodeNameKey(const LordOfStarEpisodeKey& episode);
std::string GetStageName(int id);
std::string GetDifficultyName(LordOfStarDifficulty difficulty);
std::string GameMissionLanguageKey(const LordOfStar_GameMissionCSVData& row); // what the mission asks for

constexpr LordOfStarDifficulty GetMaxDifficulty() { return LordOfStarDifficulty::Master; }
int GetMaxEpisode();
int GetLastSeason();
int GetMaxSeasonIndex(int season); // the last stage of all; 0 for none
int GetMaxDifficultyIndex(int season, LordOfStarDifficulty difficulty);

// How far the player has come.
LordOfStarEpisodeKey GetNextEpisode(); // the season and difficulty in which his way goes on
LordOfStarDataExtensions::EpisodeState GetEpisodeState(const LordOfStarEpisodeKey& episode);
std::string GetLockReason(const LordOfStarEpisodeKey& episode); // what he has to clear first
bool IsStageOpen(int id);                                       // within an open episode
int GetStageToPlay(const LordOfStarEpisodeKey& episode);        // the number of the one that is selected at first

// Whether a reward waits for him.
bool IsNotice(); // anywhere; the lobby marks the way there
bool IsNotice(int season, LordOfStarDifficulty difficulty);
bool IsNotice(const LordOfStarEpisodeKey& episode);

} // namespace LordOfStarUtility
