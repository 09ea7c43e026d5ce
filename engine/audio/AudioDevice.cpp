#include "engine/audio/AudioDevice.h"

#include "engine/audio/Mixer.h"

#include <SDL2/SDL.h>

namespace {

constexpr int BlockFrames = 512;
// A headset comes as several devices, and the system needs a moment to switch over.
constexpr double SettlingSeconds = 0.3;
// How often a lost device is looked for.
constexpr double SearchSeconds = 3;
// A running device fetches far more often than this.
constexpr double StallSeconds = 0.1;

double Now() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }

int NoteDevice(void* changeTime, SDL_Event* event) {
    if ((event->type == SDL_AUDIODEVICEADDED || event->type == SDL_AUDIODEVICEREMOVED) && !event->adevice.iscapture)
        *static_cast<std::atomic<double>*>(changeTime) = Now();
    return 0;
}

// Empty where the system doesn't tell.
std::string PreferredName() {
    char* name = nullptr;
    SDL_AudioSpec format;
    if (SDL_GetDefaultAudioInfo(&name, &format, 0) != 0 || !name) return {};
    std::string copy = name;
    SDL_free(name);
    return copy;
}

} // namespace

void AudioDevice::Start() {
    if (_isStarted) return;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) {
        std::fprintf(stderr, "No sound: %s. The game runs silently.\n", SDL_GetError());
        return;
    }
    _isStarted = true;
    _system = SDL_GetCurrentAudioDriver();
    SDL_AddEventWatch(NoteDevice, &_changeTime);
    Open();
}

void AudioDevice::Stop() {
    if (!_isStarted) return;
    Close();
    SDL_DelEventWatch(NoteDevice, &_changeTime);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    _changeTime = 0;
    _isStarted = _isLost = false;
}

void AudioDevice::Open() {
    SDL_AudioSpec wanted{};
    wanted.freq = Mixer::Rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = BlockFrames;
    wanted.userdata = this;
    wanted.callback = [](void* device, Uint8* bytes, int size) {
        static_cast<AudioDevice*>(device)->Fill(reinterpret_cast<float*>(bytes), size / (2 * sizeof(float)));
    };
    _device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (!_device) {
        if (!_isLost)
            std::fprintf(stderr, "No sound: %s. The game goes on silently until there is a device.\n", SDL_GetError());
        return;
    }
    _isLost = false;
    _name = PreferredName();
    SetPaused(_isPaused);
}

void AudioDevice::Close() {
    if (_device) SDL_CloseAudioDevice(std::exchange(_device, 0));
}

void AudioDevice::SetPaused(bool isPaused) {
    _isPaused = isPaused;
    if (!_device) return;
    if (!isPaused) {
        _lead = _mixer.MixedSeconds() - Now();
        _fetchTime = Now();
    }
    SDL_PauseAudioDevice(_device, isPaused);
}

// A sound server that ends takes all word of devices with it: the library has to begin anew. Other sound systems would
// only complain on the terminal, again and again.
void AudioDevice::Search() {
    _searchTime = Now();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    SDL_SetHint(SDL_HINT_AUDIODRIVER, _system.c_str());
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) Open();
    SDL_ResetHint(SDL_HINT_AUDIODRIVER);
}

bool AudioDevice::Refresh() {
    if (_isLost && Now() - _searchTime > SearchSeconds) {
        Search();
        return IsOpen();
    }
    double time = _changeTime;
    if (time == 0 || Now() - time < SettlingSeconds || !_changeTime.compare_exchange_strong(time, 0)) return false;
    bool wasOpen = IsOpen();
    bool isLost = wasOpen && SDL_GetAudioDeviceStatus(_device) == SDL_AUDIO_STOPPED;
    if (wasOpen && !isLost && !_name.empty() && _name == PreferredName()) return false; // it was some other device
    Close();
    Open();
    if (wasOpen && !IsOpen()) _isLost = true;
    return wasOpen || IsOpen();
}

double AudioDevice::TakeStall() {
    double now = Now(), fetchTime = _fetchTime;
    if (_isPaused || now - fetchTime < StallSeconds) return 0;
    return now - std::max(fetchTime, std::exchange(_stallTime, now));
}

// While the device fetches a block, it still plays the one before.
double AudioDevice::HeardSeconds() const { return Now() + _lead - static_cast<double>(BlockFrames) / Mixer::Rate; }

void AudioDevice::Fill(float* stereo, int frames) {
    _fetchTime = Now();
    double lead = _mixer.MixedSeconds() - _fetchTime, known = _lead;
    _lead = std::abs(lead - known) > StallSeconds ? lead : known + (lead - known) * 0.02;
    _mixer.Mix(stereo, frames);
}
