/*
 * Finds a microphone, maps the recording qualities to sample rates, and turns finished clips into
 * WAV files or trims their quiet ends. Starting and stopping are passed on to the one
 * MicrophoneManager, which in turn asks here for the device and the rate. Saving and trimming work
 * on any clip and keep no state.
 */
#include "client/social/voice/MicrophoneUtility.h"

#include "engine/content/Files.h"
#include "engine/core/Errors.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Microphone.h"

std::string MicrophoneUtility::GetMicDeviceName() {
    for (const std::string& name : Device::Microphone().Names())
        if (!name.empty()) return name;
    return "";
}

int MicrophoneUtility::RateOf(RecordingFrequencyEnum frequency) {
    switch (frequency) {
    case RecordingFrequencyEnum::Original: return 44100;
    case RecordingFrequencyEnum::Half: return 22050;
    case RecordingFrequencyEnum::Quarter: return 11025;
    // None ends here too; StartRecord takes a rate of 0 or less as a refusal.
    default: return -1;
    }
}

void MicrophoneUtility::StartRecord(RecordingFrequencyEnum frequency, MicrophoneManager::ClipCallback callback) {
    MicrophoneManager::Instance().StartRecord(frequency, std::move(callback));
}
void MicrophoneUtility::Stop(const MicrophoneManager::ClipCallback& callbackClip) {
    MicrophoneManager::Instance().Stop(callbackClip);
}

// Shifting makes the order independent of the machine: 44 as a uint32_t becomes the bytes 44, 0,
// 0, 0. The type of the argument decides how many bytes are written, so the fields of the header
// need exactly the right types.
template <class Number> static void Append(std::string& bytes, Number number) { // the lowest byte first
    for (size_t i = 0; i < sizeof number; ++i) bytes += static_cast<char>(number >> (8 * i));
}

static std::string ToWav(const AudioClip& clip) {
    // A block is one 16-bit sample for each channel, hence two bytes per channel.
    const uint16_t pcm = 1, bits = 16, blockSize = static_cast<uint16_t>(clip.Channels() * 2);
    const uint32_t rate = static_cast<uint32_t>(clip.Rate()), formatSize = 16, headerSize = 44;
    const uint32_t dataSize = static_cast<uint32_t>(clip.Samples().size() * 2);
    std::string bytes = "RIFF";
    // The RIFF size leaves out its own eight bytes, the tag and the size itself. One second of
    // mono at 22050 has 44100 bytes of data, so 44136 is written here.
    Append(bytes, headerSize + dataSize - 8);
    bytes += "WAVEfmt ";
    Append(bytes, formatSize);
    Append(bytes, pcm);
    Append(bytes, static_cast<uint16_t>(clip.Channels()));
    Append(bytes, rate);
    Append(bytes, rate * blockSize);
    Append(bytes, blockSize);
    Append(bytes, bits);
    bytes += "data";
    Append(bytes, dataSize);
    // The cast keeps the bits of negative samples: -2 becomes 65534, written as 254 and 255.
    for (int16_t sample : clip.Samples()) Append(bytes, static_cast<uint16_t>(sample));
    return bytes;
}

bool MicrophoneUtility::Save(std::string filename, const AudioClip& clip) {
    // Compared in lower case, so that a name ending in ".WAV" doesn't get a second ending.
    if (!Text::ToLower(filename).ends_with(".wav")) filename += ".wav";
    return Errors::Guard("saving a recording",
                         [&] { Files::Write(Files::Join(Files::DataFolder(), filename), ToWav(clip)); });
}

Shared<AudioClip> MicrophoneUtility::TrimSilence(const AudioClip& clip, float min) {
    const std::vector<int16_t>& samples = clip.Samples();
    // The limit is a share of the full 16-bit range. With min at 0.1 it is about 3276.7, so 3277
    // counts as loud and 3276 doesn't.
    auto isLoud = [=](int16_t sample) { return std::abs(sample) > min * 32767; };
    auto begin = std::ranges::find_if(samples, isLoud);
    // Searches backwards, but not past the first loud sample; base() then points just behind the
    // last loud one. When no sample is loud, both ends meet and the result is a clip without
    // samples, not a null.
    auto end = std::find_if(samples.rbegin(), std::reverse_iterator(begin), isLoud).base();
    return std::make_shared<AudioClip>(std::vector(begin, end), clip.Channels(), clip.Rate());
}
