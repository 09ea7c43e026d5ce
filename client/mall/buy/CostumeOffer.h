#pragma once

#include "client/data/tables/CoupleTables.h"
#include "client/items/ObtainTableUtility.h"

class OwnObtainItemInfo;

// A costume that a popup sells. Those of the mall and those of the couple store have rules of their own, so popups ask
// the offer and needn't know which one it is.
class CostumeOffer {
public:
    using BadgeType = ShoppingMallUtility::BadgeType;
    using PeriodType = ShoppingMallUtility::PeriodType;
    using OwnItem = Shared<OwnObtainItemInfo>;
    enum class Refusal { None, NotSold, WrongGender, NoGrade, Owned }; // why the player can't buy it

    // The popup's form decides where a costume is looked up; none when there is no such costume.
    static Shared<CostumeOffer> Find(bool isCouple, int64_t index);
    static Shared<CostumeOffer> Of(const TableRow<CostumeCSVData>& costume);
    static Shared<CostumeOffer> Of(const TableRow<Couple_CostumeCSVData>& costume);
    virtual ~CostumeOffer() = default;

    virtual ObtainTableUtility::ItemRow Row() const = 0;
    virtual TableRow<CostumeCSVData> MallRow() const { return nullptr; } // of the mall's, and this one of the couples'
    virtual TableRow<Couple_CostumeCSVData> CoupleRow() const { return nullptr; }
    int64_t Index() const { return Row()->Index; }
    virtual MonetaryType PriceType() const = 0;
    virtual BadgeType Badge() const = 0;
    virtual int SaleValue() const = 0; // in percent
    bool IsOnSale() const { return SaleValue() > 0; }

    virtual std::vector<PeriodType> Periods(bool isReverse = false) const = 0;
    virtual std::string PeriodName(PeriodType period) const = 0;
    virtual int BasePrice(PeriodType period) const = 0;  // before the sale
    virtual int Price(PeriodType period) const = 0;      // what is paid
    virtual int SavePoints(PeriodType period) const = 0; // that the player earns by it
    virtual Shared<OwnObtainItemInfo> Owned() const = 0; // expired or not; may be none
    bool IsOwnInfinityItem() const;

    virtual Refusal WhyNotAlone() const = 0;  // where it is the only thing to be bought
    virtual Refusal WhyNotInCart() const = 0; // among others; presents of the tutorial have no place there
    virtual bool IsValidTicket(PeriodType period, const OwnItem& ticket, bool useErrorMsg) const = 0;
    virtual bool IsValidCoupon(const TableRow<ItemShoppingMallCouponCSVData>& coupon) const = 0; // lowers its price
};

// What the popups buy: costumes of one shop.
namespace CostumeOrder {

struct Line {
    Shared<CostumeOffer> Costume;
    ShoppingMallUtility::PeriodType Period{};
    bool UseSale = false;
};

bool IsValidCoupon(const std::vector<Line>& lines, const CostumeOffer::OwnItem& coupon, int& discountValue);
int64_t SumOf(const std::vector<Line>& lines, MonetaryType money, const CostumeOffer::OwnItem& coupon); // to be paid
void Request(const std::vector<Line>& lines, bool isFromCart, const CostumeOffer::OwnItem& coupon,
             const CostumeOffer::OwnItem& ticket);
// The mall's prices hold for a season and for the player's grade. When either has ended a box leads into the mall anew;
// who isn't there gets his grade instead, and `goOn` follows.
bool CheckMallIsUpToDate(Action<void()> goOn);

} // namespace CostumeOrder
