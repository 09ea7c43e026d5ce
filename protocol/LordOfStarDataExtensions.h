#pragma once

#include "protocol/Player.h"

// A stage of the star episodes has one number: 120305 is season 1, Hard, episode 3, stage 5.
struct LordOfStarEpisodeKey {
    int Season = 0;
    LordOfStarDifficulty Difficulty{};
    int EpisodeId = 0;

    constexpr int StageId(int stage) const { // 0 is the episode itself
        return Season * 100000 + static_cast<int>(Difficulty) * 10000 + EpisodeId * 100 + stage;
    }
    bool operator==(const LordOfStarEpisodeKey&) const = default;
};

// What a player has reached there, for the game and its servers. The record has only what was reached, so whatever it
// lacks counts as 0.
namespace LordOfStarDataExtensions {

constexpr int StarsPerReward = 3; // of an episode
constexpr int LastStage = 5;      // likewise

constexpr int GetSeason(int id) { return id % 10000000 / 100000; }
constexpr LordOfStarDifficulty GetDifficulty(int id) { return static_cast<LordOfStarDifficulty>(id % 100000 / 10000); }
constexpr int GetEpisode(int id) { return id % 10000 / 100; }
constexpr int GetStage(int id) { return id % 100; }
constexpr LordOfStarEpisodeKey GetEpisodeKey(int id) { return {GetSeason(id), GetDifficulty(id), GetEpisode(id)}; }

// The state of a stage: a flag for each star.
int GetStarCount(LordOfStarStageRewardState state);
constexpr bool GetIsRewardReceived(LordOfStarStageRewardState state) {
    return HasFlag(state, LordOfStarStageRewardState::ReceiveState);
}
constexpr bool IsClear(LordOfStarStageRewardState state) { return state != LordOfStarStageRewardState::None; }
constexpr bool IsRewardWaiting(LordOfStarStageRewardState state) {
    return IsClear(state) && !GetIsRewardReceived(state);
}

// One difficulty of a season.
const Messages::LordOfStarEpisodeData* GetEpisodeData(const Messages::LordOfStarSeasonDifficultyData& data,
                                                      int episode);
Messages::LordOfStarEpisodeData* GetOrCreateEpisodeData(Messages::LordOfStarSeasonDifficultyData& data, int episode);

// All of it. None, or false, for what can't be an episode or a stage. Who asks for the state of a stage fills the list
// of difficulties up to that one; counting stars never does.
const Messages::LordOfStarSeasonDifficultyData* GetSeasonDifficultyData(const Messages::LordOfStarData& data,
                                                                        int season, LordOfStarDifficulty difficulty);
Messages::LordOfStarSeasonDifficultyData* GetOrCreateSeasonDifficultyData(Messages::LordOfStarData& data, int season,
                                                                          LordOfStarDifficulty difficulty);

LordOfStarStageRewardState GetStageState(Messages::LordOfStarData& data, int id);
LordOfStarStageRewardState* GetOrCreateStageState(Messages::LordOfStarData& data, int id);
bool SetStageState(Messages::LordOfStarData& data, int id, LordOfStarStageRewardState state);
bool GetIsStageClearRewardReceived(Messages::LordOfStarData& data, int id);
int GetStageStarCount(const Messages::LordOfStarData& data, int id);

const Messages::LordOfStarEpisodeData* GetEpisodeData(const Messages::LordOfStarData& data,
                                                      const LordOfStarEpisodeKey& key);
int GetEpisodeStarCount(const Messages::LordOfStarData& data, const LordOfStarEpisodeKey& key);
int GetHighestEpisode(const Messages::LordOfStarData& data); // of which he has cleared a stage, in any season
int GetEpisodeRewardStep(const Messages::LordOfStarData& data, const LordOfStarEpisodeKey& key);
bool SetEpisodeRewardStep(Messages::LordOfStarData& data, const LordOfStarEpisodeKey& key, uint8_t step);
bool IsEpisodeRewardWaiting(const Messages::LordOfStarData& data, const LordOfStarEpisodeKey& key);

// How far he has come, where each difficulty has so many episodes.
struct EpisodeState {
    bool isOpen = false;
    bool isCurrent = false; // he goes on here; of what he has behind him, the last one
};
EpisodeState GetEpisodeState(const Messages::LordOfStarData& data, const LordOfStarEpisodeKey& key, int episodeCount);
bool IsStageOpen(Messages::LordOfStarData& data, int id); // within an open episode

// The short form: a digit for the rewards of each episode, and its stages, "21" with "7,C3".
Messages::LordOfStarSeasonDifficultyData DeserializeLordOfStarData(int season, LordOfStarDifficulty difficulty,
                                                                   std::string_view episodeDataString,
                                                                   std::string_view stageDataString);

} // namespace LordOfStarDataExtensions
