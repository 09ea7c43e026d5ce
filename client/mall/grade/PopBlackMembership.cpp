/*
 * Presents the benefits of the black grade and, during a sale, the offer with its remaining days,
 * quantity and price. Everything drawn comes from the cached mall and membership data through
 * UpdateUI, which runs on opening and again when fresh membership info arrives. A click on the
 * purchase button checks the price first and only then sends the request; the answer comes back
 * through PacketResultCallback, which closes the popup.
 */
#include "client/mall/grade/PopBlackMembership.h"

#include "client/app/language/LanguageUtility.h"
#include "client/lobby/GuideController.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallMembershipNetData.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/ShoppingMallUtility.h"
#include "client/mall/grade/ShoppingMallGradeTextList.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/StoreProductUtility.h"
#include "engine/core/Format.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopBlackMembership, _rubySprite, _denSprite, _priceIconImage, _priceText, _benefitScrollController,
         _eventOffGroup, _eventOnGroup, _eventOnPlateText, _eventOnDescriptText, _registBtnGroup, OnClickRegist,
         OnClickSeasonGuide)

static const ShoppingMallMembershipNetData& Memberships() { return NetDataManager::ShoppingMallMembershipNetData(); }

void PopBlackMembership::Open() {
    OpenPop();
    UpdateUI();
}

void PopBlackMembership::UpdateUI() {
    using LanguageUtility::GetDescriptionFormat;
    // Benefits are loaded before the sale is looked at, so they are listed whether or not the
    // membership can be bought.
    _benefitScrollController->LoadBenefits(ShoppingMallGradeType::Black,
                                           NetDataManager::ShoppingMallInfoNetData().SeasonBenefitId);
    const bool isOnSale = Memberships().IsActiveEventMembership(ItemShopFuncType::BlackMembership);
    _eventOffGroup->SetActive(!isOnSale);
    _eventOnGroup->SetActive(isOnSale);
    _registBtnGroup->SetActive(isOnSale);
    // The offer is dereferenced below, so this return has to stay ahead of it: without an active
    // sale there may be no offer to read.
    if (!isOnSale) return;
    const auto& offer = *Memberships().GetEventMemebership(ItemShopFuncType::BlackMembership);
    _eventOnPlateText->SetText(GetDescriptionFormat("shoppingmembersip_sell_condition",
                                                    ShoppingMallUtility::RemaindTime(offer.EndBuyTime).Days()));
    _eventOnDescriptText->SetText(GetDescriptionFormat("shoppingmembersip_sell_condition_period", offer.LimitQty()));
    _priceIconImage->SetSprite(GetPriceIconSprite(offer.PriceType()));
    _priceText->SetText(Format("{0:n0}", offer.Price()));
}

// Only rubies and den have an icon here; another price type yields null.
Shared<Sprite> PopBlackMembership::GetPriceIconSprite(MonetaryType priceType) const {
    if (priceType == MonetaryType::Ruby) return _rubySprite;
    return priceType == MonetaryType::Den ? _denSprite : nullptr;
}

void PopBlackMembership::OnClickRegist() {
    const auto* offer = Memberships().GetEventMemebership(ItemShopFuncType::BlackMembership);
    // The offer is looked up anew at the click, since it may have gone since the buttons were last
    // drawn.
    if (!offer) return;
    Action<void()> makeRoom; // the shop that is offered lies above; that of rubies takes the place of this
    if (offer->PriceType() == MonetaryType::Ruby) makeRoom = {this, &PopBlackMembership::ClosePop};
    // The request goes out only if the price check passes. It names the schedule of the offer, not
    // the kind of membership.
    if (StoreProductUtility::CheckBuyPrice(offer->PriceType(), offer->Price(), /*usePopStore=*/true, makeRoom))
        PacketManager::GetPacketProc<ShoppingMallPacket>().RequestBuyMembership(offer->MembershipScheduleId());
}

void PopBlackMembership::OnClickSeasonGuide() {
    GuideController::Instance()->Show(GuideType::shoppinggrade_condition_guide_btn);
}

void PopBlackMembership::PacketResultCallback(PacketHeader header, int result) {
    // Only successful membership info keeps the popup open. An answer to the purchase closes it
    // whether it succeeded or not, and so does membership info that failed.
    if (header == SHOPPINGMALL_MINOR::MembershipInfo && Succeeded(result))
        UpdateUI();
    else
        ClosePop();
}
