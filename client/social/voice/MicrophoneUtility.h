#pragma once

#include "client/social/voice/MicrophoneManager.h"

// Short recordings with the phone's microphone.
namespace MicrophoneUtility {

std::string GetMicDeviceName(); // the first one with a name

int RateOf(RecordingFrequencyEnum frequency); // samples in a second; -1: not usable

void StartRecord(RecordingFrequencyEnum frequency, MicrophoneManager::ClipCallback callback);
void Stop(const MicrophoneManager::ClipCallback& callbackClip);

// As a WAV file in the data folder. False when it couldn't be written, or when its name leads out of that folder.
bool Save(std::string filename, const AudioClip& clip);
// Without the samples at both ends that are no louder than that, from 0 to 1.
Shared<AudioClip> TrimSilence(const AudioClip& clip, float min);

} // namespace MicrophoneUtility
