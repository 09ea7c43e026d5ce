#pragma once

#include "client/app/scenes/SceneType.h"
#include "client/base/DontDestroyOnLoadObject.h"

class Image;

// Spare: no screen uses it yet.
struct ISceneStateChangeCallback {
    virtual ~ISceneStateChangeCallback() = default;
    virtual void SceneExitFadeOutEnd() = 0; // the scene is dark and about to be left
};

struct SceneLoadOptions {
    bool useFadeOut = true;
    bool useLoadingScene = true;
    SceneType loadingSceneType = SceneType::Loading;
    bool useAsync = false;
};

// The one way to another scene: touches are blocked, the screen fades out, the scene cleans up, and the next one is
// loaded, mostly behind the Loading scene.
//
//     SceneLoader::SceneLoad(SceneType::Title, {.useLoadingScene = false});
//
// Who is on his way already isn't led elsewhere: since he can touch nothing, a later call comes from a timer or a late
// answer, and does nothing. Only the title and LeadAway replace a running change.
class SceneLoader : public DontDestroyOnLoadObject<SceneLoader> {
    COMPONENT(SceneLoader, DontDestroyOnLoadObject<SceneLoader>)
public:
    static void SceneLoad(SceneType loadSceneType, SceneLoadOptions options = {});
    static bool IsSceneLoad() { return Instance() && Instance()->_isSceneLoad; }
    static bool IsSceneLit();                                                      // the player sees his scene
    static bool IsOnTheWay() { return IsSceneLoad() && !Instance()->_hasArrived; } // the new scene hasn't woken yet

    // A scene change that the servers have decided: after a kick, a lost connection, or when he has left a room.
    // Something may come `before` it, like a message; a box that is asked for once the change runs waits for him in the
    // next scene. From this call until he has arrived, tasks that wait for a server stop (ServerWait), and he is led
    // nowhere else but to the title. False when he was being led away already, and still is.
    static bool LeadAway(SceneType target, Task<> before = {});
    // To his own scene, since what it shows may not be so any more; unless somebody leads him away on the way. False
    // where he has to stay: SceneBase::SceneAnew.
    static bool EnterAnew();
    static bool HasLeft(); // the old scene has gone, or none is being left
    static SceneType LeadingTo() { return Instance() ? Instance()->_leadingTo : SceneType::None; }
    static void OnArrived(); // a scene has woken that isn't the Loading scene
    static bool IsLeaving() { return Instance() && Instance()->_isLeaving; } // the old scene ends, covered or not yet

    void AddSceneStateChangeCallback(const Ref<ISceneStateChangeCallback>& listener);
    void RemoveSceneStateChangeCallback(const Ref<ISceneStateChangeCallback>& listener);

protected:
    void OnAwake() override;

private:
    void BeginChange(SceneType loadSceneType, SceneLoadOptions options);
    Task<> ChangeScene(SceneType loadSceneType, SceneLoadOptions options);
    Task<> Lead(SceneType target, Task<> before);
    void SetBlocked(bool isBlocked);

    Ref<Image> _rayCastImage; // catches all touches
    bool _isSceneLoad = false;
    bool _isLeaving = false;
    bool _hasArrived = false; // the change ends a frame later
    std::vector<Ref<ISceneStateChangeCallback>> _sceneExitCallObjectList;
    TaskHandle _sceneChange;
    SceneType _leadingTo = SceneType::None;
    bool _entersAnew = false; // only led to his own scene
    TaskHandle _beforeLeading;
};
