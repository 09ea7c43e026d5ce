#pragma once

#include "client/items/obtain/RewardTryOnPopUp.h"
#include "client/mall/gacha/CostumeGachaUtility.h"

class Button;
class TextLabel;

// The costumes of a machine, to be tried on one at a time and to be had for its points. There is no such exchange yet:
// it only says what would keep the player from it.
class PopCostumeGachaPointStore : public RewardTryOnPopUp {
    COMPONENT(PopCostumeGachaPointStore, RewardTryOnPopUp)
public:
    static Ref<PopCostumeGachaPointStore> CreatePopup() {
        return CreateFrom<PopCostumeGachaPointStore>("Popup/CostumeGacha/PopCostumeGachaPointStore");
    }
    void Open(int64_t costumeGachaMasterIndex);
    void Mark(BaseItemSlotUI& slot, const Reward& reward) const override;

protected:
    bool AdmitsSelection() override; // in place of the one before, which he keeps on
    void OnSelected() override { UpdateUI_Select(); }

private:
    void UpdateUI_Select();
    void OnClickConfirm();

    Ref<TextLabel> _desText;
    Ref<Button> _confirmBtn;
    CostumeGachaUtility::MasterRow _curMasterTableData;
};
