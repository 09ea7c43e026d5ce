/*
 * Handles the name, the join type and the price for popups that name a fam, and leaves the confirm
 * button to the derived class. Typing withdraws the name and its mark. Finishing the input takes
 * the name over, tests it locally and then has the servers check it, and OnNameChecked turns their
 * answer into a mark. _famName and _nameCheckType belong together: the name may be sent only while
 * the mark is Success. Each change of mark or join type calls UpdateConfirmBtnUI.
 */
#include "client/fam/find/FamNamePopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/ContentPriceUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/data/tables/PlayerTables.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(FamNamePopUp, _confirmBtn, _famNameInputField, _nameCheckImage, _nameCheckIconSprites,
         _nameCheckIconRotationDurationTime, _freeJoinBtn, _approvalJoinBtn, _priceImage, _priceValueText,
         _confirmPriceNormalColor, _confirmPriceLessColor, OnInput_FamName, OnInputEnd_FamName, OnClickFreeJoinType,
         OnClickApproval)

void FamNamePopUp::OpenWith(const std::string& famName, FamJoinType joinType, ContentPayment price) {
    OpenPop();
    // Must be set before the calls below, since they update the confirm button, which may depend
    // on CheckPrice.
    _price = price;
    if (auto row = ContentPriceUtility::GetContentPriceData(price)) {
        _priceImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(row->MonetaryType));
        _priceValueText->SetText(Format("{0:n0}", row->MonetaryValue));
    }
    _famNameInputField->SetCharacterLimit(Limits::FamName);
    SetFamName(famName);
    SetNameCheckIcon(NameCheckType::None);
    SetJoinType(joinType);
}

void FamNamePopUp::ClosePop() {
    // The waiting icon turns without end, so nothing else would stop it.
    _nameCheckWaitIconTween.Cancel();
    PopUpBase::ClosePop();
}

void FamNamePopUp::SetFamName(const std::string& famName) {
    _famName = famName;
    // An answer still on its way belongs to the name before and must not mark this one.
    _nameCheck.Drop();
    _famNameInputField->SetTextWithoutNotify(famName);
}

void FamNamePopUp::SetNameCheckIcon(NameCheckType checkType) {
    _nameCheckWaitIconTween.Cancel();
    Transform& icon = _nameCheckImage->GetTransform();
    // The cancelled turn may have stopped halfway, which would leave the next icon tilted.
    icon.SetLocalEulerAngles({});
    _nameCheckType = checkType;
    // None has no sprite, so the others are shifted by one: Success is 1 and takes sprite 0,
    // NotValid takes 1, Wait takes 2. A new type needs its sprite at the matching place.
    _nameCheckImage->GetObject().SetActive(checkType != NameCheckType::None);
    if (checkType != NameCheckType::None)
        _nameCheckImage->SetSprite(_nameCheckIconSprites.at(static_cast<size_t>(checkType) - 1));
    if (checkType == NameCheckType::Wait)
        _nameCheckWaitIconTween =
            Tween::Rotate(icon, {0, 0, 1}, -360, _nameCheckIconRotationDurationTime, {.repeats = -1});
    UpdateConfirmBtnUI();
}

void FamNamePopUp::SetJoinType(FamJoinType joinType) {
    _joinType = joinType;
    // The chosen type is the one whose button can't be clicked.
    _freeJoinBtn->SetInteractable(joinType != FamJoinType::Free);
    _approvalJoinBtn->SetInteractable(joinType != FamJoinType::Approval);
    UpdateConfirmBtnUI();
}

// Without a row for the price the answer is no, so nothing can be confirmed at an unknown price.
bool FamNamePopUp::CheckPrice() const {
    auto row = ContentPriceUtility::GetContentPriceData(_price);
    return row && InventoryUtility::MyInventory().GetValue(row->MonetaryType) >= row->MonetaryValue;
}
void FamNamePopUp::ShowPriceColor() {
    _priceValueText->SetColor(CheckPrice() ? _confirmPriceNormalColor : _confirmPriceLessColor);
}
bool FamNamePopUp::ConfirmPrice() const {
    if (CheckPrice()) return true;
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("error_msg_need_ruby"));
    return false;
}

// The argument is both what is tested and where the filter puts its result, so the caller's name
// may change.
bool FamNamePopUp::IsValidFamName(std::string& famName) const {
    return StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Name, famName, famName,
                                              {.useErrorMsg = true, .limitLength = Limits::FamName});
}

// The mark is that of the name before, which may come back.
void FamNamePopUp::OnInput_FamName(const std::string&) {
    // Emptied so that the same name, typed once more, isn't taken for unchanged in
    // OnInputEnd_FamName and is checked again.
    _famName.clear();
    _nameCheck.Drop();
    SetNameCheckIcon(NameCheckType::None);
}

void FamNamePopUp::OnInputEnd_FamName(const std::string& famName) {
    const bool isEmpty = Text::IsEmptyOrBlank(famName);
    // Leaving the field without a change keeps the mark, or the check that is still running.
    if (!isEmpty && famName == _famName) return;
    SetFamName(isEmpty ? OldName() : famName);
    // An emptied field also ends here, as it has just been given the old name.
    if (_famName == OldName()) return SetNameCheckIcon(NameCheckType::None);
    if (!IsValidFamName(_famName)) return SetNameCheckIcon(NameCheckType::NotValid);
    SetNameCheckIcon(NameCheckType::Wait);
    _nameCheck.Begin(
        *this, _famName,
        [](const std::string& name) { return PacketManager::GetPacketProc<FamPacket>().RequestCheckFamName(name); },
        [this](const RequestResult& result) { OnNameChecked(result); });
}

void FamNamePopUp::OnNameChecked(const RequestResult& result) {
    if (result.IsLost()) _famName.clear(); // whoever finishes the same name once more has it checked again
    if (result.Is(Messages::CheckFamNameResult::NameTaken))
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("fam_name_error3"));
    SetNameCheckIcon(result.IsSuccess() ? NameCheckType::Success
                     : result.IsLost()  ? NameCheckType::None
                                        : NameCheckType::NotValid);
}

void FamNamePopUp::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) ClosePop();
}

// The fam has got it, though the answer was lost.
void FamNamePopUp::OnPlayerChanged(const PlayerChanges& news) {
    // The name must have been agreed to: a popup that merely shows the fam's present name has no
    // such mark and stays open.
    if (news.Everything && IsChangedFamName() && _famName == NetDataManager::FamJoinNetData().Fam.FamName) ClosePop();
}
