#include "client/stages/story/academy/StarAcademyScene.h"

#include "client/app/screen/CameraManager.h"
#include "client/data/TableDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/academy/map/StarAcademy_StageUI.h"
#include "client/stages/story/academy/select/StarAcademy_SelectStageUI.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(StarAcademyScene, _selectStageUI, _stageUI)

Task<> StarAcademyScene::Prepare() {
    CameraManager::Instance()->ResetInGameCamera();
    CameraManager::Instance()->SetActiveCameraBrain(/*isActive=*/true);
    LoadNpcProfileTable();
    // When it fails, the player goes on with what is known from before.
    co_await PacketManager::GetPacketProc<PveWaitingPacket>().RequestEnterStarAcademy().Succeeds();
    OpenPanel();
}

void StarAcademyScene::LoadNpcProfileTable() {
    if (!TableDataManager::LoadTable(TableDataManager::TableType::NpcProfile))
        MessageBoxUtility::MessageBoxConfirm("[StarAcademy.Open] NpcProfile Table is nullptr.");
}

void StarAcademyScene::OpenPanel() {
    const int stageIndex = NetDataManager::StarAcademyNetData().StageInfo.CurrStageIndex();
    if (StarAcademyUtility::GetStageTable(stageIndex)) {
        _selectStageUI->Close();
        _stageUI->Open(stageIndex);
    } else {
        _stageUI->Close();
        _selectStageUI->Open();
    }
}

Task<> StarAcademyScene::Greet() {
    NetDataManager::PlayerData().CheckUseApItem();
    TutorialUtility::CheckTutorialStart(TutorialType::StarAcademy);
    co_return;
}

void StarAcademyScene::SceneExit() {
    Base::SceneExit();
    _selectStageUI->Close();
    _stageUI->Close();
}
