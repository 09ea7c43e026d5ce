/*
 * Puts costumes of the mall and of the couple store behind one interface, so that the purchase
 * popups needn't know which they sell. CostumeOffer::Of picks the class by the type of the table
 * row, and each class passes questions of price, period and badge to the utilities of its store.
 * CostumeOrder works on lines of such offers: it checks a coupon, adds up a currency and sends the
 * purchase, each time turning the offers back into the rows of their store. An order therefore
 * holds costumes of one store only. CheckMallIsUpToDate belongs before a purchase, as grade and
 * points depend on the mall's info.
 */
#include "client/mall/buy/CostumeOffer.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/CostumeUtility.h"
#include "client/community/CoupleCostumeInventoryInfo.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/community/couplestore/CoupleCostumeBuyInfo.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/ShoppingMallProductUtility.h"
#include "client/mall/ShoppingMallUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/task/TaskRunner.h"

using ObtainTableUtility::ItemRow;

static PlayerInfo& Player() { return NetDataManager::PlayerData(); }

// A costume of the mall. Badge, sale and prices are asked for anew on each call, so an offer that
// lives on after the tables are loaded again doesn't keep old ones.
class MallOffer : public CostumeOffer {
public:
    explicit MallOffer(const TableRow<CostumeCSVData>& costume) : _costume(costume) {}
    ItemRow Row() const override { return _costume; }
    TableRow<CostumeCSVData> MallRow() const override { return _costume; }
    MonetaryType PriceType() const override { return _costume->PriceType; }
    BadgeType Badge() const override { return ShoppingMallProductUtility::GetCostumeBadge(_costume->Index); }
    int SaleValue() const override { return ShoppingMallProductUtility::GetSaleValue(*_costume); }

    std::vector<PeriodType> Periods(bool isReverse) const override {
        return ShoppingMallUtility::GetDefaultCostumePeriodTypes(Badge(), isReverse);
    }
    std::string PeriodName(PeriodType period) const override {
        return ShoppingMallUtility::ToStringPeriodLanguage(period);
    }
    int BasePrice(PeriodType period) const override {
        return ShoppingMallUtility::GetItemPrice(_costume->Price, period, Badge());
    }
    int Price(PeriodType period) const override { return ShoppingMallUtility::GetItemSalePrice(*_costume, period); }
    int SavePoints(PeriodType period) const override {
        const ShoppingMallInfoNetData& info = NetDataManager::ShoppingMallInfoNetData();
        // Points are counted from the price before the sale, so a sale doesn't lower them.
        return ShoppingMallUtility::GetItemSaveHeart(_costume->CostumeGrade, PriceType(), BasePrice(period),
                                                     info.SeasonBenefitId, info.CurShoppingMallGrade);
    }
    Shared<OwnObtainItemInfo> Owned() const override {
        return Player().CostumeInventoryInfo().GetCostumeInfo(_costume->Index);
    }

    Refusal WhyNotAlone() const override {
        // A tutorial item can be bought alone even when the store doesn't show it; in the cart
        // that exception doesn't hold.
        return _costume->IsStoreView() || _costume->IsTutorialItem() ? WhyNotMine() : Refusal::NotSold;
    }
    Refusal WhyNotInCart() const override {
        // Ownership and grade come before the question whether it is sold, so a costume owned for
        // good reads as Owned even after it has left the store.
        if (IsOwnInfinityItem()) return Refusal::Owned;
        if (!IsValidGrade()) return Refusal::NoGrade;
        // Grade and ownership have passed by now, so WhyNotMine can only add WrongGender here.
        return _costume->IsStoreView() ? WhyNotMine() : Refusal::NotSold;
    }
    bool IsValidTicket(PeriodType period, const OwnItem& ticket, bool useErrorMsg) const override {
        return ShoppingMallUtility::IsValidCostumeTicket(_costume, period, ticket, useErrorMsg);
    }
    bool IsValidCoupon(const TableRow<ItemShoppingMallCouponCSVData>& coupon) const override {
        return ShoppingMallUtility::IsValidCouponToCostumeGrade(coupon, _costume);
    }

private:
    // The reasons that lie with the player, not with the store. The first that applies wins:
    // someone of the wrong gender and too low a grade gets WrongGender.
    Refusal WhyNotMine() const {
        if (!_costume->IsValidGender(Player().Gender)) return Refusal::WrongGender;
        if (!IsValidGrade()) return Refusal::NoGrade;
        return IsOwnInfinityItem() ? Refusal::Owned : Refusal::None;
    }
    bool IsValidGrade() const {
        return ShoppingMallGradeUtility::IsValidStore(_costume->CostumeGrade,
                                                      NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade);
    }
    TableRow<CostumeCSVData> _costume;
};

// A costume of the couple store. It follows the same pattern as MallOffer but has no test of the
// mall grade, so it doesn't give NoGrade.
class CoupleOffer : public CostumeOffer {
public:
    explicit CoupleOffer(const TableRow<Couple_CostumeCSVData>& costume) : _costume(costume) {}
    ItemRow Row() const override { return _costume; }
    TableRow<Couple_CostumeCSVData> CoupleRow() const override { return _costume; }
    MonetaryType PriceType() const override { return _costume->PriceType; }
    BadgeType Badge() const override { return CoupleStoreUtility::GetCoupleCostumeBadge(_costume->Index); }
    int SaleValue() const override { return CoupleStoreUtility::GetSaleValue(*_costume); }

    std::vector<PeriodType> Periods(bool isReverse) const override {
        return CoupleStoreUtility::GetDefaultCostumePeriodTypes(Badge(), isReverse);
    }
    std::string PeriodName(PeriodType period) const override {
        return CoupleStoreUtility::ToStringPeriodLanguage(period);
    }
    int BasePrice(PeriodType period) const override {
        return CoupleStoreUtility::GetCostumePrice(_costume->Price, period, Badge());
    }
    int Price(PeriodType period) const override { return CoupleStoreUtility::GetCostumeSalePrice(*_costume, period); }
    // The couple store gives no shopping points, whatever the period.
    int SavePoints(PeriodType) const override { return 0; }
    Shared<OwnObtainItemInfo> Owned() const override {
        return Player().CoupleCostumeInventoryInfo().GetCoupleCostumeInfo(_costume->Index);
    }

    Refusal WhyNotAlone() const override {
        if (!_costume->IsStoreView()) return Refusal::NotSold;
        if (!_costume->IsValidGender(Player().Gender)) return Refusal::WrongGender;
        return IsOwnInfinityItem() ? Refusal::Owned : Refusal::None;
    }
    // Puts ownership ahead of the other reasons: a costume that is owned for good and no longer
    // shown is Owned in the cart but NotSold when bought alone.
    Refusal WhyNotInCart() const override { return IsOwnInfinityItem() ? Refusal::Owned : WhyNotAlone(); }
    bool IsValidTicket(PeriodType period, const OwnItem& ticket, bool useErrorMsg) const override {
        return ShoppingMallUtility::IsValidCostumeTicket(_costume, period, ticket, useErrorMsg);
    }
    bool IsValidCoupon(const TableRow<ItemShoppingMallCouponCSVData>& coupon) const override {
        // Reads through the coupon's row, so the caller must have one.
        return CoupleStoreUtility::IsValidCouponToCostume(*coupon, *_costume);
    }

private:
    TableRow<Couple_CostumeCSVData> _costume;
};

Shared<CostumeOffer> CostumeOffer::Of(const TableRow<CostumeCSVData>& costume) {
    // An empty row gives null instead of an offer, so the classes above can rely on having their
    // row.
    return costume ? std::make_shared<MallOffer>(costume) : nullptr;
}

Shared<CostumeOffer> CostumeOffer::Of(const TableRow<Couple_CostumeCSVData>& costume) {
    return costume ? std::make_shared<CoupleOffer>(costume) : nullptr;
}

// The index alone doesn't tell the store, so isCouple picks the table. A lookup that yields an
// empty row ends in null, which the caller has to expect.
Shared<CostumeOffer> CostumeOffer::Find(bool isCouple, int64_t index) {
    return isCouple ? Of(CoupleStoreUtility::GetCoupleCostumeTableData(index))
                    : Of(CostumeUtility::GetCostumeTableData(index));
}

bool CostumeOffer::IsOwnInfinityItem() const {
    const Shared<OwnObtainItemInfo> own = Owned();
    // A costume owned for a limited time doesn't count, so it can be bought again.
    return own && own->isInfinity;
}

// ---- Orders

static bool IsForCouple(const std::vector<CostumeOrder::Line>& lines) { return bool(lines[0].Costume->CoupleRow()); }

bool CostumeOrder::IsValidCoupon(const std::vector<Line>& lines, const CostumeOffer::OwnItem& coupon,
                                 int& discountValue) {
    discountValue = 0;
    // Has to precede IsForCouple, which reads the first line.
    if (lines.empty()) return false;
    // The first line decides for all, so lines of both stores must not be mixed.
    if (IsForCouple(lines)) {
        CoupleStoreUtility::SelectItemList items;
        for (const Line& line : lines) items.emplace_back(line.Costume->CoupleRow(), line.Period);
        return CoupleStoreUtility::IsValidCoupon(items, coupon, discountValue);
    }
    std::vector<ShoppingMallUtility::SelectedItem> items;
    for (const Line& line : lines) items.push_back({line.Costume->MallRow(), line.Period});
    return ShoppingMallUtility::IsValidCoupon(items, coupon, discountValue);
}

int64_t CostumeOrder::SumOf(const std::vector<Line>& lines, MonetaryType money, const CostumeOffer::OwnItem& coupon) {
    // Each currency has its own sum, made of the lines priced in it, with sales already taken off.
    int64_t sum = 0;
    for (const Line& line : lines)
        if (line.Costume->PriceType() == money) sum += line.Costume->Price(line.Period);
    int discount = 0;
    // The coupon is judged on the whole selection, but its discount is taken only from a currency
    // that it is meant for. With Ruby lines of 300 and 200, a Den line of 50 and a Ruby coupon
    // worth 100, Ruby comes to 400 and Den stays 50.
    if (coupon && IsValidCoupon(lines, coupon, discount) &&
        coupon->GetTableData<ItemShoppingMallCouponCSVData>()->IsValidTargetPriceType(money))
        sum -= discount;
    // A discount larger than the sum makes it free, not negative: 50 less 80 gives 0.
    return std::max<int64_t>(0, sum);
}

void CostumeOrder::Request(const std::vector<Line>& lines, bool isFromCart, const CostumeOffer::OwnItem& coupon,
                           const CostumeOffer::OwnItem& ticket) {
    // An empty order sends nothing, and the check of the first line below needs one.
    if (lines.empty()) return;
    auto& service = PacketManager::GetPacketProc<ShoppingMallPacket>();
    if (IsForCouple(lines)) {
        std::vector<CoupleCostumeBuyInfo> costumes;
        for (const Line& line : lines)
            costumes.push_back({line.Costume->Index(), line.Costume->CoupleRow(), line.Period, line.UseSale});
        service.RequestBuyCoupleCostume(costumes, isFromCart, coupon, ticket);
        return;
    }
    // UseSale goes along with each line, so the request also says whether the player saw a sale
    // price.
    std::vector<CostumeBuyInfo> costumes;
    for (const Line& line : lines)
        costumes.push_back({line.Costume->Index(), line.Costume->MallRow(), line.Period, line.UseSale});
    service.RequestBuyCostume(costumes, isFromCart, coupon, ticket);
}

// Fetches the grade again and then carries on with what the player wanted. If the request fails or
// the info still isn't valid, goOn is dropped and the player has to try again.
static Task<> RenewGrade(Action<void()> goOn) {
    const RequestResult grade = co_await PacketManager::GetPacketProc<ShoppingMallPacket>().RequestGradeInfo();
    grade.ShowLoss();
    if (grade.IsSuccess() && NetDataManager::ShoppingMallInfoNetData().IsValidShoppingMallInfo()) goOn();
}

// The mall shows everything anew. Elsewhere nobody needs to leave for it: only his grade counts there.
bool CostumeOrder::CheckMallIsUpToDate(Action<void()> goOn) {
    // True means that the caller carries on by itself and goOn isn't run. On false it must stop,
    // as goOn may still run later and the purchase would otherwise happen twice.
    if (NetDataManager::ShoppingMallInfoNetData().IsValidShoppingMallInfo()) return true;
    if (GameManager::SceneCtr().CurrentScene() != SceneType::ShoppingMall) {
        // The request outlives this call, so goOn is moved into the task and must own or keep
        // alive what it uses.
        StartGlobalTask(RenewGrade(std::move(goOn)));
        return false;
    }
    // In the mall itself goOn is not run: the scene is loaded again and the player chooses anew
    // from what it then shows.
    MessageBoxUtility::SceneChangeMessageBoxConfirm(LanguageUtility::GetDescription("msg_snack_shopping_updated"),
                                                    SceneType::ShoppingMall);
    return false;
}
