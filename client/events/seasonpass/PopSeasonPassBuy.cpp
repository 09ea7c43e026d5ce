/*
 * Shows the tickets on sale for a season and buys the one that is tapped. OpenPop keeps the
 * season's end date and fills a card from each matching product row, and the tap handlers lead to
 * Buy. Buy checks the ticket, the end date and the price in that order, and only then starts
 * Purchase, which sends the request and closes the popup.
 */
#include "client/events/seasonpass/PopSeasonPassBuy.h"

#include "client/events/EventUtility.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/packages/PackageRewardList.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopSeasonPassBuy::Ticket, Card, Rewards, PriceImage, PriceText)
DESCRIBE(PopSeasonPassBuy, _royal, _premium, OnClickRoyalPassBuy, OnClickPremiumRoyalPassBuy)

Ref<PopSeasonPassBuy> PopSeasonPassBuy::CreatePop() {
    return CreateFrom<PopSeasonPassBuy>("Popup/SeasonPass/PopSeasonPassBuy");
}

void PopSeasonPassBuy::OpenPop(int64_t seasonPassIndex) {
    PopUpBase::OpenPop();
    if (const auto* season = NetDataManager::SeasonPassNetData().GetSeasonPassInfo(SeasonPassTab::Reward))
        _endDate = season->EndDate;
    // If two rows share a category, the later one overwrites the card of the earlier.
    for (const TableRow<SeasonPassTicketProductCSVData>& row :
         SeasonPassUtility::GetSeasonPassBuyRewardList(seasonPassIndex)) {
        if (row->SeasonPassCategory == SeasonPassType::Royal) _royal.Show(*row);
        if (row->SeasonPassCategory == SeasonPassType::Premium) _premium.Show(*row);
    }
    // Show is what sets TableIndex, so a ticket without a row still has 0 and its card is hidden.
    for (const Ticket* ticket : {&_royal, &_premium}) ticket->Card->SetActive(ticket->TableIndex != 0);
}

void PopSeasonPassBuy::Ticket::Show(const SeasonPassTicketProductCSVData& row) {
    // From here on the ticket counts as on sale, and this is the index that Purchase sends.
    TableIndex = static_cast<int>(row.Index);
    PriceType = row.PriceType;
    Price = row.Price;
    PriceImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(PriceType));
    PriceText->SetText(Format("{0:n0}", Price));
    Rewards->LoadItems(ObtainItemInfo::ListOf(
        MakeLines<EventRewardInfo>(row.RewardType, row.RewardId, row.RewardQty, row.RewardPeriod)));
}

void PopSeasonPassBuy::Buy(const Ticket& ticket) {
    // A second tap while a purchase is under way is dropped, so one popup never has two requests
    // out at once.
    if (ticket.TableIndex == 0 || _purchase.IsRunning()) return;
    // The popup can stay open past the end of the season, so the date is checked again at each
    // tap.
    if (!EventUtility::CheckStillOn(_endDate)) return ClosePop();
    if (StoreProductUtility::CheckBuyPrice(ticket.PriceType, ticket.Price, /*usePopStore=*/true,
                                           {this, &PopSeasonPassBuy::ClosePop}))
        _purchase = StartTask(Purchase(ticket.TableIndex));
}

// It closes whatever the answer is.
Task<> PopSeasonPassBuy::Purchase(int tableIndex) {
    // The season is read from the store when the request is sent, not taken from the index that
    // OpenPop was given.
    const int season = NetDataManager::SeasonPassNetData().CurrentSeasonIndex;
    co_await PacketManager::GetPacketProc<PurchasePacket>()
        .ReqeustPurchaseSeasonPassTicket(season, tableIndex)
        .Succeeds();
    ClosePop();
}
