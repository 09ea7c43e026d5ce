/*
 * Steers voices of the main mixer by their numbers: one that can be paused, looped and sought, and
 * a list of one-shots. The setters store a value and pass it to the running voices through
 * ApplySettings. A number may outlive its voice, as the mixer ignores one that has ended.
 */
#include "engine/audio/AudioSource.h"

#include "engine/audio/Audio.h"
#include "engine/audio/Mixer.h"

DESCRIBE(AudioSource, (_clip, Key("clip")), (_volume, Key("volume")), (_pitch, Key("pitch")), (_isMuted, Key("muted")),
         (_isLooping, Key("loop")), (_playsOnWake, Key("playOnWake")))

void AudioSource::SetClip(Shared<AudioClip> clip) {
    if (clip == _clip) return;
    // Stop also clears the start time, so a time for the new clip has to be set after this call.
    Stop();
    _clip = std::move(clip);
}

void AudioSource::SetVolume(float volume) {
    _volume = Clamp01(volume);
    ApplySettings();
}

void AudioSource::SetMuted(bool isMuted) {
    _isMuted = isMuted;
    ApplySettings();
}

void AudioSource::SetPitch(float pitch) {
    _pitch = pitch;
    ApplySettings();
}

void AudioSource::SetLooping(bool isLooping) {
    _isLooping = isLooping;
    ApplySettings();
}

void AudioSource::ApplySettings() {
    Mixer& mixer = Mixer::Main();
    // Change replaces all settings of a voice, so the full set is passed. One-shots leave looping
    // and pausing at false, which is why a pause doesn't reach them.
    mixer.Change(_voice, {Loudness(), _pitch, _isLooping, _isPaused});
    for (const OneShot& shot : _oneShots) mixer.Change(shot.voice, {Loudness() * shot.volume, _pitch});
}

void AudioSource::Play(float delay) {
    if (!IsActiveAndEnabled()) return;
    Mixer& mixer = Mixer::Main();
    // A voice whose end was already mixed when it was paused still runs out, so the flag alone
    // doesn't prove that there is something to resume.
    if (_isPaused && mixer.IsAlive(_voice)) return Resume();
    _isPaused = false;
    mixer.Stop(_voice);
    // The start time is used up here: the next Play begins at 0 again.
    _voice = mixer.Play(_clip, {Loudness(), _pitch, _isLooping}, std::exchange(_startTime, 0), delay);
}

void AudioSource::Pause() {
    _isPaused = Mixer::Main().IsAlive(_voice);
    ApplySettings();
}

void AudioSource::Resume() {
    _isPaused = false;
    ApplySettings();
}

void AudioSource::Stop() {
    Mixer& mixer = Mixer::Main();
    mixer.Stop(std::exchange(_voice, 0));
    for (const OneShot& shot : _oneShots) mixer.Stop(shot.voice);
    _oneShots.clear();
    _isPaused = false;
    _startTime = 0;
}

bool AudioSource::IsPlaying() const {
    auto isAlive = [](const OneShot& shot) { return Mixer::Main().IsAlive(shot.voice); };
    return (!_isPaused && Mixer::Main().IsAlive(_voice)) || std::any_of(_oneShots.begin(), _oneShots.end(), isAlive);
}

float AudioSource::PlaybackTime() const {
    const Mixer& mixer = Mixer::Main();
    return mixer.IsAlive(_voice) ? static_cast<float>(mixer.Time(_voice)) : _startTime;
}

void AudioSource::SetPlaybackTime(float seconds) {
    Mixer& mixer = Mixer::Main();
    if (mixer.IsAlive(_voice))
        mixer.Seek(_voice, seconds);
    else
        _startTime = seconds;
}

void AudioSource::PlayOneShot(const Shared<AudioClip>& clip, float volume) {
    if (!IsActiveAndEnabled()) return;
    Mixer& mixer = Mixer::Main();
    std::erase_if(_oneShots, [&](const OneShot& shot) { return !mixer.IsAlive(shot.voice); });
    _oneShots.push_back({mixer.Play(clip, {Loudness() * volume, _pitch}), volume});
}

void AudioSource::PlayAt(const Shared<AudioClip>& clip, Vector3 position, float volume) {
    float distance = (position - Audio::Listener()).Length();
    // Full volume within a distance of 1, then falling: at 4, a volume of 1 becomes 0.25. The
    // number isn't kept, so no source can stop or change this voice.
    Mixer::Main().Play(clip, {volume / std::max(distance, 1.f)});
}

void AudioSource::OnEnabled() {
    if (_playsOnWake && !IsPlaying()) Play();
}

void AudioSource::OnDisabled() { Stop(); }

void AudioSource::OnFieldsSet() { ApplySettings(); }
