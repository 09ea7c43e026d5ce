#include "engine/device/local/LocalMicrophone.h"

#include <cmath>
#include <numbers>

std::vector<std::string> LocalMicrophone::Names() const {
    return _settings.hasMicrophone ? std::vector<std::string>{"Hum"} : std::vector<std::string>();
}

std::shared_ptr<AudioClip> LocalMicrophone::Start(const std::string&, float seconds, int rate) {
    const double pitch = 220, loudness = 8000;
    std::vector<int16_t> samples(static_cast<size_t>(seconds * rate));
    for (size_t i = 0; i < samples.size(); ++i)
        samples[i] = static_cast<int16_t>(loudness * std::sin(2 * std::numbers::pi * pitch * i / rate));
    return std::make_shared<AudioClip>(std::move(samples), 1, rate);
}
