/*
 * Finds, counts and changes the stars and rewards a player has in the star episodes. A stage
 * number is split into season, difficulty, episode and stage; the difficulty is searched for in
 * Items, then episode and stage serve as positions, less one, in nested lists. Lookups on const
 * data give null or 0 for what is missing, while the GetOrCreate functions fill the gaps, and the
 * setters go through them. Pointers handed out lead into vectors, so they hold only until the list
 * in question grows. How far episodes are open comes from LastId alone, not from the stars.
 */
#include "protocol/LordOfStarDataExtensions.h"

#include "protocol/StringExtensions.h"

using namespace Messages;
using enum LordOfStarStageRewardState;

namespace {

constexpr int MaxSeason = 99, MaxEpisode = 99, MaxStage = 99; // as many as a number can tell

// Stages count from 1, so stage 5 is Stages[4]. Stage 0, which stands for the episode itself,
// gives null, and so does a null episode, which lets callers pass on a failed lookup unchecked.
const LordOfStarStageRewardState* FindStage(const LordOfStarEpisodeData* episode, int stage) {
    return episode && stage >= 1 && stage <= std::ssize(episode->Stages) ? &episode->Stages[stage - 1] : nullptr;
}

} // namespace

namespace LordOfStarDataExtensions {

// Adds one for each star flag, so the result is 0 to 3. ReceiveState isn't a star and doesn't
// count.
int GetStarCount(LordOfStarStageRewardState state) {
    return HasFlag(state, Star1) + HasFlag(state, Star2) + HasFlag(state, Star3);
}

const LordOfStarEpisodeData* GetEpisodeData(const LordOfStarSeasonDifficultyData& data, int episode) {
    return episode >= 1 && episode <= std::ssize(data.Episodes) ? &data.Episodes[episode - 1] : nullptr;
}

// Asking for episode 4 in a list of one adds episodes 2 to 4, the new ones empty. Growing may move
// the list, so earlier pointers to its episodes must not be used afterwards.
LordOfStarEpisodeData* GetOrCreateEpisodeData(LordOfStarSeasonDifficultyData& data, int episode) {
    if (episode < 1 || episode > MaxEpisode) return nullptr;
    if (std::ssize(data.Episodes) < episode) data.Episodes.resize(episode);
    return &data.Episodes[episode - 1];
}

const LordOfStarSeasonDifficultyData* GetSeasonDifficultyData(const LordOfStarData& data, int season,
                                                              LordOfStarDifficulty difficulty) {
    auto found = std::ranges::find_if(data.Items, [=](const LordOfStarSeasonDifficultyData& item) {
        return item.Season == season && item.Difficulty == difficulty;
    });
    return found == data.Items.end() ? nullptr : &*found;
}

LordOfStarSeasonDifficultyData* GetOrCreateSeasonDifficultyData(LordOfStarData& data, int season,
                                                                LordOfStarDifficulty difficulty) {
    using enum LordOfStarDifficulty;
    // Relies on Normal, Hard and Master being in rising order. It also stops a difficulty digit
    // that names none of them, since GetDifficulty casts whatever digit it finds.
    if (season < 1 || season > MaxSeason || difficulty < Normal || difficulty > Master) return nullptr;
    // Casting const away is allowed here because data itself came in as non-const.
    auto find = [&](int s, LordOfStarDifficulty d) {
        return const_cast<LordOfStarSeasonDifficultyData*>(GetSeasonDifficultyData(data, s, d));
    };
    if (auto* known = find(season, difficulty)) return known;
    // Fills in everything up to the one asked for: season 2, Hard, on an empty record adds the
    // three of season 1, then Normal and Hard of season 2. Those already there are skipped, so
    // none is doubled.
    for (int s = 1; s <= season; ++s)
        for (LordOfStarDifficulty d : {Normal, Hard, Master})
            if ((s < season || d <= difficulty) && !find(s, d)) data.Items.push_back({.Season = s, .Difficulty = d});
    // Searched anew, because push_back may have moved the entries.
    return find(season, difficulty);
}

// May add difficulties to the record, but never episodes or stages; a stage not reached, or an
// impossible number, reads as None.
LordOfStarStageRewardState GetStageState(LordOfStarData& data, int id) {
    const auto* season = GetOrCreateSeasonDifficultyData(data, GetSeason(id), GetDifficulty(id));
    const LordOfStarStageRewardState* state =
        season ? FindStage(GetEpisodeData(*season, GetEpisode(id)), GetStage(id)) : nullptr;
    return state ? *state : None;
}

LordOfStarStageRewardState* GetOrCreateStageState(LordOfStarData& data, int id) {
    const int stage = GetStage(id);
    // Tested before anything is created, so the number of an episode, with stage 0, leaves the
    // record as it was.
    if (stage < 1 || stage > MaxStage) return nullptr;
    auto* season = GetOrCreateSeasonDifficultyData(data, GetSeason(id), GetDifficulty(id));
    LordOfStarEpisodeData* episode = season ? GetOrCreateEpisodeData(*season, GetEpisode(id)) : nullptr;
    if (!episode) return nullptr;
    if (std::ssize(episode->Stages) < stage) episode->Stages.resize(stage);
    return &episode->Stages[stage - 1];
}

// Replaces all flags at once, so a caller who adds ReceiveState must pass the stars along with it.
// False means that nothing was stored.
bool SetStageState(LordOfStarData& data, int id, LordOfStarStageRewardState state) {
    LordOfStarStageRewardState* stage = GetOrCreateStageState(data, id);
    if (stage) *stage = state;
    return stage;
}

bool GetIsStageClearRewardReceived(LordOfStarData& data, int id) {
    return GetIsRewardReceived(GetStageState(data, id));
}

int GetStageStarCount(const LordOfStarData& data, int id) {
    const LordOfStarStageRewardState* state = FindStage(GetEpisodeData(data, GetEpisodeKey(id)), GetStage(id));
    return state ? GetStarCount(*state) : 0;
}

const LordOfStarEpisodeData* GetEpisodeData(const LordOfStarData& data, const LordOfStarEpisodeKey& key) {
    const auto* season = GetSeasonDifficultyData(data, key.Season, key.Difficulty);
    return season ? GetEpisodeData(*season, key.EpisodeId) : nullptr;
}

int GetEpisodeStarCount(const LordOfStarData& data, const LordOfStarEpisodeKey& key) {
    int stars = 0;
    if (const LordOfStarEpisodeData* episode = GetEpisodeData(data, key))
        for (LordOfStarStageRewardState state : episode->Stages) stars += GetStarCount(state);
    return stars;
}

// Compares episode numbers across all seasons and difficulties: episode 7 of season 1 outranks
// episode 3 of season 2. One cleared stage is enough.
int GetHighestEpisode(const LordOfStarData& data) {
    int highest = 0;
    for (const LordOfStarSeasonDifficultyData& difficulty : data.Items)
        for (int i = 0; i < std::ssize(difficulty.Episodes); ++i)
            if (std::ranges::any_of(difficulty.Episodes[i].Stages, IsClear)) highest = std::max(highest, i + 1);
    return highest;
}

int GetEpisodeRewardStep(const LordOfStarData& data, const LordOfStarEpisodeKey& key) {
    const LordOfStarEpisodeData* episode = GetEpisodeData(data, key);
    return episode ? episode->RewardStep : 0;
}

bool SetEpisodeRewardStep(LordOfStarData& data, const LordOfStarEpisodeKey& key, uint8_t step) {
    auto* season = GetOrCreateSeasonDifficultyData(data, key.Season, key.Difficulty);
    LordOfStarEpisodeData* episode = season ? GetOrCreateEpisodeData(*season, key.EpisodeId) : nullptr;
    if (episode) episode->RewardStep = step;
    return episode;
}

bool IsEpisodeRewardWaiting(const LordOfStarData& data, const LordOfStarEpisodeKey& key) {
    // The division drops the remainder: 7 stars make 2 steps, so a reward waits while RewardStep
    // is 0 or 1. Five stages of 3 stars give 5 steps at most.
    return GetEpisodeRewardStep(data, key) < GetEpisodeStarCount(data, key) / StarsPerReward;
}

// Everything before the furthest stage is open, and what follows on it.
EpisodeState GetEpisodeState(const LordOfStarData& data, const LordOfStarEpisodeKey& key, int episodeCount) {
    using enum LordOfStarDifficulty;
    // A LastId of 0 gives season 0, so for a player who has just begun neither of the next two
    // tests holds for a real season.
    const LordOfStarEpisodeKey reached = GetEpisodeKey(data.LastId);
    const bool isCleared = GetStage(data.LastId) == LastStage;
    if (key.Season < reached.Season || (key.Season == reached.Season && key.Difficulty < reached.Difficulty))
        return {true, key.EpisodeId == episodeCount};
    // Once the last stage is cleared, the reached episode stays open but is no longer the current
    // one; that passes to the next episode, worked out below.
    if (key.Season == reached.Season && key.Difficulty == reached.Difficulty && key.EpisodeId <= reached.EpisodeId)
        return {true, key.EpisodeId == reached.EpisodeId && !isCleared};

    // With 8 episodes, 110805 is the end of season 1, Normal, and leads to Hard, episode 1. The
    // end of Master leads to Normal in the next season.
    LordOfStarEpisodeKey next = reached;
    if (data.LastId == 0)
        next = {1, Normal, 1};
    else if (reached.EpisodeId < episodeCount)
        next = {reached.Season, reached.Difficulty, reached.EpisodeId + 1};
    else if (reached.Difficulty < Master)
        next = {reached.Season, static_cast<LordOfStarDifficulty>(static_cast<int>(reached.Difficulty) + 1), 1};
    else
        next = {reached.Season + 1, Normal, 1};
    // With 110803 the next episode stays closed, as stage 5 is still to be cleared. A new player
    // has cleared nothing, yet gets the first episode.
    const bool isNext = key == next && (isCleared || data.LastId == 0);
    return {isNext, isNext};
}

// The number less one is the stage before: 120305 looks at 120304. Stage 1 has none before it in
// its episode, so it is answered first.
bool IsStageOpen(LordOfStarData& data, int id) { return GetStage(id) == 1 || IsClear(GetStageState(data, id - 1)); }

// Each value of the first text is the reward step of one episode; commas part the second into
// episodes. "21" with "7,C3" gives two episodes with steps 2 and 1, the first with one stage and
// the second with two.
LordOfStarSeasonDifficultyData DeserializeLordOfStarData(int season, LordOfStarDifficulty difficulty,
                                                         std::string_view episodeDataString,
                                                         std::string_view stageDataString) {
    LordOfStarSeasonDifficultyData data{.Season = season, .Difficulty = difficulty};
    for (uint8_t step : StringExtensions::DeserializeData(episodeDataString))
        data.Episodes.push_back({.RewardStep = step});
    auto stages = StringExtensions::DeserializeData(stageDataString, ',');
    // Only ever grows the list: episodes with stages but no step start at step 0, and those with a
    // step but no stages keep an empty list.
    if (data.Episodes.size() < stages.size()) data.Episodes.resize(stages.size());
    for (size_t i = 0; i < stages.size(); ++i)
        for (uint8_t state : stages[i])
            data.Episodes[i].Stages.push_back(static_cast<LordOfStarStageRewardState>(state));
    return data;
}

} // namespace LordOfStarDataExtensions
