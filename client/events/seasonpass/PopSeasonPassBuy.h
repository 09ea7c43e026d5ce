#pragma once

#include "client/data/tables/SeasonPassTables.h"
#include "client/ui/PopUpBase.h"

class Image;
class PackageRewardList;
class TextLabel;

// Sells the two tickets of a season. Either opens its paid rewards, and brings some things at once.
class PopSeasonPassBuy : public PopUpBase {
    COMPONENT(PopSeasonPassBuy, PopUpBase)
public:
    struct Ticket {
        RECORD(Ticket)
        Ref<SceneObject> Card;
        Ref<PackageRewardList> Rewards;
        Ref<Image> PriceImage;
        Ref<TextLabel> PriceText;
        int TableIndex = 0; // 0: it isn't on sale
        MonetaryType PriceType{};
        int Price = 0;

        void Show(const SeasonPassTicketProductCSVData& row);
    };

    static Ref<PopSeasonPassBuy> CreatePop();
    void OpenPop(int64_t seasonPassIndex);

private:
    void OnClickRoyalPassBuy() { Buy(_royal); }
    void OnClickPremiumRoyalPassBuy() { Buy(_premium); }
    void Buy(const Ticket& ticket);
    Task<> Purchase(int tableIndex);

    Ticket _royal, _premium;
    int64_t _endDate = 0; // of the season that he was shown
    TaskHandle _purchase;
};
