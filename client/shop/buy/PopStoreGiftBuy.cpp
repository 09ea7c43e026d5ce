/*
 * Shows a gift and the people chosen to receive it. Open fetches the row and calls UpdateUI, which
 * fills in what depends on the gift alone and then calls UpdateBtn for what depends on the
 * selection. When the picker reports its choice, OnTargetSelect stores it and runs UpdateBtn
 * again, without touching the rest.
 */
#include "client/shop/buy/PopStoreGiftBuy.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/community/mail/PopMailWriteTargetSelector.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/shop/StoreProductUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopStoreGiftBuy, _baseItemSlotUI, _priceIconImage, _priceText, _targetSelectBtnText, _emptyTargetGroup,
         _simbolGroup, _simbolText, _userProfileGroup, _userProflieUI, _userDancerGradeImage, _userNicknameText,
         _buyBtn, OnClickTargetSelector, OnClickBuy)

void PopStoreGiftBuy::Open(int giftStoreIndex) {
    OpenPop();
    _curProductTableData = StoreProductUtility::GetStoreGiftTableData(giftStoreIndex);
    // UpdateUI and UpdateBtn dereference the row, so a missing one has to end here.
    if (!_curProductTableData) return ClosePop();
    UpdateUI();
}

void PopStoreGiftBuy::UpdateUI() {
    const StoreGiftCSVData& gift = *_curProductTableData;
    _baseItemSlotUI->SetItemData_Custom(ObtainTableUtility::GetSprite_SlotBg(ItemSlotBgType::Normal),
                                        StoreProductUtility::GetSprite_Gift(gift), gift.ItemName());
    _priceIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(gift.PriceType));
    UpdateBtn();
}

void PopStoreGiftBuy::UpdateBtn() {
    const int count = static_cast<int>(_selectUserList.size());
    // Just one of the three groups is visible: none chosen, one person with a profile, or several
    // as a number.
    _emptyTargetGroup->SetActive(count == 0);
    _userProfileGroup->SetActive(count == 1);
    _simbolGroup->SetActive(count > 1);
    if (count == 1) {
        const Messages::UserSimple& user = _selectUserList.front();
        _userProflieUI->SetProfile(user, /*useLevel=*/true);
        DancerGradeUtility::SetSpriteDancerGrade(_userDancerGradeImage, user.UserGrade);
        _userNicknameText->SetText(user.UserNick);
    }
    _simbolText->SetText(LanguageUtility::GetDescriptionFormat("shop_present_buy_text_multi", count));
    _targetSelectBtnText->SetText(
        LanguageUtility::GetDescription(count == 0 ? "shop_present_buy_btn_choice" : "shop_present_buy_btn_rechoice"));
    // No sale percent applies here. The number of people goes into the calculation, so the price
    // has to be worked out again after each selection.
    const int64_t price = StoreProductUtility::GetSalePrice(_curProductTableData->Price, /*salePer=*/0, count);
    _priceText->SetText(Format("{0:n0}", price));
    _buyBtn->SetInteractable(count > 0);
}

void PopStoreGiftBuy::OnClickTargetSelector() {
    if (Ref<PopMailWriteTargetSelector> picker = PopMailWriteTargetSelector::CreatePopup())
        picker->Open(PopMailWriteTargetSelector::OpenType::Store, {this, &PopStoreGiftBuy::OnTargetSelect});
}

void PopStoreGiftBuy::OnTargetSelect(const std::vector<Messages::UserSimple>& userInfos) {
    // The new choice replaces the old one. After two people and then a choice of one, only that
    // one remains and the profile group returns.
    _selectUserList = userInfos;
    UpdateBtn();
}

void PopStoreGiftBuy::PacketResultCallback(PacketHeader, int result) {
    // After a failure the popup stays open with its selection.
    if (Succeeded(result)) ClosePop();
}
