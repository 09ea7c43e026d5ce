/*
 * Connects the device to the mixer and keeps sounds on time with or without a device. Update moves
 * the mixer's time once a frame, by what the device has played or else by the frame's length. It
 * then reports a changed device to the listeners of the event.
 */
#include "engine/audio/Audio.h"

#include "engine/audio/AudioDevice.h"
#include "engine/audio/Mixer.h"
#include "engine/core/Clock.h"

namespace {

AudioDevice device(Mixer::Main());
bool isSilentRun = true;
float volumeNow = 1;
Vector3 listener;
Event<> deviceChanged;

} // namespace

void Audio::Start(bool isSilent) {
    isSilentRun = isSilent;
    if (!isSilent) device.Start();
}

bool Audio::IsSilent() { return isSilentRun; }

void Audio::Shutdown() { device.Stop(); }

void Audio::Update() {
    Mixer& mixer = Mixer::Main();
    bool hasChanged = device.Refresh();
    if (device.IsOpen()) {
        // A song must not fall behind the clock of the game.
        if (double stall = device.TakeStall()) mixer.Skip(stall);
        mixer.Hear(device.HeardSeconds());
    } else if (!device.IsPaused()) {
        // Without a device the frame's time counts; while paused, time stands still.
        mixer.Skip(Clock::UnscaledDeltaTime());
    }
    if (!hasChanged) return;
    // Before the event, so that what its handlers start isn't stopped again.
    mixer.StopAllButLoops();
    deviceChanged();
}

void Audio::SetPaused(bool isPaused) { device.SetPaused(isPaused); }

double Audio::Delay() { return device.IsOpen() ? Mixer::Main().SecondsAhead() : 0; }

void Audio::SetListener(Vector3 position) { listener = position; }
Vector3 Audio::Listener() { return listener; }

float Audio::Volume() { return volumeNow; }

void Audio::SetVolume(float volume) {
    volumeNow = std::clamp(volume, 0.f, 1.f);
    Mixer::Main().SetVolume(volumeNow);
}

Event<>& Audio::OnDeviceChanged() { return deviceChanged; }
