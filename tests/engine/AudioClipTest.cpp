/*
 * Writes the same two tones with libsndfile in four formats, loads them as clips through a content
 * package and compares each sample with the one computed. The files must be written and closed
 * before the package is made from their folder. A damaged file among them must throw when it is
 * loaded and must not disturb the others.
 */
#include "engine/audio/AudioClip.h"

#include "engine/content/Content.h"
#include "engine/content/Files.h"

#include <gtest/gtest.h>
#include <sndfile.h>

namespace {

constexpr int Frames = 30000;

// Two tones, one in each channel; the left one is as loud as the format allows.
int16_t Tone(int frame, int channel) {
    // The right channel swings twice as fast and more quietly, so swapped or mixed channels would
    // show as large differences.
    return static_cast<int16_t>(std::lrint(std::sin(frame * 0.05 * (channel + 1)) * (channel ? 8000 : 32767)));
}

void Record(const std::string& file, int format) {
    SF_INFO info{};
    info.samplerate = 44100;
    info.channels = 2;
    info.format = format;
    // The file is complete only once sf_close has run, which happens when this pointer goes out of
    // scope.
    std::unique_ptr<SNDFILE, int (*)(SNDFILE*)> sound(sf_open(file.c_str(), SFM_WRITE, &info), sf_close);
    ASSERT_TRUE(sound) << sf_strerror(nullptr);
    std::vector<float> samples;
    // Samples alternate between left and right: i / 2 is the frame and i % 2 the channel.
    for (int i = 0; i < 2 * Frames; i++) samples.push_back(Tone(i / 2, i % 2) / 32768.f);
    // This call counts frames, not samples, so the buffer holds twice as many values.
    sf_writef_float(sound.get(), samples.data(), Frames);
}

TEST(AudioClip, IsReadFromEveryFormat) {
    struct Case {
        const char* name;
        int format;
        int tolerance; // of a sample; libsndfile rounds when it writes
    } cases[] = {{"plain.wav", SF_FORMAT_WAV | SF_FORMAT_PCM_16, 1},
                 {"exact.wav", SF_FORMAT_WAV | SF_FORMAT_FLOAT, 0},
                 {"packed.flac", SF_FORMAT_FLAC | SF_FORMAT_PCM_16, 1},
                 {"song.ogg", SF_FORMAT_OGG | SF_FORMAT_VORBIS, 2500}};
    std::string folder = Files::DataFolder() + "/sounds";
    Files::Write(folder + "/broken.ogg", "OggS and nothing more");
    for (const Case& c : cases) Record(folder + "/" + c.name, c.format);
    auto package = ContentPackage::FromFolder(folder);

    for (const Case& c : cases) {
        auto clip = Content::LoadFrom<AudioClip>(*package, c.name);
        ASSERT_TRUE(clip) << c.name;
        EXPECT_EQ(clip->Channels(), 2);
        EXPECT_EQ(clip->Rate(), 44100);
        // The loop below reads this many samples, so a wrong size has to end the test here.
        ASSERT_EQ(clip->Samples().size(), 2 * Frames) << c.name;
        int worst = 0;
        for (int i = 0; i < 2 * Frames; i++) worst = std::max(worst, std::abs(clip->Samples()[i] - Tone(i / 2, i % 2)));
        EXPECT_LE(worst, c.tolerance) << c.name;
    }
    EXPECT_THROW(Content::LoadFrom<AudioClip>(*package, "broken"), std::runtime_error);
}

} // namespace
