/*
 * Defines words that a script can use for the phone, the servers, the hands and the eyes of the
 * player. Command::Do finds the entry by the first word of a line and passes on the rest; the
 * lambda takes its arguments from Words in written order and hands the work to Player, Hand, Pace
 * or the engine. Failures are thrown as exceptions. The commands server, background and sleep
 * first wait for the servers, so that requests under way don't mix with what follows.
 */
#include "client/app/options/OptionDataManager.h"
#include "client/net/NetDataManager.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/Scenes.h"
#include "server/GameServers.h"
#include "tests/Pictures.h"
#include "tests/playing/Command.h"
#include "tests/playing/Hand.h"
#include "tests/playing/Pace.h"
#include "tests/playing/Target.h"

namespace {

constexpr float LongestWait = 300; // seconds; a whole song
constexpr float Moment = 0.5f;     // what closes has gone by then, and what would come has come

// Turns the next word into a value of E, or fails with a message built from what: an unknown word
// after press gives "there is no key" and that word.
template <class E> E TakeEnum(Words& words, const std::string& what) {
    const std::string name = words.Take();
    std::optional<E> value = ParseEnum<E>(name);
    if (!value) throw std::runtime_error("there is no " + what + " " + name);
    return *value;
}

// ---- The phone and the servers

const Command start("start", [](Player&, Words& words) { Scenes::Load(words.Take()); });

const Command screen("screen", [](Player& player, Words& words) {
    float width = words.TakeNumber();
    float height = words.TakeNumber();
    Screen::SetSize(width, height);
    // The notch is optional and lies at the left: screen 2000 900 80 leaves a safe area that
    // starts at 80 and is 1920 wide. Without it, or with 0, the safe area isn't set here.
    if (float notch = words.IsEmpty() ? 0 : words.TakeNumber()) Screen::SetSafeArea({notch, 0, width - notch, height});
    player.Frame();
});

const Command language("language", [](Player&, Words& words) {
    OptionDataManager::Instance().SetLanguageType(TakeEnum<LanguageType>(words, "language"));
});

const Command server("server", [](Player& player, Words& words) {
    GameServers& servers = player.GetPace().Servers();
    player.GetPace().WaitForServers(); // or what the last tap has sent would meet this command by chance
    const std::string command = words.TakeRest();
    servers.Tell(command);
    // Asks a fresh Words, since the command has already been taken out of the other one. After a
    // skip the client's idea of the server time has to follow, or the two would be apart by the
    // time skipped.
    if (Words(command).Skip("skip")) NetDataManager::SetServerTime(servers.Clock().Now()); // as if he had waited
});

const Command background("background", [](Player& player, Words& words) {
    Pace& pace = player.GetPace();
    pace.WaitForServers();
    Engine::SetInBackground(true);
    pace.WaitForServers(); // what the game has sent in its last frame
    const float seconds = words.TakeNumber();
    // Second by second, unlike sleep: the servers stay awake and go through what falls due on the
    // way. The game's own clock then passes the time in one call.
    for (float passed = 0; passed < seconds; ++passed) pace.Servers().PassTime(1);
    Clock::PassInBackground(seconds);
    Engine::SetInBackground(false);
});

const Command asleep("sleep", [](Player& player, Words& words) {
    Pace& pace = player.GetPace();
    pace.WaitForServers();
    const float seconds = words.TakeNumber();
    pace.Servers().PassTime(seconds); // in one leap: they sleep as well
    Clock::PassInBackground(seconds);
});

// ---- The hands

const Command tap("tap", [](Player& player, Words& words) { player.Tap(words.TakeRest()); });

const Command hold("hold", [](Player& player, Words& words) {
    const std::string target = words.TakeTarget();
    player.GetHand().Hold(target, words.TakeNumber());
});

const Command drag("drag", [](Player& player, Words& words) {
    const std::string target = words.TakeTarget();
    if (words.Skip("to")) return player.GetHand().Drag(target, words.TakeRest());
    if (!words.Skip("by")) throw std::runtime_error("a drag goes \"to\" a target or \"by\" two numbers");
    // Braces evaluate from left to right, so the first number is x and the second y.
    player.GetHand().Drag(target, Vector2{words.TakeNumber(), words.TakeNumber()});
});

const Command type("type", [](Player& player, Words& words) {
    std::string text = words.TakeRest();
    // A text such as $msg_btn_confirm is typed as its description, looked up without the $, after
    // the key has been checked. Other text is typed as it stands.
    if (text.starts_with('$')) {
        Target(text).CheckKey();
        text = LanguageUtility::GetDescription(text.substr(1));
    }
    player.GetHand().Type(text);
});

const Command press("press", [](Player& player, Words& words) {
    // Several keys in one line are pressed one after the other, each down and up again before the
    // next.
    do player.GetHand().Press(TakeEnum<KeyCode>(words, "key"));
    while (!words.IsEmpty());
});

// The key counts for nothing during a fade, and belongs to the window that is about to open.
const Command back("back", [](Player& player, Words&) {
    player.WaitForRest();
    player.GetHand().Press(KeyCode::Escape);
});

const Command play("play", [](Player& player, Words& words) {
    player.GetHand().PlayAround(static_cast<int>(words.TakeNumber()));
});

// ---- The eyes

const Command see("see", [](Player& player, Words& words) {
    // These words name no target: the wait is for the engine to quit.
    if (words.Skip("the end")) return player.WaitUntil(&Engine::IsQuitting, "the game goes on");
    player.WaitFor(words.TakeRest());
});

// It doesn't wait for the target to go: a message that shouldn't have come would go by itself.
const Command notSee("not", [](Player& player, Words& words) {
    if (!words.Skip("see")) throw std::runtime_error("only \"not see\" is a command");
    const Target target(words.TakeRest());
    player.Wait(Moment);
    target.CheckKey();
    if (target.IsSeen()) throw std::runtime_error("it is on the screen");
});

// Nobody watches a long wait: a time-out, or the end of a song.
void Pass(Player& player, float seconds) {
    // wait 29 goes through Player::Wait, wait 30 already through Pace::Jump.
    constexpr float Long = 30;
    if (seconds < Long)
        player.Wait(seconds);
    else
        player.GetPace().Jump(seconds);
}

const Command waiting("wait", [](Player& player, Words& words) {
    // The forms with words are tried first; what fits neither is read as a number of seconds. Both
    // of them may last up to LongestWait.
    if (words.Skip("for")) return player.WaitFor(words.TakeRest(), LongestWait);
    if (!words.Skip("until gone")) return Pass(player, words.TakeNumber());
    const Target target(words.TakeRest());
    // Checked before the wait, since a target that is never found would pass as gone at once.
    target.CheckKey();
    player.WaitUntil([&] { return !target.IsSeen(); }, "it doesn't go", LongestWait);
});

const Command print("print", [](Player& player, Words&) {
    for (const std::string& text : player.VisibleTexts()) std::printf("    %s\n", text.c_str());
});

const Command picture("picture", [](Player& player, Words& words) {
    const std::string name = words.Take();
    // Without now the picture shows the screen at rest; with it, whatever is there in the middle
    // of a movement.
    if (!words.Skip("now")) player.WaitForRest();
    GraphicsDevice::Instance().StartWithoutWindow();
    SavePicture(Drawing::TakePicture(), name);
});

const Command film("film", [](Player& player, Words& words) {
    std::function<void()>& afterFrame = player.GetPace().afterFrame;
    // The word film alone ends a film. With arguments the old callback goes as well, so two never
    // run together.
    afterFrame = nullptr;
    if (words.IsEmpty()) return;
    GraphicsDevice::Instance().StartWithoutWindow();
    const std::string name = words.Take();
    // Because next starts at the present time, the first frame is taken at once, as number 001.
    // Adding step to next instead of to the current time keeps the rhythm: with a step of 0.5, a
    // frame that comes at 0.52 still leaves the following picture due at 1.0. The callback
    // outlives this command and therefore holds its state by value.
    afterFrame = [name, step = words.TakeNumber(), next = Clock::RealTime(), count = 0]() mutable {
        if (Clock::RealTime() < next) return;
        next += step;
        SavePicture(Drawing::TakePicture(), Format("{0}-{1:D3}", name, ++count));
    };
});

} // namespace
