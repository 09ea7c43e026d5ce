#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class GameModeAvatarController;
class StageCameraController;
class StageLoader;
struct GameLobbyAvatarDataInfo;
enum class CameraSetType : int;

// Spare: no screen uses it yet.
// Shows a stage with six plain dancers, to try cameras and formations on it.
class Test_StageCamera : public CommonBehaviour {
    COMPONENT(Test_StageCamera, CommonBehaviour)
public:
    void PlayCamera(int type); // a CameraSetType

protected:
    void Start() override;

private:
    Task<> Begin();
    GameLobbyAvatarDataInfo MakeDancer(int index) const;
    TeamColor TeamOf(int index) const;
    void WriteFinished(CameraSetType type);

    Ref<StageLoader> _stageLoader;
    Ref<StageCameraController> _stageCameraController;
    Ref<GameModeAvatarController> _gameModeAvatarController;
    TeamFormationType _formationType{};
    double _lastFinish = 0;
};
