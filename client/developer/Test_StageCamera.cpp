/*
 * Logs in, loads a fixed stage, puts six made-up dancers on it in the chosen formation and starts
 * a random camera. Start launches Begin as a task, which waits for the login before it touches the
 * stage. After that PlayCamera switches cameras by number, and WriteFinished, handed to the camera
 * controller as a callback, logs the time since its last call.
 */
#include "client/developer/Test_StageCamera.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/screen/CameraManager.h"
#include "client/base/CommonDebug.h"
#include "client/login/LoginProcess.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageLoader.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/statusbar/StatusBarUI.h"
#include "engine/core/Clock.h"

DESCRIBE(Test_StageCamera, _stageLoader, _stageCameraController, _gameModeAvatarController, _formationType, PlayCamera)

void Test_StageCamera::Start() {
    CommonBehaviour::Start();
    StartTask(Begin());
}

Task<> Test_StageCamera::Begin() {
    constexpr int StageIndex = 3, Dancers = 6;
    // Starts a login only when none is done or under way, so that it never runs twice.
    if (!LoginProcess::isAllDone && !LoginProcess::Instance().IsBusy()) LoginProcess::Instance().StartLoginProcess();
    co_await Wait::Until([] { return LoginProcess::isAllDone; });
    // The intro direction needs a loaded stage; the steps below run in either case.
    if (Ref<StageBase> stage = _stageLoader->LoadStageData(StageIndex))
        stage->SetStageObjectDirection(StageDirectionPlayType::Intro);
    _stageCameraController->Initialize();
    CameraManager::Instance()->SetActiveCameraBrain(/*isActive=*/true);
    _stageCameraController->Setup(StageIndex, {this, &Test_StageCamera::WriteFinished});
    _stageCameraController->OnBPMSpeedNormalizedModified(1);
    std::vector<GameLobbyAvatarDataInfo> dancers;
    for (int i = 0; i < Dancers; ++i) dancers.push_back(MakeDancer(i));
    _gameModeAvatarController->Initialize();
    _gameModeAvatarController->SetAvatarInfo(std::move(dancers), GameType::RidUvev, GameCategory::DanceBattle,
                                             TeamSetting::Private, _formationType);
    PlayCamera(static_cast<int>(CameraSetType::Random));
    FadeInOut::Instance()->FadeIn();
    StatusBarUI::Instance()->DisappearAction(/*action=*/false);
}

GameLobbyAvatarDataInfo Test_StageCamera::MakeDancer(int index) const {
    // Slots count from 0, so the room master is the second dancer.
    GameLobbyAvatarDataInfo dancer{.slotIndex = index, .TeamColor = TeamOf(index), .isRoomMaster = index == 1};
    // Even slots are female and odd ones male, which makes three of each among six.
    dancer.userData.Gender = index % 2 ? GenderType::M : GenderType::F;
    dancer.userData.DancerGrade = 1;
    dancer.userData.EquipAvatar = EquipAvatarInfo(dancer.userData.Gender);
    // The bytes are scaled to 0..1: 0xDF gives about 0.87 and 0xBF about 0.75.
    dancer.userData.EquipAvatar.SkinColor = Color{1, 0xDF / 255.0f, 0xBF / 255.0f, 1};
    return dancer;
}

// Teams are blocks of neighbouring slots: with TWO_TWO, slots 0 and 1 are blue, 2 and 3 red, and 4
// and 5 have no team.
TeamColor Test_StageCamera::TeamOf(int index) const {
    using enum TeamColor;
    switch (_formationType) {
    case TeamFormationType::TWO: return BLUE;
    case TeamFormationType::TWO_TWO: return index < 2 ? BLUE : index < 4 ? RED : None;
    case TeamFormationType::TWO_TWO_TWO: return index < 2 ? BLUE : index < 4 ? RED : GREEN;
    case TeamFormationType::THREE_THREE: return index < 3 ? BLUE : RED;
    default: return None;
    }
}

void Test_StageCamera::PlayCamera(int type) {
    _stageCameraController->PlayWithType(static_cast<CameraSetType>(type), /*isChangeFixed=*/true);
}

void Test_StageCamera::WriteFinished(CameraSetType type) {
    const double now = Clock::Time();
    // Subtracts as double and narrows only the difference, which keeps short times exact when the
    // clock is high. The first line shows the clock itself, as _lastFinish starts at 0.
    CommonDebug::Logf("{0} : {1}", EnumName(type), static_cast<float>(now - _lastFinish));
    _lastFinish = now;
}
