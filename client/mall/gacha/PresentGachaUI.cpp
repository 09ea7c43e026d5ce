/*
 * Sells draws from the box of presents for points, and plays its opening. A click on a buy button
 * asks first, and a confirmed purchase goes out as a request. StartAction receives the gifts,
 * locks the panel, plays box and effect, opens the window with the gifts and finally returns to
 * the idle state through UpdateUI. Two tween handles carry this sequence, and closing or
 * restarting cancels both.
 */
#include "client/mall/gacha/PresentGachaUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/mall/gacha/CostumeGachaPacket.h"
#include "client/mall/gacha/PopPresentGachaInfo.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/SkelAnimUtility.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PresentGachaUI, _canvasGroup, _laycastBlockObject, _pointIconImage, _pointNameText, _pointValueText,
         _boxAnimation, _effectAnimation, _buy1Btn, _buy2Btn, _buy1PriceText, _buy2PriceText, _effectDelayTime,
         OnClickBuy1, OnClickBuy2, OnClickGachaRewardInfo, OnClickProbInfo)

void PresentGachaUI::Open() {
    _instance = this;
    OpenPanel("back_presentgacha");
    UpdateUI();
}

void PresentGachaUI::ClosePopUp(bool isUnconditional) {
    if (!_isPlayingAction || isUnconditional) ClosePop();
}

// The timers must go with the panel, or the window with the gifts could still open after it was
// closed.
void PresentGachaUI::ClosePop() {
    _instance = nullptr;
    ClearTweenAll();
    CostumeGachaPanel::ClosePop();
}

void PresentGachaUI::ClearTweenAll() {
    _effectDelayTween.Cancel();
    _buyDelayTween.Cancel();
}

// ---- What it shows

void PresentGachaUI::UpdateUI() {
    // This is the idle state, whatever came before. A forced close during the opening leaves the
    // panel locked, and the next Open unlocks it here.
    ClearTweenAll();
    SetInteractable(true);
    SkelAnimUtility::SetAnimation(_boxAnimation, "Idle", /*loop=*/true);
    _effectAnimation->GetObject().SetActive(false);
    UpdateUI_Point();
    UpdateUI_BuyBtn();
}

void PresentGachaUI::UpdateUI_Point() {
    constexpr MonetaryPointType Point = PresentGachaUtility::GACHA_BUY_PRICE_TYPE;
    _pointIconImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(Point));
    _pointNameText->SetText(MonetaryUtility::GetLanguage(Point));
    _pointValueText->SetText(Format("{0:n0}", PresentGachaUtility::OwnMonetaryValue()));
}

void PresentGachaUI::UpdateUI_BuyBtn() {
    auto update = [](Button& button, TextLabel& price, BuyType buyType) {
        // With 4999 points only the first button works, as the prices are 1000 and 5000.
        button.SetInteractable(PresentGachaUtility::IsValidBuy(buyType));
        price.SetText(Format("{0:n0}", PresentGachaUtility::GetBuyPrice(buyType)));
    };
    update(*_buy1Btn, *_buy1PriceText, BuyType::Buy1);
    update(*_buy2Btn, *_buy2PriceText, BuyType::Buy2);
}

void PresentGachaUI::SetInteractable(bool active) {
    // The flag holds back ClosePopUp, while the other two keep touches from the panel; the three
    // have to change together.
    _isPlayingAction = !active;
    _laycastBlockObject->SetActive(!active);
    _canvasGroup->SetBlocksTouches(active);
}

void PresentGachaUI::OnPlayerChanged(const PlayerChanges& news) {
    // The points are read from the inventory, so other news can't change them. A refresh during
    // the opening leaves the lock alone.
    if (!news.Items) return;
    UpdateUI_Point();
    UpdateUI_BuyBtn();
}

// ---- Opening the box

void PresentGachaUI::Buy(BuyType buyType) {
    MessageBoxUtility::MessageBoxConfirmCancel(
        LanguageUtility::GetDescription("pop_presentgacha_confirm_des"),
        {this, [buyType] {
             // Checked again on the answer, as the points may have changed while the question was
             // open.
             if (PresentGachaUtility::IsValidBuy(buyType))
                 PacketManager::GetPacketProc<CostumeGachaPacket>().RequestBuyPresentGacha(buyType);
         }});
}

void PresentGachaUI::StartAction(const std::vector<Messages::GiftItemInfo>& obtainList) {
    ClearTweenAll();
    SetInteractable(false);
    SkelAnimUtility::SetAnimation(_boxAnimation, "Action", /*loop=*/false);
    _effectDelayTween = Tween::DelayedCall(this, _effectDelayTime, [this] {
        _effectAnimation->GetObject().SetActive(true);
        SkelAnimUtility::SetAnimation(_effectAnimation, "Action", /*loop=*/false);
    });
    // Counted from the start: an effect of 3 s with the default delay of 2 s brings the gifts
    // after 5 s.
    const float length = SkelAnimUtility::GetAnimationTime(_effectAnimation, "Action") + _effectDelayTime;
    // The list is captured by copy, since the caller's may be gone when the timer fires.
    _buyDelayTween = Tween::DelayedCall(this, length, [this, obtainList] {
        if (auto popup = PopObtainItem::CreatePopup()) popup->Open(obtainList, PopObtainInfoType::Store);
        constexpr float UntilCovered = 0.4f; // by the window; the box shuts behind it
        // The handle is used again for the second wait, so ClearTweenAll can cancel that one, too.
        _buyDelayTween = Tween::DelayedCall(this, UntilCovered, [this] { UpdateUI(); });
    });
}

void PresentGachaUI::OnClickGachaRewardInfo() {
    if (auto popup = PopPresentGachaInfo::CreatePopup()) popup->Open();
}
void PresentGachaUI::OnClickProbInfo() { ObtainProbUtility::OpenPresentGacha(); }
