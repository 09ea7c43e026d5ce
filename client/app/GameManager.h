#pragma once

#include "client/app/BaseManager.h"
#include "client/base/DontDestroyOnLoadObject.h"

class NetworkReachabilityState;
class SceneControllManager;
class ScreenOrientationState;

// Spare: no screen uses it yet.
// Told when the whole game is paused and when it goes on.
struct IPauseResumeBase {
    virtual ~IPauseResumeBase() = default;
    virtual void Pause() {}
    virtual void UnPause() {}
};

// The root of the client. While it wakes it starts every service, in a fixed order: it has to wake before anything that
// uses one. Afterwards it does what belongs to no scene.
class GameManager : public DontDestroyOnLoadObject<GameManager> {
    COMPONENT(GameManager, DontDestroyOnLoadObject<GameManager>)
public:
    static GameManager& Instance(); // made on first use
    static bool IsAwake() { return bool(DontDestroyOnLoadObject::Instance()); }
    // An error before it is awake.
    static SceneControllManager& SceneCtr() { return *DontDestroyOnLoadObject::Instance()->_sceneCtr; }
    static NetworkReachabilityState& NetworkState() { return *DontDestroyOnLoadObject::Instance()->_networkState; }
    static ::ScreenOrientationState& ScreenOrientationState() {
        return *DontDestroyOnLoadObject::Instance()->_screenOrientationState;
    }

    // Stops the game's time, and with it the music.
    void Pause(bool tutorialPause);
    void UnPause();
    bool IsPause() const { return _isPause; }
    bool IsTutorialPause() const { return _isTutorialPause; }
    float PlayTime() const { return _playtime; } // seconds of scaled time since the start

    // Each one is driven or told once, however often it is added.
    void AddManagerInterface(BaseManager& manager);
    void RemoveManagerInterface(BaseManager& manager);
    void AddPauseResumeInterface(const Ref<IPauseResumeBase>& listener);
    void RemovePauseResumeInterface(const Ref<IPauseResumeBase>& listener);

    ~GameManager() override;

protected:
    void OnAwake() override;
    void Start() override;
    void Update() override;
    void LateUpdate() override;
    void FixedStep() override;
    void OnApplicationPause(bool isPaused) override; // in boot/Startup.cpp
    void OnApplicationQuit() override;

private:
    void InitializeAwake();
    void StartFeatures();  // in boot/Startup.cpp
    void UpdateFeatures(); // there, too: once a frame, before what follows the player

    std::vector<Ref<BaseManager>> _managers;
    std::vector<Ref<IPauseResumeBase>> _pauseResumeList;
    std::unique_ptr<NetworkReachabilityState> _networkState;
    std::unique_ptr<SceneControllManager> _sceneCtr;
    std::unique_ptr<::ScreenOrientationState> _screenOrientationState;
    bool _isPause = false, _isTutorialPause = false;
    float _playtime = 0;
};
