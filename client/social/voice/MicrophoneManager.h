#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/core/Action.h"
#include "engine/task/Task.h"

enum class RecordingFrequencyEnum : int { None, Original, Half, Quarter };

// Records one short clip at a time; MicrophoneUtility has the ways in.
class MicrophoneManager {
public:
    using ClipCallback = Action<void(Shared<AudioClip>)>; // none when there is nothing to hear

    static MicrophoneManager& Instance();

    // It ends by itself after the longest time. While one runs, another isn't begun, and nobody hears of that.
    void StartRecord(RecordingFrequencyEnum frequency, ClipCallback callback);
    void Stop(const ClipCallback& callbackAudioClip);
    Shared<AudioClip> CutAudioClip(const AudioClip& clip, float start, float end) const; // in seconds

    void SetRecordMaxTime(float seconds) { _recordMaxTime = seconds; }

private:
    Task<> StopAfterMaxTime(ClipCallback callback);

    float _recordMaxTime = 10;
    Shared<AudioClip> _recodeClip;
    double _recordStartTime = 0;
    TaskHandle _waiting;
};
