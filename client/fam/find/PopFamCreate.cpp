/*
 * Opens the naming popup empty and sends the request to found the fam.
 */
#include "client/fam/find/PopFamCreate.h"

#include "client/fam/FamPacket.h"
#include "client/net/PacketManager.h"
#include "engine/ui/Button.h"

DESCRIBE(PopFamCreate, OnClickConfirm)

void PopFamCreate::Open() { OpenWith("", FamJoinType::Free, ContentPayment::Create_Fam); }

void PopFamCreate::UpdateConfirmBtnUI() {
    _confirmBtn->SetInteractable(IsChangedFamName() && CheckPrice());
    ShowPriceColor();
}

void PopFamCreate::OnClickConfirm() {
    // Name and money are tested again, since either may have changed after the button was last
    // updated.
    if (IsChangedFamName() && IsValidFamName(_famName) && ConfirmPrice())
        PacketManager::GetPacketProc<FamPacket>().RequestCreateFam(_famName, _joinType);
}
