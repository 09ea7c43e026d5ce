#include "engine/audio/Mixer.h"

struct Mixer::Voice {
    struct Moment { // at the start of a step
        double position, speed;
    };

    int number = 0; // 0: stopped, and only fading out
    Shared<AudioClip> clip;
    Settings settings;
    int64_t length = 0;   // frames of the clip
    double position = 0;  // as mixed
    double delay = 0;     // frames of the stream until it starts
    double lastSpeed = 0; // in the last step that sounded; 0 if none did since the voice was put here
    float gain = 0;       // reached in the last step
    bool hasEnded = false;
    std::array<Moment, KeptSteps> past;
    double heard = 0; // position; only for the game's thread

    double Speed() const { // frames of the clip for one of the stream
        if (!number || settings.isPaused || hasEnded || !(settings.pitch > 0)) return 0;
        return std::min(settings.pitch, 100.f) * static_cast<double>(clip->Rate()) / Rate;
    }
    double Within(double place) const {
        if (place < length) return place;
        return settings.isLooping ? std::fmod(place, length) : length;
    }

    void MoveTo(double seconds) {
        double frames = seconds * clip->Rate();
        StandAt(frames > 0 ? Within(frames) : 0);
        hasEnded = false;
        lastSpeed = gain = 0;
    }
    // The position, also as far as it can be heard.
    void StandAt(double frames) {
        position = heard = frames;
        past.fill({frames, 0});
    }

    void Advance(double frames) {
        if (settings.isPaused) return;
        double waited = std::min(delay, frames);
        delay -= waited;
        position = Within(position + (frames - waited) * Speed());
        hasEnded |= position >= length;
    }

    void AddTo(float* stereo, int frames, float volume) {
        float target = 0;
        if (double speed = Speed(); speed > 0 && delay < frames) {
            target = settings.volume * volume;
            // The beginning of a clip is heard as it is; from the middle, it fades in.
            if (position == 0 && lastSpeed == 0) gain = target;
            lastSpeed = speed;
        }
        float from = std::exchange(gain, target);
        if (from == 0 && target == 0) return;
        clip->Decode();

        int right = clip->Channels() > 1;
        for (int i = static_cast<int>(std::ceil(delay)); i < frames; i++) {
            double place = Within(position + (i - delay) * lastSpeed);
            if (place >= length) return;
            auto frame = static_cast<int64_t>(place);
            auto t = static_cast<float>(place - frame);
            float gainNow = from + (target - from) * (i + 1) / frames;
            stereo[2 * i] += gainNow * Curve(frame, 0, t);
            stereo[2 * i + 1] += gainNow * Curve(frame, right, t);
        }
    }

    // A cubic curve through the samples, with the same slope on both sides of each.
    float Curve(int64_t frame, int channel, float t) const {
        float a = Sample(frame - 1, channel), b = Sample(frame, channel);
        float c = Sample(frame + 1, channel), d = Sample(frame + 2, channel);
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }
    float Sample(int64_t frame, int channel) const {
        if (frame < 0 || frame >= length) {
            if (!settings.isLooping) return 0;
            frame = (frame + length) % length;
        }
        return clip->Sample(frame * clip->Channels() + channel) / 32768.f;
    }
};

Mixer& Mixer::Main() {
    static Mixer& mixer = *new Mixer; // the device's thread and the last sources may outlive any other static object
    return mixer;
}

Mixer::Mixer() = default;
Mixer::~Mixer() = default;

int Mixer::Play(Shared<AudioClip> clip, const Settings& settings, double time, double delay) {
    int64_t length = clip ? clip->Frames() : 0;
    if (!length) return 0;
    auto voice = std::make_unique<Voice>();
    voice->number = ++_lastVoice;
    voice->clip = std::move(clip);
    voice->settings = settings;
    voice->length = length;
    voice->delay = delay > 0 ? delay * Rate : 0;
    voice->MoveTo(time);
    std::lock_guard lock(_mutex);
    _voices.push_back(std::move(voice));
    return _lastVoice;
}

void Mixer::Change(int number, const Settings& settings) {
    if (Voice* voice = Find(number)) {
        std::lock_guard lock(_mutex);
        voice->settings = settings;
    }
}

void Mixer::Seek(int number, double time) {
    Voice* voice = Find(number);
    if (!voice) return;
    auto rest = std::make_unique<Voice>(); // fades out where the voice was
    std::lock_guard lock(_mutex);
    *rest = *voice;
    rest->number = 0;
    _voices.push_back(std::move(rest));
    voice->MoveTo(time);
}

void Mixer::Stop(int number) {
    if (Voice* voice = Find(number)) {
        std::lock_guard lock(_mutex);
        voice->number = 0;
    }
}

void Mixer::StopAllButLoops() {
    std::lock_guard lock(_mutex);
    for (auto& voice : _voices)
        if (!voice->settings.isLooping && !voice->settings.isPaused) voice->number = 0;
}

void Mixer::SetVolume(float volume) {
    std::lock_guard lock(_mutex);
    _volume = volume;
}

double Mixer::Time(int number) const {
    Voice* voice = Find(number);
    return voice ? voice->heard / voice->clip->Rate() : 0;
}

Mixer::Voice* Mixer::Find(int number) const {
    if (number)
        for (auto& voice : _voices)
            if (voice->number == number) return voice.get();
    return nullptr;
}

void Mixer::Mix(float* stereo, int frames) {
    std::fill_n(stereo, 2 * frames, 0.f);
    for (int done = 0; done < frames; done += StepFrames) {
        // Locked for a step at a time, so that the game never waits for a whole buffer.
        std::lock_guard lock(_mutex);
        MixStep(stereo + 2 * done, std::min(StepFrames, frames - done));
    }
}

void Mixer::MixStep(float* stereo, int frames) {
    size_t step = ++_stepCount % KeptSteps;
    _stepStarts[step] = _mixed;
    for (auto& voice : _voices) {
        voice->past[step] = {voice->position, voice->delay > 0 ? 0 : voice->Speed()};
        voice->AddTo(stereo, frames, _volume);
        voice->Advance(frames);
    }
    _mixed += frames;
}

double Mixer::MixedSeconds() const {
    std::lock_guard lock(_mutex);
    return static_cast<double>(_mixed) / Rate;
}

double Mixer::SecondsAhead() const {
    std::lock_guard lock(_mutex);
    return (_mixed - _heard) / Rate;
}

void Mixer::Hear(double streamSeconds) {
    std::vector<std::unique_ptr<Voice>> ended; // freed after the lock
    std::lock_guard lock(_mutex);
    _heard = std::clamp(streamSeconds * Rate, _heard, static_cast<double>(_mixed));
    int64_t step = _stepCount;
    while (step > _stepCount - KeptSteps + 1 && _stepStarts[step % KeptSteps] > _heard) step--;
    for (auto& voice : _voices) {
        const Voice::Moment& moment = voice->past[step % KeptSteps];
        voice->heard = voice->Within(moment.position + (_heard - _stepStarts[step % KeptSteps]) * moment.speed);
    }
    RemoveEnded(ended);
}

void Mixer::Skip(double seconds) {
    std::vector<std::unique_ptr<Voice>> ended;
    std::lock_guard lock(_mutex);
    for (auto& voice : _voices) {
        voice->Advance(seconds * Rate);
        voice->gain = 0;
        voice->StandAt(voice->position);
    }
    RemoveEnded(ended);
}

// A stopped voice goes when it has faded out, any other when its end was heard.
void Mixer::RemoveEnded(std::vector<std::unique_ptr<Voice>>& removed) {
    auto ended = std::partition(_voices.begin(), _voices.end(), [](const std::unique_ptr<Voice>& voice) {
        return voice->number ? !voice->hasEnded || voice->heard < voice->length : voice->gain > 0;
    });
    removed.assign(std::move_iterator(ended), std::move_iterator(_voices.end()));
    _voices.erase(ended, _voices.end());
}
