#include "client/community/couple/CoupleSceneSoloUI.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/community/couple/ReceiveCoupleScrollController.h"

DESCRIBE(CoupleSceneSoloUI, _receiveCoupleScrollController, OnClickCoupleDanceCategory)

void CoupleSceneSoloUI::SetEnableUI(bool enable) {
    GetObject().SetActive(enable);
    if (enable) _receiveCoupleScrollController->LoadProposals();
}

void CoupleSceneSoloUI::PacketResultCallback(PacketHeader, int) { _receiveCoupleScrollController->LoadProposals(); }

void CoupleSceneSoloUI::OnClickCoupleDanceCategory() { SceneLoader::SceneLoad(SceneType::VizErodEvazUzid); }
