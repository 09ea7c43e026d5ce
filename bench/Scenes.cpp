// Twenty rounds through all scenes, with a song in each: nothing may be left behind. And how long our own code takes to
// enter a scene, without what passes by itself, such as fades.
#include "engine/scene/Scenes.h"
#include "bench/Bench.h"
#include "bench/OwnTime.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "tests/Player.h"

#include <GLES3/gl3.h>
#include <gtest/gtest.h>
#include <malloc.h>
#include <unistd.h>

namespace {

constexpr int Rounds = 20;
constexpr std::string_view ScenesOfRound = "Dressroom CostumeCollectionDressroom ShoppingMall Couple CoupleStore Fam "
                                           "MacBoard SponsorChance StarAcademy LordOfStar "
                                           "ShowDancerReady ShowPuzzleReady DancerGradePromotion VizErodEvazUzid";
constexpr std::string_view Hall = "VizErodEvazUzid"; // from where a room is reached
// A room fills up to four dancers. Who begins earlier may be refused, since the next one isn't ready.
constexpr std::string_view Song =
    "room OneSide O_dancebattle_4key_easy 4\nsee Slot2/$gameroom_mark_ready\nsee Slot3/$gameroom_mark_ready\n"
    "see Slot4/$gameroom_mark_ready\ntap $gameroom_start\ndance\nsee Confirm\ntap Confirm\nsee $gameroom_start";

size_t CountBelow(const SceneObject& object) {
    size_t count = 1;
    for (const SceneObject* child : object.Children()) count += CountBelow(*child);
    return count;
}

struct Held {
    size_t objects = 0, textures = 0, heap = 0;

    static Held Now() {
        Held held;
        for (const Ref<SceneObject>& root : Scenes::Roots()) held.objects += CountBelow(*root);
        constexpr GLuint MostTextures = 100'000;
        for (GLuint texture = 1; texture < MostTextures; ++texture) held.textures += glIsTexture(texture);
        const auto memory = mallinfo2();
        held.heap = memory.uordblks + memory.hblkhd;
        return held;
    }
};

void Enter(Player& player, std::string_view scene, std::map<std::string, double>& times) {
    const double start = OwnTime();
    player.Do("scene " + std::string(scene));
    times[std::string(scene)] = OwnTime() - start; // in the end, that of the last round
    Drawing::TakePicture();
}

void Compare(const char* what, size_t second, size_t last) {
    std::printf("%s after the second round: %zu, after the last: %zu (%+.1f %%, at most 5)\n", what, second, last,
                (static_cast<double>(last) / second - 1) * 100);
}

} // namespace

int main(int count, char** arguments) {
    // A software driver with threads keeps deleted textures, up to 40 MB of them, until it happens to reuse the place.
    setenv("LP_NUM_THREADS", "0", /*overwrite=*/1);
    testing::InitGoogleTest(&count, arguments);
    GTEST_FLAG_SET(throw_on_failure, true); // a script that can't go on ends the bench
    const int rounds = count > 1 ? std::atoi(arguments[1]) : Rounds;
    const std::string folder = "/tmp/kivendo-bench-scenes-" + std::to_string(getpid());
    Files::SetDataFolder(folder);
    {
        Player player;
        player.Do("given Married\nsigned in");
        GraphicsDevice::Instance().StartWithoutWindow();
        std::map<std::string, double> times;
        Held second, last;
        for (int round = 1; round <= rounds; ++round) {
            for (const std::string& scene : Text::Split(ScenesOfRound, " ")) {
                Enter(player, scene, times);
                if (scene != Hall) Enter(player, "Main", times);
            }
            player.Do(Song);
            Enter(player, "Main", times);
            last = Held::Now();
            if (round <= 2) second = last;
            std::printf("round %d: %zu objects, %zu textures, %.1f MB\n", round, last.objects, last.textures,
                        last.heap / 1e6);
            std::fflush(stdout);
        }
        Compare("objects", second.objects, last.objects);
        Compare("textures", second.textures, last.textures);
        Compare("bytes of the heap", second.heap, last.heap);
        for (const auto& [scene, time] : times) Bench::PrintTime(("entering " + scene).c_str(), time, 1);
    }
    Files::Delete(folder);
}
