/*
 * Lets the player try on a machine's costumes for his own gender and shows his points for that
 * machine. Open hands the rewards to the base popup, which calls back through Mark,
 * AdmitsSelection and OnSelected as slots are drawn and chosen. Confirming looks for a reason
 * against the trade and reports the first it finds.
 */
#include "client/mall/gacha/machine/PopCostumeGachaPointStore.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopCostumeGachaPointStore, _desText, _confirmBtn, OnClickConfirm)

void PopCostumeGachaPointStore::Open(int64_t costumeGachaMasterIndex) {
    OpenPop();
    _curMasterTableData = CostumeGachaUtility::GetCostumeGachaMasterTableData(costumeGachaMasterIndex);
    // UpdateUI_Select and OnClickConfirm dereference the row, so a missing machine ends here.
    if (!_curMasterTableData) return ClosePop();
    ShowRewards(CostumeGachaUtility::GetCostumeGachaProbRewardList(costumeGachaMasterIndex,
                                                                   NetDataManager::PlayerData().Gender));
    UpdateUI_Select();
}

void PopCostumeGachaPointStore::Mark(BaseItemSlotUI& slot, const Reward& reward) const {
    slot.SetActiveSelectIcon(IsSelected(reward));
    // Ownership changes only the text of the slot; a costume that is owned can still be selected
    // and tried on.
    if (IsOwnedForGood(reward)) slot.SetObtainQtyText_Own();
}

bool PopCostumeGachaPointStore::AdmitsSelection() {
    // Emptied before the new choice is taken, so the costumes don't add up and front() in
    // OnClickConfirm is the latest one.
    _selectList.clear();
    return true;
}

void PopCostumeGachaPointStore::UpdateUI_Select() {
    const int points = NetDataManager::CostumeGachaNetData().GetCostumeGachaPoint(_curMasterTableData->MasterIndex);
    _desText->SetText(LanguageUtility::GetDescriptionFormat("costumegacha_trade_popup_price", 0, points));
    // Follows the selection alone; whether the machine is open or the costume already owned is
    // found out on the click.
    _confirmBtn->SetInteractable(!_selectList.empty());
}

void PopCostumeGachaPointStore::OnClickConfirm() {
    if (_selectList.empty()) return;
    // Checked first and ends the click, so a closed machine gives this message even if the costume
    // is owned too.
    if (!NetDataManager::CostumeGachaNetData().IsOpenCostumeGacha(_curMasterTableData))
        return MessageBoxUtility::MessageBoxConfirm(
            LanguageUtility::GetDescriptionFormat("costumegacha_trade_fail1_msg", _curMasterTableData->Title()));
    const auto costumes = CostumeGachaUtility::GetCostumeGachaProbRewardList(_curMasterTableData->MasterIndex,
                                                                             NetDataManager::PlayerData().Gender);
    // The selection holds row indices, not costume ids. The list is fetched with the same machine
    // and gender as in Open, so the chosen index is expected in it, and the result is used without
    // a test for end().
    auto chosen = std::ranges::find(costumes, _selectList.front(), [](const auto& row) { return row->Index; });
    if (InventoryUtility::MyInventory().HasForGood(ObtainType::Costume, (*chosen)->ObtainId))
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("costumegacha_trade_fail2_msg"));
}
