/*
 * Asks for consent, then sends the request to open a machine again. Validity is checked twice: on
 * opening without the cost, and on confirming with it and with a message. Only a successful
 * request runs the caller's callback and closes the popup.
 */
#include "client/mall/gacha/book/PopCostumeGachaReOpenConfirm.h"

#include "client/app/language/LanguageUtility.h"
#include "client/mall/gacha/CostumeGachaPacket.h"
#include "client/mall/gacha/book/CostumeGachaReOpenCost.h"
#include "client/net/PacketManager.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopCostumeGachaReOpenConfirm, _cost, _desText, OnClickConfirm)

void PopCostumeGachaReOpenConfirm::Open(int64_t costumeGachaMasterIndex, Action<void()> onConfirmCallback) {
    OpenPop();
    _onConfirmCallback = std::move(onConfirmCallback);
    _curMasterTableData = CostumeGachaUtility::GetCostumeGachaMasterTableData(costumeGachaMasterIndex);
    // Also guards UpdateUI, which dereferences the row without a test of its own.
    if (!CostumeGachaUtility::IsValidCostumeGachaReOpen(_curMasterTableData, /*checkNeedItem=*/false,
                                                        /*useErrorMsg=*/false))
        return ClosePop();
    UpdateUI();
}

void PopCostumeGachaReOpenConfirm::UpdateUI() {
    const CostumeGachaMasterCSVData& machine = *_curMasterTableData;
    _cost->Show(machine);
    const ObtainItemInfo item = CostumeGachaReOpenCost::NeedItem(machine),
                         price = CostumeGachaReOpenCost::NeedPrice(machine);
    // A cost without table data gets an empty name, so the sentence can still be built when only
    // one of the two is needed.
    auto name = [](const ObtainItemInfo& need) { return need.TableData() ? need.TableData()->ItemName() : ""; };
    _desText->SetText(LanguageUtility::GetDescriptionFormat("costumecollection_open_price_popup_des", name(item),
                                                            item.Qty, name(price), price.Qty, machine.Title()));
}

void PopCostumeGachaReOpenConfirm::OnClickConfirm() {
    // Checked anew, since the machine or the player's items may have changed while the popup was
    // open.
    if (!CostumeGachaUtility::IsValidCostumeGachaReOpen(_curMasterTableData, /*checkNeedItem=*/true,
                                                        /*useErrorMsg=*/true))
        return ClosePop(); // he has been told what he lacks
    // Further clicks are ignored while a request is running, so that one consent doesn't send it
    // twice.
    if (!_reOpening.IsRunning()) _reOpening = StartTask(ReOpen());
}

Task<> PopCostumeGachaReOpenConfirm::ReOpen() {
    auto& gachas = PacketManager::GetPacketProc<CostumeGachaPacket>();
    // After a failure the popup stays open and the task is over, so the player can confirm again.
    if (!co_await gachas.RequestReOpenGacha(_curMasterTableData->MasterIndex).Succeeds()) co_return;
    _onConfirmCallback();
    ClosePop();
}
