/*
 * Keeps the table of scene names, passes the engine's scene events on to the controller of the
 * scene they name, and runs the loads. LoadScene goes either straight through the engine or
 * through LoadInBackground, and both end in SetCurrentScene, which moves the record of where the
 * player is and was. LoadLoadingScene chains two such loads with a wait in between. A background
 * load that fails throws before that record is touched.
 */
#include "client/app/scenes/SceneControllManager.h"

#include "client/app/scenes/SceneBase.h"

// Built at the first call, so a Register that runs during static initialization finds the map
// ready.
static std::map<SceneType, std::string>& SceneInfo() {
    static std::map<SceneType, std::string> info;
    return info;
}

bool SceneControllManager::Register(SceneType sceneType, std::string sceneName) {
    // The first name stays: a second one for the same type is dropped and gives false.
    return SceneInfo().emplace(sceneType, std::move(sceneName)).second;
}

std::string SceneControllManager::GetSceneName(SceneType sceneType) {
    auto found = SceneInfo().find(sceneType);
    return found == SceneInfo().end() ? "" : found->second;
}

SceneType SceneControllManager::GetSceneType(std::string_view sceneName) {
    for (const auto& [type, name] : SceneInfo())
        if (name == sceneName) return type;
    return SceneType::None;
}

SceneControllManager::SceneControllManager() {
    auto forward = [this](void (SceneBase::*hook)()) {
        return [this, hook](const std::string& sceneName) {
            if (Ref<SceneBase> controller = FindController(sceneName)) ((*controller).*hook)();
        };
    };
    Scenes::OnUnloaded().Add(this, forward(&SceneBase::SceneDestroy));
    Scenes::OnLoaded().Add(this, forward(&SceneBase::SceneLoaded));
    Scenes::OnActiveChanged().Add(this, forward(&SceneBase::SceneDone));
    // Set beforehand so that SetCurrentScene, which moves the old value to _prevSceneType, leaves
    // both on the scene the game started in.
    _currentSceneType = GetSceneType(Scenes::ActiveName());
    SetCurrentScene(_currentSceneType);
}

void SceneControllManager::SetCurrentScene(SceneType sceneType) {
    _prevSceneType = std::exchange(_currentSceneType, sceneType);
    if (sceneType == SceneType::Loading) return;
    _isEnteredAnew = sceneType == _generalSceneType;
    // Main, Loading, InGame ends with the previous scene Loading, the general one InGame and the
    // previous general one Main. Main, Loading, Main counts as entered anew and leaves the
    // previous general one alone.
    if (!_isEnteredAnew) _prevGeneralSceneType = std::exchange(_generalSceneType, sceneType);
}

Task<> SceneControllManager::LoadScene(SceneType sceneType, bool async) {
    if (sceneType == SceneType::None) co_return;
    if (async) {
        co_await LoadInBackground(sceneType);
    } else {
        Scenes::Load(GetSceneName(sceneType));
        SetCurrentScene(sceneType);
    }
}

Task<> SceneControllManager::LoadInBackground(SceneType sceneType) {
    // The member shares this load with CancelLoading, which has to reach it when the task no
    // longer runs.
    SceneLoading loading = _asyncOperation = Scenes::LoadInBackground(GetSceneName(sceneType), /*isHeld=*/true);
    while (!loading.IsDone()) {
        if (loading.HasFailed()) throw std::runtime_error("the scene " + EnumName(sceneType) + " can't be loaded");
        if (Ref<SceneBase> scene = GetScene()) scene->NextSceneProgress(loading.Progress());
        if (loading.Progress() >= 0.9f) loading.AllowActivation();
        co_await Wait::NextFrame();
    }
    SetCurrentScene(sceneType);
    co_await Wait::NextFrame();
}

Task<> SceneControllManager::LoadLoadingScene(SceneType loadingSceneType, SceneType nextSceneType, bool async) {
    if (nextSceneType == SceneType::None) co_return;
    // Set before the first load, so the Loading scene can already ask for it as it wakes.
    _nextSceneType = nextSceneType;
    co_await LoadScene(loadingSceneType, async);
    // Without a controller there is nobody to wait for, and the next load starts at once.
    co_await Wait::Until([this] { return !GetScene() || GetScene()->LoadedDone(); });
    co_await LoadScene(nextSceneType, /*async=*/true);
}

void SceneControllManager::CancelLoading() { _asyncOperation.Cancel(); }

void SceneControllManager::AddScene(SceneBase& scene) {
    std::erase(_currentSceneList, nullptr); // those that were left
    _currentSceneList.push_back(&scene);
}

int SceneControllManager::GetSceneUseCount(SceneType sceneType) const {
    auto found = _sceneUseCount.find(sceneType);
    return found == _sceneUseCount.end() ? 0 : found->second;
}

Ref<SceneBase> SceneControllManager::FindController(const std::string& sceneName) const {
    for (const Ref<SceneBase>& scene : _currentSceneList)
        if (scene && GetSceneName(scene->GetSceneType()) == sceneName) return scene;
    return nullptr;
}
