/*
 * Writes the season's purchases as lines of text, from the first group to the present one. Open
 * empties the list, then asks the server if CheckRefreshPacket allows it, or else draws the data
 * at hand. The answer leads to UpdateUI, and an error closes the popup.
 */
#include "client/fam/store/PopFamStoreBuyTimeLine.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamStoreProductNetData.h"
#include "client/fam/scene/FamCoinTimeLineScrollController.h"
#include "client/fam/store/FamStoreProductUtility.h"
#include "client/items/ObtainTableUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"

using FamStoreProductUtility::FamStoreType;
using LanguageUtility::GetDescriptionFormat;

DESCRIBE(PopFamStoreBuyTimeLine, _scrollController)

void PopFamStoreBuyTimeLine::Open() {
    OpenPop();
    _scrollController->LoadData({});
    if (NetworkUtility::CheckRefreshPacket(PURCHASE_MINOR::GetFamSeasonStoreTimeLine))
        PacketManager::GetPacketProc<PurchasePacket>().RequestGetFamSeasonStoreTimeLine();
    else
        UpdateUI();
}

void PopFamStoreBuyTimeLine::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
    ClosePop();
}

static std::string ItemNameOf(int productIndex) {
    const auto product = FamStoreProductUtility::GetProductTableData(FamStoreType::FamSeasonStore, productIndex);
    const auto item = product ? ObtainTableUtility::GetObtainItemTableData(product->ObtainType, product->ObtainId)
                              : ObtainTableUtility::ItemRow();
    // A product or item missing from the tables gives an empty name, so the purchase still gets
    // its line.
    return item ? item->ItemName() : "";
}

void PopFamStoreBuyTimeLine::UpdateUI() {
    const auto& season = NetDataManager::FamStoreProductNetData().SeasonStore;
    const int current = season.CurRelayListIndex();
    std::vector<std::string> lines;
    // The present group is included: with current = 2, places 0 to 2 appear as groups 1 to 3.
    // CurRelayListIndex must lie within RelayList, which is indexed below without a test.
    for (int place = 0; place <= current; ++place) {
        if (place > 0) lines.emplace_back();
        lines.push_back(GetDescriptionFormat("pop_fam_store_history_log_start", place + 1));
        // A group without recorded purchases has no entries here and shows just its start line,
        // and its end line if it is over.
        if (const auto* entries = season.RelayTimeLineGroup.Find(season.RelayList[place]))
            for (const auto& entry : *entries)
                lines.push_back(GetDescriptionFormat("pop_fam_store_history_log_buy", entry.NickName,
                                                     ItemNameOf(entry.ProductIndex), entry.ItemQty));
        // Groups before the present one are over; the present one is over only when sold out. With
        // current = 2 and goods left, groups 1 and 2 get an end line and group 3 gets none.
        if (place < current || season.IsAllSoldout())
            lines.push_back(GetDescriptionFormat("pop_fam_store_history_log_end", place + 1));
    }
    _scrollController->LoadData(lines);
}
