/*
 * Records from the microphone into a clip of fixed greatest length and cuts it down to the time
 * that really passed. StartRecord begins the device's recording and a task that calls Stop when
 * the time is up. An earlier Stop by the caller ends that task, and the callback given to this
 * Stop gets the clip instead.
 */
#include "client/social/voice/MicrophoneManager.h"

#include "client/social/voice/MicrophoneUtility.h"
#include "engine/core/Clock.h"
#include "engine/device/Device.h"
#include "engine/device/Microphone.h"
#include "engine/task/TaskRunner.h"

MicrophoneManager& MicrophoneManager::Instance() {
    static MicrophoneManager instance;
    return instance;
}

void MicrophoneManager::StartRecord(RecordingFrequencyEnum frequency, ClipCallback callback) {
    if (_waiting.IsRunning()) return;
    const int rate = MicrophoneUtility::RateOf(frequency);
    const std::string name = MicrophoneUtility::GetMicDeviceName();
    _recodeClip = nullptr;
    // Without a usable rate or a microphone the callback gets its answer at once, and no task is
    // started.
    if (rate <= 0 || name.empty()) return callback(nullptr);
    _recodeClip = Device::Microphone().Start(name, _recordMaxTime, rate);
    _recordStartTime = Clock::Uptime();
    _waiting = StartGlobalTask(StopAfterMaxTime(std::move(callback)));
}

Task<> MicrophoneManager::StopAfterMaxTime(ClipCallback callback) {
    co_await Wait::RealSeconds(_recordMaxTime);
    Stop(callback);
}

void MicrophoneManager::Stop(const ClipCallback& callbackAudioClip) {
    // With no recording under way the callback isn't called at all.
    if (!_recodeClip) return;
    Device::Microphone().Stop(MicrophoneUtility::GetMicDeviceName());
    const auto length = static_cast<float>(Clock::Uptime() - _recordStartTime);
    // The exchange empties the member, so a second Stop finds nothing. The device's clip has room
    // for the longest time; after 3 seconds of 10, only the first 3 are kept.
    Shared<AudioClip> recorded = CutAudioClip(*std::exchange(_recodeClip, nullptr), 0, length);
    _waiting.Stop();
    callbackAudioClip(recorded);
}

Shared<AudioClip> MicrophoneManager::CutAudioClip(const AudioClip& clip, float start, float end) const {
    const std::vector<int16_t>& samples = clip.Samples();
    // Turns seconds into a place among the interleaved samples. Times outside the clip are moved
    // to its ends, and rounding down to whole frames keeps the channels in step: 0.5 seconds at
    // 22050 with two channels is frame 11025, thus sample 22050.
    auto placeOf = [&](float seconds) {
        const double frame = std::clamp<double>(seconds * clip.Rate(), 0, static_cast<double>(clip.Frames()));
        return samples.begin() + static_cast<ptrdiff_t>(frame) * clip.Channels();
    };
    if (placeOf(start) >= placeOf(end)) return nullptr;
    return std::make_shared<AudioClip>(std::vector(placeOf(start), placeOf(end)), clip.Channels(), clip.Rate());
}
