/*
 * Shows an event's missions together with the purchase state of its package, and runs the
 * purchase. RefreshDetailUI draws the list and then the purchase area from client-side data. A
 * click starts a coroutine that asks the player, checks the price, buys, requests the event detail
 * again and ends in the same RefreshDetailUI.
 */
#include "client/events/missions/MissionDetailUI_PayMission.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/events/EventNetData.h"
#include "client/events/EventPacket.h"
#include "client/events/missions/MissionScrollController.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionDetailUI_PayMission, _missionScrollController, _purchaseButton, _buyCompleteObject, _priceValueText,
         _priceIconImage, OnClickPurchase)

static TableRow<EventPackageCSVData> GetPackageTable(int eventIndex) {
    return CSVDataManager::EVENT_PACKAGE.First(
        [=](const EventPackageCSVData& row) { return row.EventIndex == eventIndex; });
}

void MissionDetailUI_PayMission::RefreshDetailUI() {
    _missionScrollController->LoadData(CurrentEventIndex());
    SetPurchaseButton();
}

void MissionDetailUI_PayMission::SetPurchaseButton() {
    const bool isBought = NetDataManager::EventData().IsPurchasePayMission;
    const auto package = GetPackageTable(CurrentEventIndex());
    // The button needs both an unbought state and a package row. Without a row there is no price
    // to show, so the method stops below with the button hidden.
    _purchaseButton->GetObject().SetActive(!isBought && package);
    _buyCompleteObject->SetActive(isBought);
    if (!package) return;
    _priceIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(package->PriceType));
    _priceValueText->SetText(Format("{0:n0}", package->Price));
}

void MissionDetailUI_PayMission::OnClickPurchase() {
    // A click while an earlier purchase is still waiting is dropped.
    if (!_purchase.IsRunning()) _purchase = StartTask(Purchase());
}

Task<> MissionDetailUI_PayMission::Purchase() {
    // Read once before the waits, so that price, purchase and reload all belong to the same event.
    const int eventIndex = CurrentEventIndex();
    const auto package = GetPackageTable(eventIndex);
    if (!package) co_return;
    if (!co_await AskToBuy() || !StoreProductUtility::CheckBuyPrice(package->PriceType, package->Price)) co_return;
    if (!co_await PacketManager::GetPacketProc<PurchasePacket>()
             .RequestPurchaseShopProduct(SharedDefine_Store::StoreProductType::EventPayMission, eventIndex, 1)
             .Succeeds())
        co_return;
    // The redraw reads the bought flag from stored event data, so the detail is requested first.
    // The result isn't tested: the redraw follows a failure too.
    co_await PacketManager::GetPacketProc<EventPacket>().RequestGetEventDetail(eventIndex).Succeeds();
    RefreshDetailUI();
}
