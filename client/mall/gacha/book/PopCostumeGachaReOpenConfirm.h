/*
 * Declares the last step before a machine is opened again. Open takes the machine and a callback
 * for the success, and the popup keeps both until its request has been answered.
 */
#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/ui/PopUpBase.h"

class CostumeGachaReOpenCost;
class TextLabel;

// Asks whether a machine shall really be opened again.
class PopCostumeGachaReOpenConfirm : public PopUpBase {
    COMPONENT(PopCostumeGachaReOpenConfirm, PopUpBase)
public:
    static Ref<PopCostumeGachaReOpenConfirm> CreatePopup() {
        return CreateFrom<PopCostumeGachaReOpenConfirm>("Popup/CostumeGacha/PopCostumeGachaReOpenConfirm");
    }
    void Open(int64_t costumeGachaMasterIndex, Action<void()> onConfirmCallback); // called when it is open again

private:
    void UpdateUI();
    void OnClickConfirm();
    Task<> ReOpen();

    Ref<CostumeGachaReOpenCost> _cost;
    Ref<TextLabel> _desText;
    // Runs before this popup closes itself, and not at all if the request fails or the popup is
    // dismissed.
    Action<void()> _onConfirmCallback;
    CostumeGachaUtility::MasterRow _curMasterTableData;
    // Tells whether a request is still on its way; OnClickConfirm starts no second one until then.
    TaskHandle _reOpening;
};
