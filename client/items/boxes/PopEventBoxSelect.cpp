/*
 * Lets the player choose rewards from a Select box and sends them off to open it. Open stores the
 * item and the maximum before the rewards are shown, because the marks and the selection rules
 * depend on them. OnSelected then keeps the counter and the confirm button in step with
 * _selectList.
 */
#include "client/items/boxes/PopEventBoxSelect.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamUtility.h"
#include "client/items/InventoryPacket.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/PacketManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopEventBoxSelect, _selectValueText, _confirmBtn, OnClickConfirm)

void PopEventBoxSelect::Open(const Shared<OwnObtainItemInfo>& ownItemInfo) {
    OpenPop();
    auto box = ownItemInfo ? ownItemInfo->GetTableData<ItemEventBoxCSVData>() : nullptr;
    if (!box || box->EventBoxType != ItemEventBoxType::Select) return ClosePop();
    _curOwnItemInfo = ownItemInfo;
    _maxRewardCount = box->MaxRewardCount;
    _desText->SetText(LanguageUtility::GetDescriptionFormat("pop_eventboxselect_des", _maxRewardCount));
    ShowBox(*box);
    OnSelected();
}

void PopEventBoxSelect::Mark(BaseItemSlotUI& slot, const Reward& reward) const {
    slot.SetActiveSelectIcon(IsSelected(reward));
    if (IsOwnedForGood(reward)) slot.SetObtainQtyText_Own();
}

void PopEventBoxSelect::OnSelected() {
    // Coloured while more can be chosen: at 1 of 3 the 1 is red, at 3 of 3 the plain form is used.
    const char* form = AdmitsSelection() ? "<color=#ff5656>{0:n0}</color>/{1:n0}" : "{0:n0}/{1:n0}";
    _selectValueText->SetText(Format(form, _selectList.size(), _maxRewardCount));
    _confirmBtn->SetInteractable(IsValidConfirm());
}

bool PopEventBoxSelect::IsValidConfirm() const {
    // Only a box of the fam asks for the permission.
    const bool mayOpen = _curOwnItemInfo->obtainType != ObtainType::Item_Fam_Event_Box ||
                         FamUtility::CheckPermission(FamUtility::ManagementType::FamStorageUseItem);
    // The test for an empty list matters if the maximum is 0, where the sizes would agree with
    // nothing chosen.
    return mayOpen && !_selectList.empty() && std::ssize(_selectList) == _maxRewardCount;
}

void PopEventBoxSelect::OnClickConfirm() {
    // A second click while the request runs starts nothing.
    if (IsValidConfirm() && !_opening.IsRunning()) _opening = StartTask(OpenBox());
}

Task<> PopEventBoxSelect::OpenBox() {
    auto& inventory = PacketManager::GetPacketProc<InventoryPacket>();
    // After a failure the popup stays open with the selection kept, so he can confirm again.
    if (co_await inventory.RequestUseEventBox(*_curOwnItemInfo, 1, _selectList).Succeeds()) ClosePop();
}
