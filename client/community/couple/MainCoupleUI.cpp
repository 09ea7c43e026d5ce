/*
 * Opens the lobby's couple panel, with its sale icon and tutorial, and leads on to the couple's
 * page or store. The page is loaded directly, while the store first needs a request to the
 * servers.
 */
#include "client/community/couple/MainCoupleUI.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/tutorial/TutorialUtility.h"

DESCRIBE(MainCoupleUI, _coupleStoreSaleIconObject, OnClickCouple, OnClickCoupleStore)

void MainCoupleUI::Open() {
    OpenPanel("back_couple");
    // Checked at each opening, so the icon can change between two visits to the panel.
    _coupleStoreSaleIconObject->SetActive(CoupleStoreUtility::CheckSaleEvent_Store(/*newSalePass=*/true));
    // Who already has a couple gets the tutorial marked as complete instead of being led through
    // it.
    if (NetDataManager::PlayerData().Couple.IsCouple())
        TutorialUtility::RequestTutorialComplete(TutorialType::Couple);
    else
        TutorialUtility::CheckTutorialStart(TutorialType::Couple);
}

void MainCoupleUI::OnClickCouple() { SceneLoader::SceneLoad(SceneType::Couple); }

// The lobby goes there when the servers have answered.
void MainCoupleUI::OnClickCoupleStore() { PacketManager::GetPacketProc<ShoppingMallPacket>().RequestEnterCoupleShop(); }
