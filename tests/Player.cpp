/*
 * Runs the client inside the test's process: Pace steps the frames, Hand does the touching, and
 * Script turns text into calls on the player. The waiting methods all go through WaitAtMost, which
 * steps frames until a condition holds or the clock passes the end. WasHereBefore and PlayEarlier
 * belong before the constructor, since they set the variables below that it passes to Pace and
 * uses for the account.
 */
#include "tests/Player.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/mall/ShoppingMallOffLineData.h"
#include "client/player/LocalUserData.h"
#include "engine/app/Engine.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "server/Accounts.h"
#include "server/GameServers.h"
#include "tests/Noon.h"
#include "tests/playing/Hand.h"
#include "tests/playing/Movements.h"
#include "tests/playing/Pace.h"
#include "tests/playing/Script.h"
#include "tests/playing/Target.h"

#include <csignal>
#include <gtest/gtest.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

bool hasPlayed = false;                   // in this process
std::pair<Provider, std::string> wasHere; // and so has an avatar
std::string worldFile;                    // only a test with several runs needs one
DateTime start = Noon;                    // of the next run

void MakeKnown(Caller& caller) {
    const auto& [provider, id] = wasHere;
    // An account that the world already holds, perhaps from an earlier run, isn't made twice.
    if (!Given::IsKnown(id) && !caller.World.Find(provider, id)) Accounts::Make(caller, {provider, id, GenderType::F});
}

// The same scripts on another phone: KIVENDO_PHONE=Thai or Wide.
void ChoosePhone(Player& player) {
    static const std::map<std::string_view, const char*> phones = {{"Thai", "language Thai"},
                                                                   {"Wide", "screen 2340 1080 110"}};
    const char* phone = std::getenv("KIVENDO_PHONE");
    // An empty value counts as none, but an unknown one throws, so a misspelt phone can't pass as
    // the usual one.
    if (!phone || !*phone) return;
    auto found = phones.find(phone);
    if (found == phones.end()) throw std::invalid_argument("KIVENDO_PHONE is either Thai or Wide");
    player.Do(found->second);
}

} // namespace

void Player::WasHereBefore(Provider provider, const std::string& id) {
    LocalUserData user;
    user.LastLoginProviderType = provider;
    user.LastLoginID = id;
    user.IsCheckProvision = true;
    for (int64_t* last :
         {&user.LastAutoOpenMagazineTime, &user.LastAutoOpenEventTime, &user.LastAutoOpenEventAttendanceTime})
        *last = DateTime::MaxTicks; // he has seen them
    user.Save();
    ShoppingMallOffLineData().UpdateTodayNextGradeCheckTime(start); // likewise, at the end of a month
    wasHere = {provider, id};
}

bool Player::PlayEarlier(const std::function<void(Player&)>& play, const std::string& gate) {
    // A child sets only its own copy of hasPlayed. Here it stays false, so several earlier runs
    // can follow one another.
    if (hasPlayed) throw std::logic_error("an earlier run has to come before the test's own player");
    // Set before the fork, so that the child and the later player both use the same world file.
    worldFile = Files::Join(Files::DataFolder(), "LocalServers.json");
    const std::string dateFile = Files::Join(Files::DataFolder(), "EndOfLastRun");
    std::fflush(stdout); // or the new process prints it once more
    pid_t process = fork();
    if (process == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL); // a test that is ended for hanging leaves nothing behind
        Errors::Guard("an earlier run", [&] {
            Player player(gate);
            play(player);
        });
        // The player is gone by now. The parent reads these ticks back into `start`, so the next
        // run begins at the time when this one ended.
        Files::Write(dateFile, std::to_string(Clock::UtcNowTicks()));
        std::exit(testing::Test::HasFailure() ? EXIT_FAILURE : EXIT_SUCCESS);
    }
    // A fork that failed, a wait that failed and a child ended by a signal all count as a failed
    // run: status is 0 only after an exit with 0.
    if (int status = 0; process < 0 || waitpid(process, &status, 0) != process || status != 0) {
        ADD_FAILURE() << "the run before the restart has failed";
        return false;
    }
    start = DateTime(std::stoll(Files::Read(dateFile).value()));
    return true;
}

Player::Player(const std::string& gate)
    : _pace(std::make_unique<Pace>(gate, worldFile, start)), _hand(std::make_unique<Hand>(*this)) {
    hasPlayed = true;
    // Only without a gate are the servers this player's own to change. The account is asked for
    // before the client starts.
    if (gate.empty() && !wasHere.second.empty()) _pace->Servers().Act(0, &MakeKnown);
    Engine::Start({.title = "Kivendo", .hasWindow = false, .hasGraphics = false});
    ChoosePhone(*this);
}

Player::~Player() { Engine::Shutdown(); }

void Player::Do(std::string_view script) { Script(script).RunWith(*this); }

void Player::Tap(std::string_view target) { _hand->Hold(target, 0); }

void Player::Frame() { _pace->Frame(); }

void Player::Wait(float seconds) {
    WaitAtMost(seconds, [] { return false; });
}

bool Player::WaitAtMost(float seconds, const std::function<bool()>& isDone) {
    // If thirty frames of 1/30 s add up to slightly less than 1 s, Wait(1) would take a 31st
    // without this.
    constexpr double Tolerance = 1e-4; // sums of frame times are not exact
    // The condition is asked before the time: one that holds already costs no frame, and one that
    // comes true in the last frame still counts.
    for (double end = Clock::RealTime() + seconds - Tolerance; !isDone(); Frame()) {
        if (Clock::RealTime() >= end) return false;
        if (_pace->interrupt) _pace->interrupt();
    }
    return true;
}

void Player::WaitUntil(const std::function<bool()>& isDone, const std::string& failure, float seconds) {
    if (!WaitAtMost(seconds, isDone)) throw std::runtime_error(failure);
}

void Player::WaitFor(std::string_view words, float seconds) {
    const Target target(words);
    if (WaitAtMost(seconds, [&] { return target.IsSeen(); })) return;
    target.CheckKey();
    throw std::runtime_error(std::string(words) + " doesn't appear");
}

void Player::WaitForRest() {
    auto isLit = [] {
        const Ref<FadeInOut>& fade = FadeInOut::Instance();
        return !SceneLoader::IsSceneLoad() && !(fade && (fade->IsFade() || fade->IsFading()));
    };
    // Both results are ignored, so a screen that never comes to rest costs time but raises no
    // error here. Movements is made only after this first wait.
    WaitAtMost(Patience, isLit);
    Movements movements;
    WaitAtMost(Movements::LongestSequence, [&] { return movements.HaveEnded(); });
}

bool Player::Sees(std::string_view target) { return Target(target).IsSeen(); }

std::vector<std::string> Player::VisibleTexts() { return Target::VisibleTexts(); }
