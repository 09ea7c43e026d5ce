#include "engine/audio/AudioClip.h"

#include "engine/content/Content.h"

#include <sndfile.h>

namespace {

// Far beyond any song; a small damaged or hostile file could unpack to more than there is memory.
constexpr size_t MostSamples = 20 * 60 * 48000 * 2;

// libsndfile reads the bytes through these calls.
struct MemoryFile {
    std::string_view bytes;
    sf_count_t position = 0;

    static MemoryFile& From(void* file) { return *static_cast<MemoryFile*>(file); }
    static sf_count_t Length(void* file) { return From(file).bytes.size(); }
    static sf_count_t Tell(void* file) { return From(file).position; }
    static sf_count_t Seek(sf_count_t offset, int whence, void* file) {
        sf_count_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? Tell(file) : Length(file);
        return From(file).position = std::clamp<sf_count_t>(from + offset, 0, Length(file));
    }
    static sf_count_t Read(void* to, sf_count_t count, void* file) {
        count = std::clamp<sf_count_t>(count, 0, Length(file) - Tell(file));
        std::memcpy(to, From(file).bytes.data() + Tell(file), count);
        From(file).position += count;
        return count;
    }
    static sf_count_t Write(const void*, sf_count_t, void*) { return 0; }
};

std::shared_ptr<Asset> Decode(const std::string& bytes, const std::string& path) {
    MemoryFile memory{bytes};
    SF_VIRTUAL_IO calls{MemoryFile::Length, MemoryFile::Seek, MemoryFile::Read, MemoryFile::Write, MemoryFile::Tell};
    SF_INFO info{};
    std::unique_ptr<SNDFILE, int (*)(SNDFILE*)> file(sf_open_virtual(&calls, SFM_READ, &info, &memory), sf_close);
    if (!file) throw std::runtime_error("The sound " + path + " can't be read: " + sf_strerror(nullptr));

    std::vector<int16_t> samples;
    std::vector<float> block(4096 * info.channels);
    while (sf_count_t count = sf_read_float(file.get(), block.data(), block.size())) {
        if (samples.size() + count > MostSamples) throw std::runtime_error("The sound " + path + " is too long.");
        // Compressed sounds may overshoot.
        for (float sample : std::span(block).first(count))
            samples.push_back(static_cast<int16_t>(std::lrint(std::clamp(sample * 32768, -32768.f, 32767.f))));
    }
    return std::make_shared<AudioClip>(std::move(samples), info.channels, info.samplerate);
}

[[maybe_unused]] const bool isRegistered =
    Content::RegisterLoader(typeid(AudioClip), {".wav", ".ogg", ".flac"}, Decode);

} // namespace
