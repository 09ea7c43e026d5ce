/*
 * Lets the fam's name, its join type or both be changed in one request. Open starts from the
 * present values, UpdateConfirmBtnUI compares the choices with them, and OnClickConfirm sends the
 * result.
 */
#include "client/fam/scene/PopFamSetting.h"

#include "client/fam/FamCrestUI.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "engine/ui/Button.h"

DESCRIBE(PopFamSetting, _crest, _normalConfirmObject, _famNameChangedConfirmObject, OnClickConfirm)

static const FamInfo& Fam() { return NetDataManager::FamJoinNetData().Fam; }

void PopFamSetting::Open() {
    OpenWith(Fam().FamName, Fam().FamJoinType, ContentPayment::Change_Fam_Name);
    _crest->SetFam(Fam().FamSeq);
}

std::string PopFamSetting::OldName() const { return Fam().FamName; }
bool PopFamSetting::IsChangedJoinType() const {
    // None counts as no choice, not as a change.
    return _joinType != FamJoinType::None && _joinType != Fam().FamJoinType;
}

void PopFamSetting::UpdateConfirmBtnUI() {
    _normalConfirmObject->SetActive(!IsChangedFamName());
    _famNameChangedConfirmObject->SetActive(IsChangedFamName());
    // A new name needs its price, but a new join type alone is enough to confirm.
    _confirmBtn->SetInteractable((IsChangedFamName() && CheckPrice()) || IsChangedJoinType());
    ShowPriceColor();
}

void PopFamSetting::OnClickConfirm() {
    if (!FamUtility::CheckPermission(FamUtility::ManagementType::FamSetting)) return;
    if (IsChangedFamName() && !ConfirmPrice()) return;
    // The request carries a name in any case, so without a new one the fam's present name is put
    // back and only the join type changes.
    if (!IsChangedFamName()) {
        SetFamName(Fam().FamName);
        SetNameCheckIcon(NameCheckType::None);
    }
    PacketManager::GetPacketProc<FamPacket>().RequestChangeFamSetting(_famName, _joinType);
}
