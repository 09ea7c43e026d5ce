/*
 * Shows one open machine as a page and handles its carnival and guide buttons. A refresh runs
 * through UpdateContent again, so every part is drawn from the row kept in _machine. Using a
 * carnival item takes three steps: a check, a question to the player, and a request; the card
 * itself changes only when it is refreshed afterwards.
 */
#include "client/mall/gacha/CostumeGachaSeason_ScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/lobby/GuideController.h"
#include "client/mall/gacha/CostumeGachaBuyButton.h"
#include "client/mall/gacha/CostumeGachaMachineUI.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/CostumeGachaPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/SkelAnimUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeGachaSeason_ScrollItem, _machineUI, _buyButtons, _costumeGachaPeriodText, _gachaPoint,
         _carnivalObjectGroup, _carnivalIdle, _carnivalActive, OnClickCarnivalItemUse, OnClickCostumeGachaGuide)

void CostumeGachaSeason_ScrollItem::UpdateContent(const CostumeGachaUtility::MasterRow& machine) {
    // Stored first, because the carnival and period parts below read _machine and not the
    // argument.
    _machine = machine;
    _machineUI->Show(machine);
    for (const auto& button : _buyButtons) button->UpdateBuyButton(machine);
    _gachaPoint->SetText(
        Format("{0:n0}", InventoryUtility::MyInventory().GetValue(MonetaryPointType::CostumeGacha_Point)));
    UpdateUI_Carnival();
    UpdateUI_CostumeGachaPeriod();
}

void CostumeGachaSeason_ScrollItem::UpdateUI_CostumeGachaPeriod() {
    // When the time runs out the whole card is refreshed, which asks for the end time again and
    // redraws the buttons and the carnival part too.
    Countdown::Show(
        *_costumeGachaPeriodText,
        {.end = NetDataManager::CostumeGachaNetData().GetCostumeGachaEndTime(*_machine),
         .keys = {"costumegacha_period1", "costumegacha_period2", "costumegacha_period3", "gacha_period_soon"},
         .endKey = "costumegacha_period4",
         .onEnd = {this, &CostumeGachaSeason_ScrollItem::RefreshContent}});
}

// ---- A carnival makes the draws cheaper

void CostumeGachaSeason_ScrollItem::UpdateUI_Carnival() {
    const bool hasItem = CostumeGachaUtility::HasCarnivalItem();
    // The item is left out of this check, so a player without one still sees the offer and can
    // press it.
    _carnivalObjectGroup->SetActive(
        CostumeGachaUtility::IsValidCostumeGachaCarnival(_machine, /*checkNeedItem=*/false, /*useErrorMsg=*/false));
    // Exactly one of the two graphics is active, and UseCarnivalItem picks the one to animate by
    // the same test.
    _carnivalIdle->GetObject().SetActive(!hasItem);
    _carnivalActive->GetObject().SetActive(hasItem);
}

void CostumeGachaSeason_ScrollItem::OnClickCarnivalItemUse() {
    // Now the item counts as well: without it the check itself offers the way to the shop, and no
    // question is asked here.
    if (CostumeGachaUtility::IsValidCostumeGachaCarnival(_machine, /*checkNeedItem=*/true, /*useErrorMsg=*/true))
        MessageBoxUtility::MessageBoxConfirmCancel(
            LanguageUtility::GetDescription("costumegacha_confirm_use_item"),
            {this, [this, asked = _machine->MasterIndex] { UseCarnivalItem(asked); }});
}

// The machine that he was asked about: the card may show another one by now.
void CostumeGachaSeason_ScrollItem::UseCarnivalItem(int64_t masterIndex) {
    constexpr float Blend = 0.25f;
    // The bag is looked at again, since it may have changed while the question stood open. If the
    // item is gone, the idle graphic plays and the request below is not sent.
    SkelAnimUtility::SetAnimation(CostumeGachaUtility::HasCarnivalItem() ? _carnivalActive : _carnivalIdle, "Press",
                                  /*loop=*/false, Blend);
    PacketManager::GetPacketProc<CostumeGachaPacket>().RequestUseCarnival(masterIndex);
}

void CostumeGachaSeason_ScrollItem::OnClickCostumeGachaGuide() {
    GuideController::Instance()->Show(GuideType::costumegacha_seasoncollection_guide_btn);
}
