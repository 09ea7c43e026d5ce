#pragma once

#include "engine/core/Action.h"
#include "engine/task/Task.h"
#include "protocol/Enums.h"

// The arithmetic of bars, and how modes are called. A bar (madi) has four beats and 1920 ticks.
namespace GameModeUtility {

constexpr int MIDI_BEAT_TIME = 1920; // ticks of a bar
constexpr float PI = 3.14159265358979f;

float BPM2BeatTime(float bpm); // seconds of a bar
// The bar that is under way, and how far it is, 0 to below 1. Both are 0 before the start.
int GetMadiProgress(float currentTime, float startTime, float onceBeatTime);
float GetCompactCheckBeat(float currentTime, float startTime, float onceBeatTime);
float GetDivideBeat(float beat, int divideCount); // how far the part is in which the phase lies
float GetSinBeat(float beat);                     // a pulse: from 0 over 1 back to 0

// A window in which a note can be hit. While it is open the rate goes from 0 to 1; its last report but one may lie
// above.
Task<> JudgeMentCheck(float judgementDelayTime, float judgementTime, float outTime,
                      Action<void()> judgeMentStartCallback, Action<void(float)> judgeMentRateUpdateCallback,
                      Action<void()> judgeMentEndCallback, Action<void()> outCallback);

std::string GetKeyNoteDifficulty(KeyNoteDifficulty keyNoteDifficulty);
std::string GetBPMTypeDescription(BpmType bpmType);
std::string GetBPMTypeDescriptionInBPM(BpmType bpmType); // as rooms write it

} // namespace GameModeUtility
