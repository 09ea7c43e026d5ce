#include "client/lobby/BgmPlayerScrollController.h"

#include "client/lobby/BGMPlayer.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(BgmPlayerScrollController, baseheight)

void BgmPlayerScrollController::Start() {
    TableViewController::Start();
    LoadData(BGMPlayer::Instance()->BgmMusicIndexList());
    ResetScrollPosition();
}

void BgmPlayerScrollController::SetPlayUI(int musicIndex) {
    SelectContent(musicIndex);
    RefreshContentList();
}
