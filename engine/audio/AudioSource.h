#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/scene/Component.h"

// Plays one clip at a time, and any number of one-shots besides.
class AudioSource : public Component {
    COMPONENT(AudioSource, Component)
public:
    const Shared<AudioClip>& Clip() const { return _clip; }
    void SetClip(Shared<AudioClip> clip); // stops when it is another one
    float Volume() const { return _volume; }
    void SetVolume(float volume); // 0 to 1
    void SetMuted(bool isMuted);
    // The speed as well. Sounds play in real time; music that shall follow the time scale of the game gets it as its
    // pitch. At 0 the source stands still and still counts as playing.
    float Pitch() const { return _pitch; }
    void SetPitch(float pitch);
    bool IsLooping() const { return _isLooping; }
    void SetLooping(bool isLooping);

    // From the beginning or the time set while it was stopped, or on from where it was paused.
    void Play(float delay = 0);
    void Pause(); // one-shots go on
    void Resume();
    void Stop();
    bool IsPlaying() const; // also during the delay, and while a one-shot is heard; not while paused
    // Seconds into the clip: 0 after a stop or the natural end, kept by a pause.
    float PlaybackTime() const;
    void SetPlaybackTime(float seconds);

    void PlayOneShot(const Shared<AudioClip>& clip, float volume = 1);
    // Louder the nearer it is to the listener.
    static void PlayAt(const Shared<AudioClip>& clip, Vector3 position, float volume = 1);

protected:
    void OnEnabled() override;
    void OnDisabled() override; // stops
    void OnFieldsSet() override;

private:
    struct OneShot {
        int voice;
        float volume;
    };
    void ApplySettings();
    float Loudness() const { return _isMuted ? 0 : _volume; }

    Shared<AudioClip> _clip;
    float _volume = 1, _pitch = 1;
    bool _isMuted = false, _isLooping = false, _playsOnWake = false;
    bool _isPaused = false;
    float _startTime = 0; // set while nothing played
    int _voice = 0;       // of the mixer; 0 for none
    std::vector<OneShot> _oneShots;
};
