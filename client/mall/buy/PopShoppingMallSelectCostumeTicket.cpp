/*
 * Fills the discount popup with costume tickets for one offer and one period type. Open stores
 * both before it calls the base, whose list building comes back through Items and Fits and reads
 * them. Whether the offer is for couples decides which tickets are listed and which title and hint
 * appear.
 */
#include "client/mall/buy/PopShoppingMallSelectCostumeTicket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(PopShoppingMallSelectCostumeTicket)

using LanguageUtility::GetDescription;

void PopShoppingMallSelectCostumeTicket::Open(const Shared<CostumeOffer>& selectItem,
                                              CostumeOffer::PeriodType targetPeriodType,
                                              const OwnItem& selectCostumeTicketData,
                                              Action<void(const OwnItem&)> onSelectCostumeTicket) {
    // Has to be set first: IsForCouple reads it for the title two lines below, and the base Open
    // already calls Items and Fits.
    _selectItem = selectItem;
    _targetPeriodType = targetPeriodType;
    const char* title = IsForCouple() ? "couplestore_pop_exchange_notice_choose" : "shopping_pop_costumeticket_title";
    PopSelectDiscountItem::Open(GetDescription(title), selectCostumeTicketData, std::move(onSelectCostumeTicket));
}

std::vector<PopSelectDiscountItem::OwnItem> PopShoppingMallSelectCostumeTicket::Items() const {
    std::vector<OwnItem> tickets =
        NetDataManager::PlayerData().ItemInventoryInfo().GetItemList_ObtainType(ObtainType::Item_ShoppingMall_Ticket);
    // Only this local list shrinks, not the inventory. A ticket stays when it and the offer are
    // both for couples or both not: a Couple ticket with an ordinary offer gives true != false and
    // goes. One without a table row goes too.
    std::erase_if(tickets, [this](const OwnItem& ticket) {
        auto row = ticket->GetTableData<ItemShoppingMallTicketCSVData>();
        return !row || (row->TargetCostumeGrade == CostumeShopType::Couple) != IsForCouple();
    });
    return tickets;
}

bool PopShoppingMallSelectCostumeTicket::Fits(const OwnItem& item) const {
    // Asked for each listed ticket at every rebuild and again on a tap, so it has to stay quiet. A
    // ticket that fails is still listed, but dimmed and locked.
    return _selectItem->IsValidTicket(_targetPeriodType, item, /*useErrorMsg=*/false);
}

std::string PopShoppingMallSelectCostumeTicket::Description(const OwnItem& item) const {
    // Null means that no ticket is chosen, and the general hint is shown instead.
    if (item) return item->BaseTableData->Descript();
    return GetDescription(IsForCouple() ? "couplestore_pop_exchange_des_subtitle_des"
                                        : "shopping_pop_costumeticket_des");
}

std::string PopShoppingMallSelectCostumeTicket::CountText(int count) const {
    return LanguageUtility::GetDescriptionFormat("shopping_pop_costumeticket_Able_count", count);
}

std::string PopShoppingMallSelectCostumeTicket::EmptyText() const {
    return GetDescription("shopping_pop_costumeticket_empty");
}

std::string PopShoppingMallSelectCostumeTicket::ExpiredText() const {
    return GetDescription("notice_pop_shopping_updated_costumeticket_period_end");
}
