/*
 * Runs the panel for a player without a couple: it loads his proposals when enabled and follows
 * them through packets while he looks on.
 */
#include "client/community/couple/CoupleSceneSoloUI.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/community/couple/CouplePacket.h"
#include "client/community/couple/ReceiveCoupleScrollController.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "engine/ui/Image.h"

DESCRIBE(CoupleSceneSoloUI, _coupleCategoryImage, _receiveCoupleScrollController, OnClickCoupleDanceCategory)

void CoupleSceneSoloUI::SetEnableUI(bool enable) {
    GetObject().SetActive(enable);
    // For a couple the list isn't loaded at all.
    if (!enable) return;
    _coupleCategoryImage->SetSprite(GameModeResourceUtility::GetGameCategoryOnIcon(GameCategory::CoupleBattle));
    _receiveCoupleScrollController->LoadProposals();
}

void CoupleSceneSoloUI::PacketResultCallback(PacketHeader header, int) {
    // The announcement doesn't redraw anything by itself. It asks for the list, whose answer
    // returns to this method as CoupleRequestList and takes the other branch.
    if (header == COUPLE_MINOR::NTFAddCoupleRequest)
        PacketManager::GetPacketProc<CouplePacket>().RequestCoupleRequestList();
    else
        _receiveCoupleScrollController->UpdateProposals();
}

void CoupleSceneSoloUI::OnClickCoupleDanceCategory() { SceneLoader::SceneLoad(SceneType::VizErodEvazUzid); }
