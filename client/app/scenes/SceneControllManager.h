#pragma once

#include "client/app/scenes/SceneType.h"
#include "engine/scene/Scenes.h"

#include <map>

class SceneBase;

// Knows which scenes there are, loads them and remembers where the player was. GameManager::SceneCtr() is the only one.
// Scenes are changed through the SceneLoader, which adds the fades and lets the old scene clean up.
class SceneControllManager : public Object {
public:
    SceneControllManager();

    // They change when a load is complete. During a pass through the Loading scene the current one is Loading.
    SceneType CurrentScene() const { return _currentSceneType; }
    SceneType PrevScene() const { return _prevSceneType; }
    // Where he came from: never Loading, nor the current one.
    SceneType PrevGeneralScene() const { return _prevGeneralSceneType; }
    bool IsEnteredAnew() const { return _isEnteredAnew; }      // he was in the current one already
    SceneType NextSceneType() const { return _nextSceneType; } // behind the Loading scene
    bool IsLoadingScene() const { return _currentSceneType == SceneType::Loading; }
    bool IsGeneralScene() const { return _currentSceneType != SceneType::None && !IsLoadingScene(); }

    Task<> LoadScene(SceneType sceneType, bool async);
    // By way of the Loading scene: its controller says when the next scene may be loaded, always in the background.
    Task<> LoadLoadingScene(SceneType loadingSceneType, SceneType nextSceneType, bool async);
    // Ends a load in the background whose task was stopped; otherwise the scene would be held for ever.
    void CancelLoading();

    void AddScene(SceneBase& scene); // each adds itself as it wakes
    // The first live controller that is a T; none when there is none.
    template <class T = SceneBase> Ref<T> GetScene() const {
        for (const Ref<SceneBase>& scene : _currentSceneList)
            if (Ref<T> found = scene.template As<T>()) return found;
        return nullptr;
    }

    void UseScene(SceneType sceneType) { ++_sceneUseCount[sceneType]; }
    int GetSceneUseCount(SceneType sceneType) const; // how often the scene was entered

    // The scenes that have a controller; see SCENE_INFO. Others have no name.
    static bool Register(SceneType sceneType, std::string sceneName);
    static std::string GetSceneName(SceneType sceneType);
    static SceneType GetSceneType(std::string_view sceneName);

private:
    Task<> LoadInBackground(SceneType sceneType);
    void SetCurrentScene(SceneType sceneType);
    Ref<SceneBase> FindController(const std::string& sceneName) const;

    std::vector<Ref<SceneBase>> _currentSceneList;
    SceneType _prevGeneralSceneType = SceneType::None, _prevSceneType = SceneType::None;
    SceneType _generalSceneType = SceneType::None; // the current one, or the last one while it is Loading
    SceneType _currentSceneType = SceneType::None, _nextSceneType = SceneType::None;
    bool _isEnteredAnew = false;
    std::map<SceneType, int> _sceneUseCount;
    SceneLoading _asyncOperation;
};
