#pragma once

#include "engine/audio/AudioClip.h"

#include <array>
#include <memory>
#include <mutex>

// Mixes every playing sound into one stereo stream. One thread, the game's, starts and steers the voices; the thread of
// the device fetches the stream. Only the game's side frees a voice, so that no clip is ever freed while sound is due.
class Mixer {
public:
    static constexpr int Rate = 48000; // of the stream, in frames a second

    struct Settings {
        float volume = 1;
        float pitch = 1; // 0 freezes a voice, which still counts as playing
        bool isLooping = false, isPaused = false;
    };

    // The one that is heard.
    static Mixer& Main();
    Mixer();
    ~Mixer();

    // Starts a voice in so many seconds and returns its number. 0, which no voice has, for a clip without sound.
    int Play(Shared<AudioClip> clip, const Settings& settings, double time = 0, double delay = 0);
    // The methods below do nothing for a voice that has ended.
    void Change(int voice, const Settings& settings);
    void Seek(int voice, double time);
    void Stop(int voice);
    void StopAllButLoops();       // what is paused stays, too
    void SetVolume(float volume); // of everything

    bool IsAlive(int voice) const { return Find(voice); } // until its end was heard
    // Seconds into the clip, as heard at the last call of Hear or Skip; 0 for a voice that has ended.
    double Time(int voice) const;

    // The next frames of the stream, two samples each.
    void Mix(float* stereo, int frames);
    double MixedSeconds() const;
    double SecondsAhead() const; // what was mixed, but not heard at the last call of Hear
    // Takes over what is heard by now: the stream up to this second.
    void Hear(double streamSeconds);
    // Moves everything on without a sound, as if this much of the stream had been mixed and heard.
    void Skip(double seconds);

private:
    struct Voice;
    static constexpr int StepFrames = 256; // volumes glide over one step, so that nothing clicks
    static constexpr int KeptSteps = 32;   // 170 ms, more than any device holds back

    Voice* Find(int voice) const;
    void MixStep(float* stereo, int frames);
    void RemoveEnded(std::vector<std::unique_ptr<Voice>>& removed);

    mutable std::mutex _mutex;
    std::vector<std::unique_ptr<Voice>> _voices; // only the game's thread adds and removes
    int _lastVoice = 0;
    float _volume = 1;
    int64_t _mixed = 0; // frames
    double _heard = 0;
    std::array<int64_t, KeptSteps> _stepStarts{};
    int64_t _stepCount = 0;
};
