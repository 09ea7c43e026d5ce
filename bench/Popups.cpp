// Opening each popup of the game whose pictures and packages are loaded: the longest frame of our own code, from the
// call that opens it until it is at rest. The scripts that visit all screens bring the game to where each can be
// opened.
#include "bench/Bench.h"
#include "bench/OwnTime.h"
#include "client/app/scenes/SceneBase.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/content/Files.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/ObjectTemplate.h"
#include "tests/playing/Command.h"
#include "tests/playing/Opener.h"
#include "tests/playing/Script.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr double Limit = 0.016, Opening = 1; // seconds

double LongestFrame(Player& player, const Opener::Open& open, const std::string& values) {
    Words words(values);
    double start = OwnTime(), longest = 0;
    open(player, words);
    for (int frame = 0; frame < Opening / Player::FrameTime; ++frame) {
        player.Frame();
        longest = std::max(longest, OwnTime() - start);
        start = OwnTime();
    }
    return longest;
}

// The events give their package back whenever they close.
void LoadPackages() {
    const std::string package = "Event";
    ResourceLoad::Load<ObjectTemplate>(package, "Event/EventPopUp");
    for (const std::string& path : AssetBundleManager::Instance().Load(package)->Paths())
        if (path.ends_with(".spriteatlas")) ResourceLoad::Load<SpriteAtlas>(package, path);
}

void CloseAll(Player& player) {
    SceneBase::Current()->RemoveAllSequencePopUp();
    SceneBase::Current()->AllClosePopUp();
    player.WaitForRest();
}

// Takes the place of the tests' own.
const Command visit("visit", [](Player& player, Words& words) {
    const std::string name = words.Take();
    std::string values;
    while (!words.IsEmpty() && !words.Skip("left by")) values += (values.empty() ? "" : " ") + words.Take();
    if (!words.IsEmpty()) words.TakeRest();
    if (!SceneBase::Current()) Command::Do(player, "signed in");
    if (SceneControllManager::GetSceneType(name) != SceneType::None) return; // a visit ends where it began
    const Opener::Open* open = Opener::Find(name);
    if (!open) return;                   // it comes by itself
    LongestFrame(player, *open, values); // loads what it shows
    CloseAll(player);
    LoadPackages();
    const double time = LongestFrame(player, *open, values);
    CloseAll(player);
    Bench::PrintTime((name + " " + values).c_str(), time, Limit);
    std::fflush(stdout);
});
const Command look("look", [](Player&, Words& words) { words.TakeRest(); });

// Each script begins as a newly started game.
void Play(const std::string& file) {
    const pid_t process = fork();
    if (process != 0) {
        waitpid(process, nullptr, 0);
        return;
    }
    const std::string folder = "/tmp/kivendo-bench-popups-" + std::to_string(getpid());
    Files::SetDataFolder(folder);
    Script(Files::Read(file).value(), file).Play("");
    Files::Delete(folder);
    std::exit(0);
}

} // namespace

int main(int count, char** arguments) {
    testing::InitGoogleTest(&count, arguments);
    const std::string folder = std::string(Script::Folder) + "/screens";
    for (const std::string& file : Files::List(folder))
        if (count < 2 || file == arguments[1]) Play(folder + "/" + file);
}
