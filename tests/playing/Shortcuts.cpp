/*
 * Registers the commands "given", "signed in", "open" and "scene", which bring a script to its
 * starting point. "given" chooses an account and has to come before the game starts. The other
 * three go through SignIn, which prepares the saved user, loads the first scene, passes the login
 * and ends in the main scene; "open" and "scene" do so only if the game isn't running yet. Then
 * they use the Opener of the given name.
 */
#include "client/app/GameManager.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/login/LoginProcess.h"
#include "client/login/title/TitleSceneUI.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/content/Files.h"
#include "engine/core/Binding.h"
#include "server/Accounts.h"
#include "tests/playing/Command.h"
#include "tests/playing/KeptPackages.h"
#include "tests/playing/Opener.h"

// The commands that leave out the way to where a script begins.
namespace {

constexpr const char* DefaultAccount = "Newcomer";
constexpr float LongestLogin = 300; // seconds; other servers take real time for the download

bool HasStarted() { return GameManager::IsAwake(); }

// Turns a message box into an error with a reason, where a wait would otherwise run into its time
// limit.
void FailOnMessage() {
    if (!MessageBoxUtility::IsEmpty()) throw std::runtime_error("the game has something to say");
}

void ArriveIn(Player& player, SceneType type) {
    // The scene may be current while its loading still goes on, so the type alone isn't enough.
    auto isThere = [type] {
        Ref<SceneBase> scene = SceneBase::Current();
        return scene && scene->GetSceneType() == type && !SceneLoader::IsSceneLoad() &&
               !LoadingBlockUtility::IsLoading();
    };
    player.WaitUntil(isThere, "the scene " + EnumName(type) + " doesn't come");
    player.WaitForRest();
}

void PassLogin(Player& player) {
    auto isDone = [] {
        // Asked anew at each try, so a message ends the login at once and not after 300 seconds.
        FailOnMessage();
        LoginProcess::Instance().IsWaitBundleDownLoad = true; // he agrees at once
        return LoginProcess::isAllDone;
    };
    player.WaitUntil(isDone, "the login doesn't end", LongestLogin);
}

void SignIn(Player& player) {
    if (HasStarted()) throw std::runtime_error("the game has been started already");
    auto user = OffLineDataUtility::LoadData<LocalUserData>(LocalUserData().SavePath());
    // Nobody has signed in on this device, neither in an earlier run nor by "given", so the
    // default account is used.
    if (!user || user->LastLoginProviderType == Provider::None) {
        Player::WasHereBefore(Provider::Guest, DefaultAccount);
    } else {
        for (int64_t* last :
             {&user->LastAutoOpenMagazineTime, &user->LastAutoOpenEventTime, &user->LastAutoOpenEventAttendanceTime})
            *last = DateTime::MaxTicks; // he has seen them
        user->Save();
    }
    // Packages from an earlier run are kept; they are brought only when the folder is missing.
    if (!Files::Exists(Files::DataFolder() + "/Bundle")) KeptPackages::Bring();
    Scenes::Load("Logo");
    PassLogin(player);
    const Ref<TitleSceneUI>& title = TitleSceneUI::Instance();
    // Found by its name at run time, so renaming the method breaks this line without an error from
    // the compiler.
    MethodBinding{title, title->GetType().Find("OnClickStartGame")}.Call(nullptr);
    ArriveIn(player, SceneType::Main);
    FailOnMessage();
    // What greets him there is the matter of other scripts.
    SceneBase::Current()->RemoveAllSequencePopUp();
    SceneBase::Current()->AllClosePopUp();
}

const Command given("given", [](Player&, Words& words) {
    if (HasStarted()) throw std::runtime_error("the game has been started already");
    const std::string name = words.Take();
    if (!Given::IsKnown(name)) throw std::runtime_error("the servers have no account of this name");
    Player::WasHereBefore(Provider::Guest, name);
});

const Command signedIn("signed", [](Player& player, Words& words) {
    if (!words.Skip("in")) throw std::runtime_error("only \"signed in\" is a command");
    SignIn(player);
});

const Command openScreen("open", [](Player& player, Words& words) {
    const std::string name = words.Take();
    // Looked up before the sign-in, so that a wrong name fails without the long way through the
    // login.
    const Opener::Open* open = Opener::Find(name);
    if (!open) throw std::runtime_error("nobody has said how it is opened; see tests/playing/Opener.h");
    if (!HasStarted()) SignIn(player);
    (*open)(player, words);
    // The opener's name serves a second time here, as that of the object that has to appear.
    player.WaitFor(name);
});

const Command scene("scene", [](Player& player, Words& words) {
    const std::string name = words.Take();
    const SceneType type = SceneControllManager::GetSceneType(name);
    if (type == SceneType::None) throw std::runtime_error("no scene has this name");
    if (!HasStarted()) SignIn(player);
    // A change of scene that is already under way has to end first, or it could replace the one
    // asked for here.
    player.WaitUntil([] { return !SceneLoader::IsOnTheWay(); }, "the player never arrives"); // nobody leads him off
    // The opener takes the rest of the line: in "scene Title 20" the 20 is left for it. Without an
    // opener a plain load is enough, and both ways end in the same wait.
    if (const Opener::Open* open = Opener::Find(name))
        (*open)(player, words);
    else
        SceneLoader::SceneLoad(type);
    ArriveIn(player, type);
});

} // namespace
