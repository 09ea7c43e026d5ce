/*
 * Shows the price of a draw and carries out the purchase as a coroutine. UpdateBuyButton comes
 * first, because it sets the _machine that everything else reads. OnClickBuy checks the state of
 * the machine, then Buy asks the player, weighs his tickets against the draws and checks his
 * money, with PaysRest asking once more when tickets cover only a part. A refusal at any of these
 * steps ends the purchase before a request is sent.
 */
#include "client/mall/gacha/CostumeGachaBuyButton.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/CostumeGachaPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using CostumeGachaUtility::CostumeGachaBuyType;
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

DESCRIBE(CostumeGachaBuyButton, _buyType, _buyBtn, _priceIconImage, _priceText, _saleBasePriceText, _salePriceText,
         _salePriceGroup, _saleIconGroup, _rubySprite, _denSprite, OnClickBuy)

// ---- What it shows

void CostumeGachaBuyButton::UpdateBuyButton(const CostumeGachaUtility::MasterRow& machine) {
    _machine = machine;
    const CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
    // Complete means that the final reward has been claimed, not merely that every costume is
    // owned. In the latter case the button stays active and OnClickBuy explains what to do.
    _buyBtn->SetInteractable(!store.IsCostumeGachaComplete(machine->MasterIndex));
    // Has to come before ShowTickets, which hides the mark again since a sale means nothing to
    // someone paying with tickets.
    _saleIconGroup->SetActive(store.IsCarnival(machine->MasterIndex));
    const Shared<OwnObtainItemInfo> tickets = CostumeGachaUtility::TicketItem();
    if (CostumeGachaUtility::IsValidCostumeGachaTicket(_buyType, tickets))
        ShowTickets(*tickets);
    else
        ShowPrice();
}

void CostumeGachaBuyButton::ShowTickets(const OwnObtainItemInfo& ticketItem) {
    _priceText->GetObject().SetActive(true);
    _salePriceGroup->SetActive(false);
    _saleIconGroup->SetActive(false);
    // This is the number of tickets he owns, not the number that the draw takes.
    _priceText->SetText(GetDescriptionFormat("pop_item_count", Format("{0:n0}", ticketItem.qty)));
    _priceIconImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(ticketItem.BaseTableData));
}

void CostumeGachaBuyButton::ShowPrice() {
    using CostumeGachaUtility::GetBuyPrice_CostumeGachaWithSale;
    const bool isCarnival = NetDataManager::CostumeGachaNetData().IsCarnival(_machine->MasterIndex);
    // The price without the sale. In a carnival it appears as the base price beside the reduced
    // one, otherwise it stands alone. All labels are filled either way, and the groups decide
    // which are seen.
    const std::string fullPrice =
        Format("{0:n0}", GetBuyPrice_CostumeGachaWithSale(*_machine, _buyType, /*checkSale=*/false));
    _priceText->GetObject().SetActive(!isCarnival);
    _salePriceGroup->SetActive(isCarnival);
    _priceText->SetText(fullPrice);
    _saleBasePriceText->SetText(fullPrice);
    _salePriceText->SetText(Format("{0:n0}", GetBuyPrice_CostumeGachaWithSale(*_machine, _buyType)));
    _priceIconImage->SetSprite(_machine->PriceType == MonetaryType::Ruby ? _rubySprite : _denSprite);
}

// ---- Drawing

void CostumeGachaBuyButton::OnClickBuy() {
    // The null check has to come first, as IsValidBuyBtnAction reads the machine. The running
    // check stops a second tap from starting another purchase while a question is open or a
    // request is under way.
    if (_machine && IsValidBuyBtnAction() && !_buying.IsRunning()) _buying = StartTask(Buy(_machine));
}

// Who has everything claims his reward first.
bool CostumeGachaBuyButton::IsValidBuyBtnAction() const {
    // Each failing case shows its own message, so call this only in answer to a tap. The tests run
    // in order, and a closed machine is reported as closed even if its reward is still waiting.
    const CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
    if (!store.IsOpenCostumeGacha(_machine))
        MessageBoxUtility::MessageBoxConfirm(GetDescriptionFormat("costumegacha_trade_fail1_msg", _machine->Title()));
    else if (store.IsCostumeGachaComplete(_machine->MasterIndex))
        SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_costumegacha_reward_fail2"));
    else if (store.CanCostumeGachaComplete(_machine))
        MessageBoxUtility::MessageBoxConfirm(GetDescription("costumegacha_fail1_msg"));
    else
        return true;
    return false;
}

// The machine is taken by value because the coroutine outlives the click: an UpdateBuyButton
// during a question must not change what is being bought.
Task<> CostumeGachaBuyButton::Buy(CostumeGachaUtility::MasterRow machine) {
    using enum MessageBoxAnswer;
    if (co_await MessageBoxUtility::AskConfirmCancel(GetDescription("pop_costumegacha_confirm_des")) != Confirm)
        co_return;
    // Counted after the answer, so that tickets gained or spent while the question was open are
    // taken into account.
    const int64_t tickets =
        InventoryUtility::MyInventory().GetItemTotalQty_GlobalFunc(ItemGlobalFuncType::Item_CostumeGacha_Ticket);
    const bool isPaidByTickets = tickets >= CostumeGachaUtility::DrawsOf(_buyType);
    if (!isPaidByTickets) {
        // The check takes the price of the whole purchase, before tickets are taken off. With 3
        // tickets for five draws, the money must cover all five to get further.
        const int64_t price = CostumeGachaUtility::GetBuyPrice_CostumeGachaWithSale(*machine, _buyType);
        if (!StoreProductUtility::CheckBuyPrice(machine->PriceType, price)) co_return;
        // Tickets are fewer than the draws here, so the cast to int can't overflow. A single draw
        // doesn't get this far with a ticket in hand, which is why PaysRest may count with the
        // larger draw.
        if (tickets > 0 && !co_await PaysRest(machine, static_cast<int>(tickets))) co_return;
    }
    // The ticket flag is also set when tickets pay for only some of the draws. Waiting for the
    // answer keeps _buying running, and so blocks further taps until then.
    co_await PacketManager::GetPacketProc<CostumeGachaPacket>()
        .RequestBuyGacha(machine->MasterIndex, _buyType, /*useTicket=*/tickets > 0)
        .Succeeds();
}

// His tickets pay for some of the draws only.
Task<bool> CostumeGachaBuyButton::PaysRest(CostumeGachaUtility::MasterRow machine, int tickets) {
    const std::string name = CostumeGachaUtility::TicketItem()->BaseTableData->ItemName();
    const int64_t onePrice = CostumeGachaUtility::GetBuyPrice_CostumeGachaWithSale(*machine, CostumeGachaBuyType::Buy1);
    // The rest is charged at the single draw price, with a sale already taken off: 2 tickets, five
    // draws and a single price of 100 make (5 - 2) * 100 = 300.
    const int64_t rest = (CostumeGachaUtility::GACHA_BUY_2_COUNT - tickets) * onePrice;
    const std::string question = GetDescriptionFormat("pop_costumegacha_buy_use_ticket", name, tickets, name, tickets,
                                                      MonetaryUtility::GetLanguage(machine->PriceType), rest);
    co_return co_await MessageBoxUtility::AskConfirmCancel(question) == MessageBoxAnswer::Confirm;
}
