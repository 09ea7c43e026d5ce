/*
 * Takes the player from one scene to another, one change at a time. SceneLoad and LeadAway both
 * end in BeginChange, which replaces the running change with a new ChangeScene task; LeadAway
 * first waits for its `before` task in Lead. ChangeScene blocks touches, darkens the screen, lets
 * listeners and the old scene finish, and hands the load to SceneControllManager. _leadingTo and
 * _hasArrived decide which further requests are taken, until OnArrived settles them.
 */
#include "client/app/scenes/SceneLoader.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneBase.h"
#include "client/base/ListExtension.h"
#include "engine/ui/Image.h"

DESCRIBE(SceneLoader, _rayCastImage)

void SceneLoader::OnAwake() { _rayCastImage->SetEnabled(false); }

void SceneLoader::SceneLoad(SceneType loadSceneType, SceneLoadOptions options) {
    if (loadSceneType == SceneType::None) return;
    const bool isLedAway = LeadingTo() != SceneType::None;
    if ((isLedAway || IsOnTheWay()) && loadSceneType != SceneType::Title) return;
    // While he is led away, only a call for the title gets this far. It goes through LeadAway so
    // that the task still waiting to lead him elsewhere is stopped too.
    if (isLedAway)
        LeadAway(SceneType::Title);
    else
        Instance()->BeginChange(loadSceneType, options);
}

void SceneLoader::BeginChange(SceneType loadSceneType, SceneLoadOptions options) {
    _sceneChange.Stop();
    // The stopped task can't let its held load go any more, so this has to follow before another
    // one starts.
    GameManager::SceneCtr().CancelLoading();
    _hasArrived = _isLeaving = false;
    if (loadSceneType == SceneType::Title) _leadingTo = SceneType::Title; // his session ends, whoever wants it
    _sceneChange = StartTask(ChangeScene(loadSceneType, options));
}

bool SceneLoader::LeadAway(SceneType target, Task<> before) {
    SceneLoader& loader = *Instance();
    // Being led to his own scene doesn't count, so a real reason to lead him away replaces it.
    const bool isLedAway = loader._leadingTo != SceneType::None && !loader._entersAnew;
    // On the way to Main, a call for Main or InGame is refused and one for Title is taken. On the
    // way to Title all are refused.
    if (isLedAway && (target != SceneType::Title || loader._leadingTo == SceneType::Title)) return false;
    loader._leadingTo = target;
    loader._entersAnew = false;
    // Otherwise the earlier task would still begin its own change once its `before` is over.
    loader._beforeLeading.Stop();
    loader._beforeLeading = loader.StartTask(loader.Lead(target, std::move(before)));
    return true;
}

bool SceneLoader::EnterAnew() {
    if (LeadingTo() != SceneType::None || IsOnTheWay()) return true; // the next scene knows nothing old, either
    const Ref<SceneBase> scene = SceneBase::Current();
    const SceneType target = scene ? scene->SceneAnew() : SceneType::None;
    if (target == SceneType::None || !LeadAway(target)) return false;
    // Only after LeadAway, which clears it.
    Instance()->_entersAnew = true;
    return true;
}

bool SceneLoader::IsSceneLit() { return !IsSceneLoad() && FadeInOut::Instance()->IsFadeIn(); }

bool SceneLoader::HasLeft() {
    return GameManager::SceneCtr().IsLoadingScene() || (LeadingTo() == SceneType::None && !IsOnTheWay());
}

Task<> SceneLoader::Lead(SceneType target, Task<> before) {
    try {
        co_await std::move(before);
    } catch (...) { // no other scene change would be taken any more
        Errors::Report(std::current_exception(), "leading the player away");
    }
    // On a screen that isn't fully faded in, ChangeScene covers it at once instead.
    BeginChange(target, {.useFadeOut = FadeInOut::Instance()->IsFadeIn()});
}

// A scene that wakes before the change has begun is only on the way.
void SceneLoader::OnArrived() {
    if (!Instance()) return;
    SceneLoader& loader = *Instance();
    loader._hasArrived = true;
    if (loader._beforeLeading.IsRunning()) return;
    loader._leadingTo = SceneType::None;
    loader._entersAnew = false;
}

Task<> SceneLoader::ChangeScene(SceneType loadSceneType, SceneLoadOptions options) {
    SetBlocked(true);
    FadeInOut& fade = *FadeInOut::Instance();
    fade._fadeOutEnd.Clear();
    // A fade that is running, or a screen that is dark already, isn't faded out again.
    const bool fadesOut = options.useFadeOut && !fade.IsFading() && !fade.IsFadeOut();
    if (fadesOut) fade.FadeOut();
    if (!options.useFadeOut) fade.Cover(); // nobody sees the scene being taken apart
    _isLeaving = true;
    if (fadesOut) co_await Wait::Until([] { return !FadeInOut::Instance()->IsFading(); });
    // Goes through a copy, since a listener may remove itself while it is called.
    for (const Ref<ISceneStateChangeCallback>& listener : std::vector(_sceneExitCallObjectList))
        if (listener) Errors::Guard("the end of a scene", [&] { listener->SceneExitFadeOutEnd(); });
    GameManager::Instance().UnPause(); // whoever paused the game goes with the scene
    SceneControllManager& scenes = GameManager::SceneCtr();
    // Guarded like the listeners: an exception in the old scene's cleanup is kept from ending the
    // change with touches still blocked.
    if (Ref<SceneBase> scene = SceneBase::Current()) Errors::Guard("the end of a scene", [&] { scene->SceneExit(); });
    co_await Wait::NextFrame();
    _isLeaving = false;
    try {
        if (options.useLoadingScene)
            co_await scenes.LoadLoadingScene(options.loadingSceneType, loadSceneType, options.useAsync);
        else
            co_await scenes.LoadScene(loadSceneType, options.useAsync);
    } catch (...) { // nobody leaves the Loading scene by himself
        Errors::Report(std::current_exception(), "a scene change");
        if (scenes.IsLoadingScene() && loadSceneType != SceneType::Title) {
            // Touches stay blocked here, as the change to the title takes over and unblocks them
            // at its own end.
            LeadAway(SceneType::Title);
            co_return;
        }
        // Clears _leadingTo as well, so that later changes are taken again after the failure.
        OnArrived(); // where he was
    }
    SetBlocked(false);
}

void SceneLoader::SetBlocked(bool isBlocked) {
    _isSceneLoad = isBlocked;
    _rayCastImage->SetEnabled(isBlocked);
}

void SceneLoader::AddSceneStateChangeCallback(const Ref<ISceneStateChangeCallback>& listener) {
    ListExtension::AddOnce(_sceneExitCallObjectList, listener);
}

void SceneLoader::RemoveSceneStateChangeCallback(const Ref<ISceneStateChangeCallback>& listener) {
    std::erase(_sceneExitCallObjectList, listener);
}
