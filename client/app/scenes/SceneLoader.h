#pragma once

#include "client/app/scenes/SceneType.h"
#include "client/base/DontDestroyOnLoadObject.h"

class Image;

struct ISceneStateChangeCallback {
    virtual ~ISceneStateChangeCallback() = default;
    virtual void SceneExitFadeOutEnd() = 0; // the scene is dark and about to be left
};

// The one way to another scene: touches are blocked, the screen fades out, the scene cleans up, and the next one is
// loaded, mostly behind the Loading scene. A later call replaces a running change.
class SceneLoader : public DontDestroyOnLoadObject<SceneLoader> {
    COMPONENT(SceneLoader, DontDestroyOnLoadObject<SceneLoader>)
public:
    static void SceneLoad(SceneType loadSceneType, bool useFadeOut = true, bool useLoadingScene = true,
                          SceneType loadingSceneType = SceneType::Loading, bool useAsync = false);
    static bool IsSceneLoad() { return Instance() && Instance()->_isSceneLoad; }

    void AddSceneStateChangeCallback(const Ref<ISceneStateChangeCallback>& listener);
    void RemoveSceneStateChangeCallback(const Ref<ISceneStateChangeCallback>& listener);

protected:
    void OnAwake() override;

private:
    Task<> ChangeScene(SceneType loadSceneType, bool useFadeOut, bool useLoadingScene, SceneType loadingSceneType,
                       bool useAsync);

    void SetBlocked(bool isBlocked);

    Ref<Image> _rayCastImage; // catches all touches
    bool _isSceneLoad = false;
    std::vector<Ref<ISceneStateChangeCallback>> _sceneExitCallObjectList;
    TaskHandle _sceneChange;
};
