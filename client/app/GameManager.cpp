/*
 * Makes the one root object on first use, starts the services while it wakes, and then passes the
 * engine's frame callbacks on to the registered managers. Update, LateUpdate and FixedStep run the
 * base class first and the managers after it. Pause and UnPause set the global time scale, which
 * Update also turns into the pitch of the music.
 */
#include "client/app/GameManager.h"

#include "client/app/options/OptionDataManager.h"
#include "client/app/phone/AttributionUtility.h"
#include "client/app/phone/OnlineServiceUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/screen/ScreenOrientationState.h"
#include "client/app/sound/SoundManager.h"
#include "client/base/ListExtension.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetworkReachabilityState.h"
#include "client/net/NetworkUtility.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/pictures/DownLoadImageManager.h"
#include "client/storage/pictures/ProfileCachingData.h"
#include "engine/app/Engine.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/device/Device.h"
#include "engine/device/OperatingSystem.h"

DESCRIBE(GameManager)

GameManager::~GameManager() = default;

GameManager& GameManager::Instance() {
    // The line after this one dereferences the instance, so it relies on AddComponent having set
    // it by the time it returns.
    if (!IsAwake()) SceneObject::Create("GameManager").AddComponent<GameManager>();
    return *DontDestroyOnLoadObject::Instance();
}

void GameManager::OnAwake() {
    InitializeAwake();
    Device::System().SetScreenKeptOn(true);
    Engine::SetTargetFrameRate(60);
}

// Each of these may use those before it.
void GameManager::InitializeAwake() {
    Errors::Guard("the data folder", &Files::PrepareDataFolder);
    // The static accessors in the header dereference these three pointers, so they have to be
    // filled before anything below calls one.
    _networkState = std::make_unique<NetworkReachabilityState>();
    _sceneCtr = std::make_unique<SceneControllManager>();
    _screenOrientationState = std::make_unique<::ScreenOrientationState>();
    SoundManager::Instance().Initialize();
    SoundManager::Instance().LoadDefaultSound();
    OptionDataManager::Instance().LoadOptionData();
    CSVDataManager::DefaultLoadCSVData();
    OffLineDataManager::Instance().LoadOffLineData();
    AttributionUtility::Initialize();
    _screenOrientationState->Initialize();
    DownLoadImageManager::LoadOffLineData();
    OnlineServiceUtility::InitializeOnlineServices();
}

void GameManager::Start() {
    DontDestroyOnLoadObject::Start();
    StartFeatures();
    NetPacketChecker::Instance().StartCheckTimeout();
}

void GameManager::Update() {
    DontDestroyOnLoadObject::Update();
    _playtime += Clock::DeltaTime();
    // Goes by index and reads the size anew each time, because a manager constructed during an
    // update registers itself here; a range-for would be left with invalid iterators if the vector
    // grew.
    for (size_t i = 0; i < _managers.size(); ++i) _managers[i]->Update();
    // Set after the managers, so a time scale that one of them changes reaches the music in the
    // same frame.
    SoundManager::Instance().GlobalBGM()->SetPitch(Clock::TimeScale());
    SoundManager::Instance().DancingHallBGM()->SetPitch(Clock::TimeScale());
}

void GameManager::LateUpdate() {
    DontDestroyOnLoadObject::LateUpdate();
    for (size_t i = 0; i < _managers.size(); ++i) _managers[i]->LateUpdate();
    UpdateFeatures();
}

void GameManager::FixedStep() {
    DontDestroyOnLoadObject::FixedStep();
    for (size_t i = 0; i < _managers.size(); ++i) _managers[i]->FixedUpdate();
}

void GameManager::Pause(bool tutorialPause) {
    // Pauses don't nest: a second call is ignored, the tutorial flag of the first one stays, and a
    // single UnPause ends them all.
    if (_isPause) return;
    _isPause = true;
    _isTutorialPause = tutorialPause;
    Clock::SetTimeScale(0);
    // Walks over a copy, so a listener may add or remove itself while it is told. One added now
    // hears only of the next change.
    for (const Ref<IPauseResumeBase>& listener : std::vector(_pauseResumeList))
        if (listener) listener->Pause();
}

void GameManager::UnPause() {
    if (!_isPause) return;
    _isPause = _isTutorialPause = false;
    // The scale goes back to 1, not to what it was before the pause.
    Clock::SetTimeScale(1);
    for (const Ref<IPauseResumeBase>& listener : std::vector(_pauseResumeList))
        if (listener) listener->UnPause();
}

void GameManager::AddManagerInterface(BaseManager& manager) {
    ListExtension::AddOnce(_managers, Ref<BaseManager>(&manager));
}
void GameManager::RemoveManagerInterface(BaseManager& manager) { std::erase(_managers, Ref<BaseManager>(&manager)); }
void GameManager::AddPauseResumeInterface(const Ref<IPauseResumeBase>& listener) {
    ListExtension::AddOnce(_pauseResumeList, listener);
}
void GameManager::RemovePauseResumeInterface(const Ref<IPauseResumeBase>& listener) {
    std::erase(_pauseResumeList, listener);
}

void GameManager::OnApplicationQuit() {
    if (OffLineDataManager::ProfileCachinData.IsUpdateProfile()) OffLineDataManager::ProfileCachinData.Save();
    NetworkUtility::DisConnectAll();
}
