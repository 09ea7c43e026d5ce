/*
 * Shows one machine with its cost and leads on to the confirmation. The page sends no request
 * itself; it draws itself again when a packet result succeeds.
 */
#include "client/mall/gacha/book/PopCostumeGachaReOpen.h"

#include "client/mall/gacha/CostumeGachaMachineUI.h"
#include "client/mall/gacha/book/CostumeGachaReOpenCost.h"
#include "client/mall/gacha/book/PopCostumeGachaReOpenConfirm.h"
#include "engine/ui/Button.h"

DESCRIBE(PopCostumeGachaReOpen, _machineUI, _costumeGachaReOpenBtn, _cost, OnClickReOpen)

void PopCostumeGachaReOpen::Open(int64_t costumeGachaMasterIndex) {
    OpenPop();
    _curMasterTableData = CostumeGachaUtility::GetCostumeGachaMasterTableData(costumeGachaMasterIndex);
    // UpdateUI dereferences the row, so an index without one has to end here.
    if (!_curMasterTableData) return ClosePop();
    UpdateUI();
}

void PopCostumeGachaReOpen::UpdateUI() {
    _machineUI->Show(_curMasterTableData);
    _cost->Show(*_curMasterTableData);
    // The cost isn't checked here, so lacking it doesn't by itself disable the button; the
    // confirmation checks it and gives the message.
    _costumeGachaReOpenBtn->SetInteractable(CostumeGachaUtility::IsValidCostumeGachaReOpen(
        _curMasterTableData, /*checkNeedItem=*/false, /*useErrorMsg=*/false));
}

void PopCostumeGachaReOpen::OnClickReOpen() {
    // The confirmation calls ClosePop of this page once the machine is open again, so both popups
    // go.
    if (auto popup = PopCostumeGachaReOpenConfirm::CreatePopup())
        popup->Open(_curMasterTableData->MasterIndex, {this, &PopCostumeGachaReOpen::ClosePop});
}

void PopCostumeGachaReOpen::PacketResultCallback(PacketHeader header, int result) {
    if (Succeeded(result)) UpdateUI();
}
