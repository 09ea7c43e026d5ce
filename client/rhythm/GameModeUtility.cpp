/*
 * Turns a tempo and a time into positions within bars, runs the timing of a hit window, and finds
 * the texts for difficulties and tempo ranges. The time functions build on each other:
 * BPM2BeatTime gives the length of a bar, GetMadiProgress and GetCompactCheckBeat split a time by
 * it into bar number and phase, and GetDivideBeat splits the phase again. They keep no state, so
 * the same input gives the same result.
 */
#include "client/rhythm/GameModeUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/core/Clock.h"

#include <cmath>

// Four beats of 60 / bpm seconds: at 120 a bar lasts 2 seconds. The tempo must not be 0.
float GameModeUtility::BPM2BeatTime(float bpm) { return 240 / bpm; }

// Divided with more digits, so that a bar begins in the same frame as its phase: a quotient just below a whole number
// isn't rounded up to it.
int GameModeUtility::GetMadiProgress(float currentTime, float startTime, float onceBeatTime) {
    double time = currentTime - startTime;
    return time < 0 ? 0 : static_cast<int>(time / onceBeatTime);
}

float GameModeUtility::GetCompactCheckBeat(float currentTime, float startTime, float onceBeatTime) {
    // With bars of 2 seconds, 5 seconds after the start is 1 second into a bar, which gives 0.5.
    return currentTime < startTime ? 0 : std::fmod(currentTime - startTime, onceBeatTime) / onceBeatTime;
}

float GameModeUtility::GetDivideBeat(float beat, int divideCount) {
    // For a phase of 0.6 and 4 parts, 0.1 is left over from the parts of 0.25, and times 4 that
    // gives 0.4.
    return std::fmod(beat, 1.0f / divideCount) * divideCount;
}

float GameModeUtility::GetSinBeat(float beat) { return std::sin(beat * PI); }

Task<> GameModeUtility::JudgeMentCheck(float judgementDelayTime, float judgementTime, float outTime,
                                       Action<void()> judgeMentStartCallback,
                                       Action<void(float)> judgeMentRateUpdateCallback,
                                       Action<void()> judgeMentEndCallback, Action<void()> outCallback) {
    co_await Wait::Seconds(judgementDelayTime);
    judgeMentStartCallback();
    for (float time = 0; time < judgementTime;) {
        // The time is added before the report, so the first rate already counts a frame. With a
        // window of 0.5 and frames of 0.2 seconds the reports are 0.4, 0.8 and 1.2, then the
        // closing 1.
        time += Clock::DeltaTime();
        judgeMentRateUpdateCallback(time / judgementTime);
        co_await Wait::NextFrame();
    }
    // Gives listeners an exact end whatever the frame times were. With a window of 0 seconds the
    // loop is skipped and this is the sole report.
    judgeMentRateUpdateCallback(1);
    judgeMentEndCallback();
    co_await Wait::Seconds(outTime);
    outCallback();
}

std::string GameModeUtility::GetKeyNoteDifficulty(KeyNoteDifficulty keyNoteDifficulty) {
    switch (keyNoteDifficulty) {
    case KeyNoteDifficulty::Easy: return LanguageUtility::GetDescription("difficulty_easy");
    case KeyNoteDifficulty::Normal: return LanguageUtility::GetDescription("difficulty_normal");
    case KeyNoteDifficulty::Hard: return LanguageUtility::GetDescription("difficulty_hard");
    default: return "";
    }
}

static const char* BpmKey(BpmType bpmType) {
    switch (bpmType) {
    case BpmType::UNDER_100: return "bpm_under_100";
    case BpmType::_100_TO_120: return "bpm_over_100_to_under_120";
    case BpmType::_120_TO_140: return "bpm_over_120_to_under_140";
    case BpmType::_140_TO_160: return "bpm_over_140_to_under_160";
    case BpmType::OVER_160: return "bpm_over_160";
    // Null tells both callers to return an empty text without looking up a key.
    default: return nullptr;
    }
}

std::string GameModeUtility::GetBPMTypeDescription(BpmType bpmType) {
    const char* key = BpmKey(bpmType);
    return key ? LanguageUtility::GetDescription(key) : "";
}

std::string GameModeUtility::GetBPMTypeDescriptionInBPM(BpmType bpmType) {
    const char* key = BpmKey(bpmType);
    // The same keys with a prefix, such as "room_bpm_under_100"; a new range needs both texts.
    return key ? LanguageUtility::GetDescription(std::string("room_") + key) : "";
}
