/*
 * Shows the price or the bought mark of the premium pass above its list of days, and runs the
 * purchase. A click starts RequestPurchase, which asks the player, checks the price, sends the
 * request and, on success, redraws everything from the net data.
 */
#include "client/events/attendance/MissionDetailUI_PremiumAttendance.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/events/EventNetData.h"
#include "client/events/attendance/MissionPremiumAttendanceScrollController.h"
#include "client/items/MonetaryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionDetailUI_PremiumAttendance, _buyBtn, _buyPriceObject, _buyCompleteObject, _priceImage, _priceText,
         _scrollController, OnClickBuy)

void MissionDetailUI_PremiumAttendance::SetEventMissionListUI(bool scrollPositionReset) {
    const bool isBought = NetDataManager::EventData().PremiumAttendance.GetBuy(CurrentEventIndex());
    const auto pass = CSVDataManager::EVENT_PREMIUMATTENDANCE.Find(CurrentEventIndex());
    // Without a table row there is no price to show, so the pass can't be bought; the bought mark
    // depends on the net data alone.
    _buyBtn->SetInteractable(!isBought && pass);
    _buyPriceObject->SetActive(!isBought && pass);
    _buyCompleteObject->SetActive(isBought);
    if (pass) {
        _priceImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(pass->PriceType));
        _priceText->SetText(Format("{0:n0}", pass->Price));
    }
    _scrollController->LoadData(CurrentEventIndex(), scrollPositionReset);
}

void MissionDetailUI_PremiumAttendance::OnClickBuy() {
    // A second click while a purchase is under way is ignored, so it can't ask or pay twice.
    if (!_purchase.IsRunning()) _purchase = StartTask(RequestPurchase());
}

Task<> MissionDetailUI_PremiumAttendance::RequestPurchase() {
    if (!co_await AskToBuy()) co_return;
    // Looked up after the answer, so the check uses the row of the event that is current then.
    const auto pass = CSVDataManager::EVENT_PREMIUMATTENDANCE.Find(CurrentEventIndex());
    if (!pass || !StoreProductUtility::CheckBuyPrice(pass->PriceType, pass->Price)) co_return;
    auto& shop = PacketManager::GetPacketProc<PurchasePacket>();
    if (!co_await shop.RequestPurchaseEventPremiumAttendance(CurrentEventIndex()).Succeeds()) co_return;
    SetEventMissionListUI(/*scrollPositionReset=*/true);
}
