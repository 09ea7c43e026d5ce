/*
 * Fills the receipt from the ticked lines: their number, the points they earn, the coupon and a
 * sum for each currency. SetData redoes all of it on each call, so nothing is left from an earlier
 * selection. The sums after discounts come from CostumeOrder, as the lines don't know of the
 * coupon.
 */
#include "client/mall/buy/CostumeBuyResultPanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/mall/buy/CostumePriceUI.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeBuyResultPanel, _pointText, _buyText, _buyButton, _pointGroup, _emptyCouponGroup, _couponGroup,
         _couponImage, _couponNameText, _rubyPrice, _denPrice)

void CostumeBuyResultPanel::SetData(bool isCouple, const std::vector<CostumeOrder::Line>& lines,
                                    const OwnItem& coupon) {
    _buyText->SetText(LanguageUtility::GetDescription("shopping_cart_pop_receipt_btn_buy") +
                      Format(" ({0})", lines.size()));
    _buyButton->SetInteractable(!lines.empty());
    // Couple costumes earn no points, so the group is hidden for them.
    _pointGroup->SetActive(!isCouple);
    int64_t points = 0;
    for (const CostumeOrder::Line& line : lines) points += line.Costume->SavePoints(line.Period);
    _pointText->SetText(Format("+{0:n0}", points));
    ShowCoupon(coupon);
    ShowPrice(MonetaryType::Ruby, lines, coupon);
    ShowPrice(MonetaryType::Den, lines, coupon);
}

void CostumeBuyResultPanel::ShowCoupon(const OwnItem& coupon) {
    _emptyCouponGroup->SetActive(!coupon);
    _couponGroup->SetActive(coupon != nullptr);
    if (!coupon) return;
    _couponImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(coupon->BaseTableData));
    _couponNameText->SetText(coupon->BaseTableData->ItemName());
}

void CostumeBuyResultPanel::ShowPrice(MonetaryType money, const std::vector<CostumeOrder::Line>& lines,
                                      const OwnItem& coupon) {
    int64_t basePrice = 0;
    for (const CostumeOrder::Line& line : lines)
        if (line.Costume->PriceType() == money) basePrice += line.Costume->BasePrice(line.Period);
    const int64_t price = CostumeOrder::SumOf(lines, money, coupon);
    const Ref<CostumePriceUI>& group = money == MonetaryType::Ruby ? _rubyPrice : _denPrice;
    // The second price is given only when it is lower. Lines of 300 and 200 with 100 off show 500
    // and 400; without a sale or coupon just 500.
    group->Show(money, basePrice, price < basePrice ? std::optional(price) : std::nullopt);
}
