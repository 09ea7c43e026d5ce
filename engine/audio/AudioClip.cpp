/*
 * Decodes sound files from memory into 16-bit samples. Decode opens the file and returns a clip at
 * once or after a short read; the samples follow through SoundFile::ReadTo, which counts them in
 * the recording's ready. Samples waits until that count is complete.
 */
#include "engine/audio/AudioClip.h"

#include "engine/app/Worker.h"
#include "engine/audio/Audio.h"
#include "engine/content/Content.h"

#include <sndfile.h>

namespace {

// Far beyond any song; a small damaged or hostile file could unpack to more than there is memory.
constexpr sf_count_t MostSamples = 20 * 60 * 48000 * 2;

// libsndfile reads the bytes through these calls.
struct MemoryFile {
    // Only a view: the owner has to keep the bytes alive and in place.
    std::string_view bytes;
    sf_count_t position = 0;

    static MemoryFile& From(void* file) { return *static_cast<MemoryFile*>(file); }
    static sf_count_t Length(void* file) { return From(file).bytes.size(); }
    static sf_count_t Tell(void* file) { return From(file).position; }
    static sf_count_t Seek(sf_count_t offset, int whence, void* file) {
        sf_count_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? Tell(file) : Length(file);
        // Positions stay within the file: of 100 bytes, 30 back from the end is 70, and 20 beyond
        // it is 100.
        return From(file).position = std::clamp<sf_count_t>(from + offset, 0, Length(file));
    }
    static sf_count_t Read(void* to, sf_count_t count, void* file) {
        // At position 90 of 100, a request for 30 bytes gets 10, and the next one 0, which is the
        // end of the file.
        count = std::clamp<sf_count_t>(count, 0, Length(file) - Tell(file));
        std::memcpy(to, From(file).bytes.data() + Tell(file), count);
        From(file).position += count;
        return count;
    }
    static sf_count_t Write(const void*, sf_count_t, void*) { return 0; }
};

class SoundFile {
public:
    SoundFile(std::string bytes, const std::string& path) : _bytes(std::move(bytes)), _memory{_bytes} {
        SF_VIRTUAL_IO calls{MemoryFile::Length, MemoryFile::Seek, MemoryFile::Read, MemoryFile::Write,
                            MemoryFile::Tell};
        _file.reset(sf_open_virtual(&calls, SFM_READ, &_info, &_memory));
        if (!_file) throw std::runtime_error("The sound " + path + " can't be read: " + sf_strerror(nullptr));
        // Divides instead of multiplying, so that a huge number of frames can't overflow. Stereo
        // may have 57,600,000 frames, 20 minutes at 48000 a second.
        if (_info.frames > MostSamples / _info.channels)
            throw std::runtime_error("The sound " + path + " is too long.");
    }

    const SF_INFO& Info() const { return _info; }

    // Turns floats into 16 bits; a full 1.0 would be 32768 and is clamped to 32767.
    void ReadTo(AudioClip::Recording& recording) {
        // A multiple of the channels, since libsndfile reads whole frames only.
        std::vector<float> block(4096 * _info.channels);
        size_t ready = 0, size = recording.count;
        // Full size from the start, so that the samples don't move while others read those already
        // counted.
        recording.samples.resize(size);
        while (recording.isWanted && ready < size) {
            sf_count_t count = sf_read_float(_file.get(), block.data(), std::min(block.size(), size - ready));
            if (count <= 0) break;
            // Compressed sounds may overshoot.
            for (float sample : std::span(block).first(count))
                recording.samples[ready++] =
                    static_cast<int16_t>(std::lrint(std::clamp(sample * 32768, -32768.f, 32767.f)));
            // Release order: whoever acquires this count also sees the samples before it.
            recording.ready.store(ready, std::memory_order_release);
        }
        recording.ready = size; // what is missing in a damaged file stays silent
        recording.ready.notify_all();
    }

private:
    // The order matters: _memory looks into _bytes, and _file, declared last, is closed before
    // either goes.
    std::string _bytes;
    MemoryFile _memory;
    SF_INFO _info{};
    std::unique_ptr<SNDFILE, int (*)(SNDFILE*)> _file{nullptr, sf_close};
};

std::shared_ptr<Asset> Decode(const std::string& bytes, const std::string& path) {
    constexpr float Short = 10; // seconds, which take no noticeable time
    auto file = std::make_shared<SoundFile>(bytes, path);
    auto recording = std::make_shared<AudioClip::Recording>(file->Info().frames * file->Info().channels);
    auto clip = std::make_shared<AudioClip>(recording, file->Info().channels, file->Info().samplerate);
    // Holds the recording by plain pointer: recording->decode may keep this closure, and an owning
    // pointer would then keep the recording alive for good.
    auto read = [file, recording = recording.get()] {
        file->ReadTo(*recording);
        return true;
    };
    // A silent run decodes only when Samples is asked. Otherwise up to 10 seconds are read right
    // here, and longer sounds on a worker.
    if (Audio::IsSilent())
        recording->decode = read;
    else if (clip->Length() <= Short)
        read();
    else
        Worker::Run<bool>([read, recording] { return read(); }, Action<void(bool)>::WithoutOwner([](bool) {}));
    return clip;
}

// Exists for its side effect: the loader is registered while the program's statics are set up.
[[maybe_unused]] const bool isRegistered =
    Content::RegisterLoader(typeid(AudioClip), {".wav", ".ogg", ".flac"}, Decode);

} // namespace

void AudioClip::Decode() const {
    // Callers from several threads decode once, and the others wait for it.
    if (_recording->decode) std::call_once(_recording->isDecoded, _recording->decode);
}

const std::vector<int16_t>& AudioClip::Samples() const {
    Decode();
    // wait returns when the count has changed, and the loop asks again until all samples are
    // there.
    for (size_t ready; (ready = _recording->ready) < _recording->count;) _recording->ready.wait(ready);
    return _recording->samples;
}
