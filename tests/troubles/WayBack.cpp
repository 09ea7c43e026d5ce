#include "tests/troubles/WayBack.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetPacketChecker.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "tests/Player.h"
#include "tests/playing/Hand.h"
#include "tests/playing/Pace.h"
#include "tests/playing/Sight.h"
#include "tests/playing/Target.h"

using Sight::CurrentScene;

namespace {

constexpr int MostSteps = 60; // a song takes 20, and many popups may lie on each other

bool IsBlocked() {
    const Ref<FadeInOut>& fade = FadeInOut::Instance();
    return SceneLoader::IsSceneLoad() || LoadingBlockUtility::IsLoading() || fade->IsFade() || fade->IsFading();
}

// For places where the back key only asks, or does nothing, as while a hand is asked for. The last two end the results
// of a dance.
const char* FindButtonBack() {
    std::vector<const char*> buttons{"PopCostumeChangeConfirm/No", "Turn/Rock", "Pause/Exit", "Pause/Open",
                                     "StatusBar/Back"};
    if (CurrentScene() == SceneType::InGame) buttons.insert(buttons.end(), {"Confirm", "Touch"});
    auto button = std::ranges::find_if(buttons, [](const char* name) { return Target(name).IsFree(); });
    return button == buttons.end() ? nullptr : *button;
}

} // namespace

bool WayBack::IsAt(const Flow& flow) { return CurrentScene() == flow.scene && Target(flow.mark).IsFree(); }

void WayBack::Take(const Flow& flow) {
    _danced = 0;
    for (int i = 0; i < MostSteps; ++i) {
        WaitWhileBlocked();
        if (HasArrived(flow)) return;
        TakeStep();
        _player.Wait(0.3f);
    }
    throw std::runtime_error("the player finds no way back from " + EnumName(CurrentScene()));
}

// Behind a fade or a loading block he can do nothing, but each has an end: at the latest when an answer is overdue, and
// all has been read anew. In these long frames each answer takes a second or two.
void WayBack::WaitWhileBlocked() {
    constexpr float Usual = 5, Longest = NetPacketChecker::Timeout + 60;
    if (_player.WaitAtMost(Usual, [] { return !IsBlocked(); })) return;
    for (int i = 0; i < Longest && IsBlocked(); ++i) _player.GetPace().Jump(1);
    if (IsBlocked()) throw std::runtime_error("the player has to wait for ever");
}

// What opens or greets him there takes a moment.
bool WayBack::HasArrived(const Flow& flow) {
    constexpr float TimeToAppear = 1.5f;
    if (!MessageBoxUtility::IsEmpty() || CurrentScene() == SceneType::Title) return false;
    const bool hasChanged =
        _player.WaitAtMost(TimeToAppear, [&] { return IsAt(flow) || IsAt({}) || !MessageBoxUtility::IsEmpty(); });
    return hasChanged && MessageBoxUtility::IsEmpty();
}

void WayBack::TakeStep() {
    constexpr float LongestSong = 200;
    if (!MessageBoxUtility::IsEmpty()) return Confirm();
    if (CurrentScene() == SceneType::Title) return SignIn();
    if (const char* button = FindButtonBack()) return _player.Tap(button);
    if (CurrentScene() != SceneType::InGame || _danced >= LongestSong) return _player.GetHand().Press(KeyCode::Escape);
    _player.GetPace().Jump(10); // nobody leaves the others in the middle of a dance
    _danced += 10;
}

void WayBack::Confirm() {
    if (_player.Sees("MessageBox/$app_exit_confirm"))
        throw std::runtime_error("the back key only leads out of the game");
    _player.Tap("MessageBox/Buttons/Confirm");
}

void WayBack::SignIn() {
    _player.WaitUntil([] { return LoginProcess::isAllDone || !MessageBoxUtility::IsEmpty(); }, "the login doesn't end");
    if (LoginProcess::isAllDone) _player.Tap("TouchToScreen/Text");
}
