/*
 * Writes a sound through libsndfile, as Vorbis when the name ends in ".ogg" and as 16-bit WAV
 * otherwise. An Ogg file is then read back whole, patched page by page and written again, which
 * needs the library to have closed it first.
 */
#include "tools/sounds/SoundFile.h"

#include <algorithm>
#include <cstdint>
#include <cstring>
#include <fstream>
#include <sndfile.h>
#include <stdexcept>

namespace {

uint32_t Checksum(const std::string& bytes, size_t start, size_t length) { // of Ogg pages
    // Ogg's CRC begins at 0, takes the top bit first and isn't inverted at the end.
    uint32_t sum = 0;
    for (size_t i = 0; i < length; ++i) {
        sum ^= static_cast<uint32_t>(static_cast<uint8_t>(bytes[start + i])) << 24;
        for (int bit = 0; bit < 8; ++bit) sum = sum << 1 ^ (sum >> 31 ? 0x04c11db7 : 0);
    }
    return sum;
}

// The library gives each stream a number by chance, which stands in every page. A fixed one keeps the file the same.
void FixStreamNumber(const std::string& file) {
    std::ifstream in(file, std::ios::binary);
    std::string bytes(std::istreambuf_iterator<char>(in), {});
    constexpr size_t Number = 14, Sum = 22, Count = 26, Sizes = 27;
    // A page is its header, a table of sizes and the data: sizes 255, 255 and 10 give 27 + 3 + 520
    // = 550 bytes to the next page.
    for (size_t page = 0; page + Sizes < bytes.size();) {
        size_t segments = static_cast<uint8_t>(bytes[page + Count]), length = Sizes + segments;
        for (size_t i = 0; i < segments; ++i) length += static_cast<uint8_t>(bytes[page + Sizes + i]);
        std::memset(&bytes[page + Number], 1, 4);
        // The sum is taken with its own field at 0 and after the number has changed, or readers
        // would reject the page.
        std::memset(&bytes[page + Sum], 0, 4);
        uint32_t sum = Checksum(bytes, page, length);
        std::memcpy(&bytes[page + Sum], &sum, 4);
        page += length;
    }
    std::ofstream(file, std::ios::binary) << bytes;
}

} // namespace

void WriteSound(const std::string& file, const Sound& sound) {
    bool isOgg = file.ends_with(".ogg");
    SF_INFO info{};
    info.samplerate = Rate;
    info.channels = 2;
    info.format = isOgg ? SF_FORMAT_OGG | SF_FORMAT_VORBIS : SF_FORMAT_WAV | SF_FORMAT_PCM_16;
    SNDFILE* out = sf_open(file.c_str(), SFM_WRITE, &info);
    if (!out) throw std::runtime_error(file + ": " + sf_strerror(nullptr));
    double quality = 0.5;
    sf_command(out, SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
    constexpr size_t Block = 4096; // the encoder keeps a whole block on its stack
    size_t written = 0;
    while (written < sound.size()) {
        size_t count = std::min(Block, sound.size() - written);
        if (sf_writef_float(out, &sound[written].left, count) != static_cast<sf_count_t>(count)) break;
        written += count;
    }
    // Closing writes what is still held back, so its result counts too. It comes first in the test
    // so that the file is also closed when writing broke off.
    if (sf_close(out) != 0 || written < sound.size()) throw std::runtime_error(file + ": can't be written");
    if (isOgg) FixStreamNumber(file);
}
