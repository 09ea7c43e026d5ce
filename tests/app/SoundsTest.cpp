#include "client/app/sound/FXSound.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/MusicTables.h"
#include "engine/audio/AudioClip.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"

#include <gtest/gtest.h>

// The sounds as the build has made them: nobody hears a click or a silent file in a test run otherwise.
namespace {

// What players download is in the build's content as well.
Shared<AudioClip> Load(const std::string& path, bool isBuiltIn) {
    return Content::Load<AudioClip>((isBuiltIn ? "" : "packages/") + path);
}

float Sample(const AudioClip& clip, size_t index) { return clip.Samples()[index] / 32768.f; }

float Peak(const AudioClip& clip, size_t start = 0, size_t end = SIZE_MAX) {
    int peak = 0;
    for (size_t i = start; i < std::min(end, clip.Samples().size()); ++i)
        peak = std::max(peak, std::abs(clip.Samples()[i]));
    return peak / 32768.f;
}

// The step from the end to the beginning, against the steps that the sound takes anyway.
void ExpectSeamless(const AudioClip& clip, const std::string& name) {
    const size_t size = clip.Samples().size(), channels = clip.Channels();
    double sum = 0;
    for (size_t i = channels; i < size; ++i) sum += std::pow(Sample(clip, i) - Sample(clip, i - channels), 2);
    float usual = std::sqrt(static_cast<float>(sum / size));
    for (size_t channel = 0; channel < channels; ++channel)
        EXPECT_LT(std::abs(Sample(clip, channel) - Sample(clip, size - channels + channel)), 5 * usual) << name;
}

// The recipes say which begin anew at their end: `sound Sound/Ingame/PopStar/Note_keep.wav loops=.6`.
std::set<std::string> ReadLoops() {
    const std::string folder = "tools/sounds/recipes";
    std::set<std::string> loops;
    for (const std::string& file : Files::List(folder))
        for (const std::string& line : Text::Split(Files::Read(Files::Join(folder, file)).value(), "\n"))
            if (line.find(" loops=") != line.npos) loops.insert(Text::Split(line, " ").at(1));
    return loops;
}

TEST(Sounds, EveryEffectCanBeHeard) {
    const std::set<std::string> loops = ReadLoops();
    auto isLoop = [&](const std::string& path) { // a built-in one has no extension
        return std::ranges::any_of(loops, [&](const std::string& file) { return file.starts_with(path); });
    };
    for (int id = 1; id < static_cast<int>(FXSound::Max); ++id) {
        const FxSoundInfo& info = *SoundPath(static_cast<FXSound>(id));
        Shared<AudioClip> clip = Load(info.soundPath, info.isDefaultResource);
        ASSERT_TRUE(clip) << info.soundPath;
        EXPECT_GT(Peak(*clip), 0.1f) << info.soundPath;
        EXPECT_LT(Peak(*clip), 0.99f) << info.soundPath << " is cut off at its peaks";
        if (isLoop(info.soundPath)) {
            ExpectSeamless(*clip, info.soundPath);
            continue;
        }
        const size_t size = clip->Samples().size(), moment = clip->Rate() / 1000 * clip->Channels();
        EXPECT_LT(clip->Length(), 5) << info.soundPath;
        EXPECT_LT(Peak(*clip, size - moment), 0.01f) << info.soundPath << " ends with a click";
    }
}

// Where in a beat of the clock the sharpest sounds begin, which are the drums: in seconds after the beat, between two
// times of the song.
float FindBeat(const AudioClip& clip, double beat, double from, double to) {
    constexpr double Slot = 0.005;
    const size_t slotSize = static_cast<size_t>(clip.Rate() * Slot) * clip.Channels();
    std::vector<double> onsets(static_cast<size_t>(beat / Slot) + 1);
    double middle = 0, last = 0;
    for (size_t slot = static_cast<size_t>(from / Slot); slot < static_cast<size_t>(to / Slot); ++slot) {
        double power = 0;
        for (size_t i = slot * slotSize; i < (slot + 1) * slotSize; i += clip.Channels()) {
            double sample = Sample(clip, i) + Sample(clip, i + 1);
            middle += (sample - middle) * 0.02;
            power += (sample - middle) * (sample - middle);
        }
        onsets[static_cast<size_t>(std::fmod(slot * Slot, beat) / Slot)] += std::max(0.0, power * power - last);
        last = power * power;
    }
    double place = static_cast<double>(std::ranges::max_element(onsets) - onsets.begin()) * Slot;
    return static_cast<float>(place > beat / 2 ? place - beat : place);
}

CSVDictionary<int, MusicCSVData> Songs() {
    return CSVDictionary<int, MusicCSVData>(
        Files::Read(Files::ContentFolder() + "/packages/TableData/Thai/Music.csv").value());
}

std::vector<int> Indices() {
    std::vector<int> indices;
    for (TableRow<MusicCSVData> song : Songs()) indices.push_back(song->Index);
    return indices;
}

class SongTest : public testing::TestWithParam<int> {};

TEST_P(SongTest, KeepsTheTimeOfItsTable) {
    TableRow<MusicCSVData> song = Songs().Find(GetParam());
    Shared<AudioClip> clip = Load("Music/" + song->MusicFileName, song->IsDefaultResource);
    ASSERT_TRUE(clip) << song->MusicFileName;
    EXPECT_FLOAT_EQ(clip->Length(), song->MusicTime);
    EXPECT_LT(Peak(*clip), 0.99f) << "it is cut off at its peaks";
    // A tempo that is a little off would show late in the song.
    double bar = 240 / song->BPM, start = song->StartMadi * bar, end = song->EndMadi * bar, middle = (start + end) / 2;
    EXPECT_NEAR(FindBeat(*clip, bar / 4, start, middle), 0, 0.011);
    EXPECT_NEAR(FindBeat(*clip, bar / 4, middle, end), 0, 0.011);
}
INSTANTIATE_TEST_SUITE_P(Sounds, SongTest, testing::ValuesIn(Indices()));

} // namespace
