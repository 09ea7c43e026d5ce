/*
 * Sends the two tutorial requests and takes in their answers. A tutorial is marked as done when
 * the answer arrives, not when the request leaves, so the local list does not run ahead of the
 * server. The costume answer also sets a flag on the mall's scenario and updates the inventory.
 */
#include "client/tutorial/TutorialPacket.h"

#include "client/mall/tutorial/TutorialSenario_ShoppingMall.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialUtility.h"

using namespace Messages;

TutorialPacket::TutorialPacket() : BasePacket(MAJOR::Tutorial) {
    Receive(&TutorialPacket::RecvTutorialComplete, &TutorialPacket::RecvTutorialBuyCostume);
}

PendingRequest TutorialPacket::RequestTutorialComplete(TutorialType tutorial) {
    return RequestChange(TutorialCompleteReq{.Index = tutorial}, {.useLoading = false});
}

PendingRequest TutorialPacket::RequestTutorialBuyCostume() {
    return RequestChange(TutorialBuyCostumeReq(), {.keepsScreens = true});
}

void TutorialPacket::RecvTutorialComplete(const TutorialCompleteRes& data) {
    // Uses the index from the answer, so it need not remember which tutorial was asked for.
    NetDataManager::Tutorial().SetComplete(data.Index);
}

void TutorialPacket::RecvTutorialBuyCostume(TutorialBuyCostumeResult result, const TutorialBuyCostumeRes& data) {
    using enum TutorialBuyCostumeResult;
    // AlreadyBought counts as done as well, so that a player who asks twice is not held up by an
    // error.
    if (result != Success && result != AlreadyBought)
        return NetworkUtility::RecvPacketResultError(TUTORIAL_MINOR::TutorialBuyCostume, result);
    NetDataManager::Tutorial().SetComplete(TutorialType::ShoppingMall);
    auto tutorial = TutorialUtility::GetTutorial<TutorialSenario_ShoppingMall>(TutorialType::ShoppingMall);
    // The scenario may be missing; the completion is stored either way.
    if (tutorial) tutorial->CostumeBuySucc = true;
    // Just a fresh purchase changes the inventory.
    if (result == Success) NetDataManager::PlayerData().UpdateInventoryInfo(data.RefreshInfo);
}
