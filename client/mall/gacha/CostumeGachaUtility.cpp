/*
 * Answers the questions that the machine screens share: what a machine holds, what it costs, how
 * much of it the player owns, and whether a carnival or a reopening is allowed. It keeps no state;
 * each answer is worked out anew from the data tables, the player's inventory and the stored
 * machine states. The two validity checks serve both display and action: a screen can ask quietly
 * whether to show a button, then ask again with item and messages switched on when it is pressed.
 * Time is the server's and not the device's.
 */
#include "client/mall/gacha/CostumeGachaUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/CostumeGachaScriptableObject.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/PopStore.h"
#include "client/shop/StoreProductUtility.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/ui/messages/MessageBoxUtility.h"

using namespace CostumeGachaUtility;
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

static constexpr std::string_view RESOURCE_PATH_BOOK = "CostumeGacha/Book",
                                  RESOURCE_PATH_MASTER = "CostumeGacha/Master";

namespace CostumeGachaUtility {
DESCRIBE_ENUM(CostumeGachaBuyType, None, Buy1, Buy2)
}

// ---- What a machine has

MasterRow CostumeGachaUtility::GetCostumeGachaMasterTableData(int64_t index) {
    return CSVDataManager::COSTUME_GACHA_MASTER.First([=](const auto& row) { return row.MasterIndex == index; });
}

// Costumes only, for one gender. The collected percentage is counted over this list, so a row
// added to the filter changes that figure as well.
std::vector<RewardRow> CostumeGachaUtility::GetCostumeGachaProbRewardList(int64_t masterIndex, GenderType gender) {
    return CSVDataManager::COSTUME_GACHA_PROB_REWARD.Where([=](const CostumeGachaProbRewardCSVData& row) {
        return row.CostumeGachaMasterIndex == masterIndex && row.ObtainType == ObtainType::Costume &&
               IsValidGender(row.Gender, gender);
    });
}

// All kinds of rewards, not just costumes. Chances must be worked out over this list, since the
// other rewards take their share of the draws too.
std::vector<RewardRow> CostumeGachaUtility::GetCostumeGachaProbAllRewardList(int64_t masterIndex, GenderType gender) {
    return CSVDataManager::COSTUME_GACHA_PROB_REWARD.Where([=](const CostumeGachaProbRewardCSVData& row) {
        return row.CostumeGachaMasterIndex == masterIndex && IsValidGender(row.Gender, gender);
    });
}

std::vector<CompleteRewardRow> CostumeGachaUtility::GetCostumeGachaCompleteRewardList(int64_t masterIndex,
                                                                                      GenderType gender) {
    return CSVDataManager::COSTUME_GACHA_COMPLETE_REWARD.Where([=](const CostumeGachaCompleteRewardCSVData& row) {
        return row.CostumeGachaMasterIndex == masterIndex && row.IsValidGender(gender);
    });
}

std::vector<PreviewRow> CostumeGachaUtility::GetCostumeGachaPreviewList(int64_t masterIndex, GenderType gender) {
    return CSVDataManager::COSTUME_GACHA_PREVIEW.Where([=](const CostumeGachaPreviewCSVData& row) {
        return row.MasterIndex == masterIndex && row.IsValidGender(gender);
    });
}

// Rare means less than one draw in fifty. With a total weight of 1000, a costume of weight 19 is
// rare, as 19 * 50 = 950 is below 1000; one of weight 20 gives exactly 1000 and is not.
bool CostumeGachaUtility::IsRareCostume(int64_t masterIndex, GenderType gender, int64_t costumeIndex) {
    constexpr int DrawsForOne = 50;
    int64_t total = 0, weight = 0;
    for (const RewardRow& row : GetCostumeGachaProbAllRewardList(masterIndex, gender)) {
        // Rewards of another type are left out of both sums, so they neither thin out the chances
        // nor make a costume rare.
        if (row->RewardType != CostumeGachaRewardType::Normal) continue;
        total += row->ProbWeight;
        // A costume listed in several rows counts with the sum of their weights.
        if (row->ObtainType == ObtainType::Costume && row->ObtainId == costumeIndex) weight += row->ProbWeight;
    }
    // Multiplying keeps the test in whole numbers, with no rounding at the limit. A costume that
    // is not among the machine's normal rewards has weight 0 and is not called rare.
    return weight > 0 && weight * DrawsForOne < total;
}

// ---- The collection book

static std::vector<MasterRow> BookRows() {
    const DateTime now = NetDataManager::ServerTime();
    return CSVDataManager::COSTUME_GACHA_MASTER.Where(
        [=](const CostumeGachaMasterCSVData& row) { return row.CostumeGachaBookView && row.FrDt <= now; });
}

std::vector<int> CostumeGachaUtility::GetCostumeGachaCategoryIdList() {
    // The set drops repeats and sorts: rows of categories 3, 1 and 3 give 1, 3.
    std::set<int> ids;
    for (const MasterRow& row : BookRows()) ids.insert(row->CostumeGachaBookCategory);
    return {ids.begin(), ids.end()};
}

std::vector<MasterRow> CostumeGachaUtility::GetCostumeGachaCategoryList(int gachaCategoryId) {
    std::vector<MasterRow> rows = BookRows();
    // Filtering the same rows from which the categories were gathered means that a listed category
    // has at least one machine, as long as the time and table are the same.
    std::erase_if(rows, [=](const MasterRow& row) { return row->CostumeGachaBookCategory != gachaCategoryId; });
    return rows;
}

std::string CostumeGachaUtility::GetLanguage_CostumeGachaCategory(int costumeGachaCategory) {
    // The number becomes part of the text key: category 3 is looked up as CostumeGacha_Category_3,
    // so each category in the table needs such a text.
    return GetDescription(Format("CostumeGacha_Category_{0}", costumeGachaCategory));
}
std::string CostumeGachaUtility::GetLanguage_CostumeGachaCollection(int64_t masterIndex, int collectionGroupId) {
    return GetDescription(Format("CostumeGacha_Master_{0}_CollectionGroup_{1}", masterIndex, collectionGroupId));
}

// ---- Prices

int64_t CostumeGachaUtility::GetBuyPrice_CostumeGachaWithSale(const CostumeGachaMasterCSVData& machine,
                                                              CostumeGachaBuyType buyType, bool checkSale) {
    // The lower price needs both the caller's wish and a running carnival on this very machine.
    // With checkSale off the result is the full price, even during a carnival.
    return PriceOf(machine, buyType,
                   checkSale && NetDataManager::CostumeGachaNetData().IsCarnival(machine.MasterIndex));
}

Shared<OwnObtainItemInfo> CostumeGachaUtility::TicketItem() {
    return InventoryUtility::MyInventory().GetItem_GlobalFunc(ItemGlobalFuncType::Item_CostumeGacha_Ticket);
}

bool CostumeGachaUtility::IsValidCostumeGachaTicket(CostumeGachaBuyType buyType,
                                                    const Shared<OwnObtainItemInfo>& ticketItem) {
    // The tickets must cover the whole buy, as they are not topped up with money here: if a buy
    // type stands for ten draws, nine tickets are not enough. A null item means that he has none.
    return ticketItem && ticketItem->qty >= DrawsOf(buyType);
}

bool CostumeGachaUtility::HasCarnivalItem() {
    return InventoryUtility::MyInventory().GetItemTotalQty_GlobalFunc(ItemGlobalFuncType::Item_CostumeGacha_Carnival) >
           0;
}

// ---- How much is collected

int CostumeGachaUtility::GetCostumeGachaPercent(int64_t masterIndex) {
    int own = 0, all = 0;
    const bool isComplete = NetDataManager::CostumeGachaNetData().IsCostumeGachaComplete(masterIndex);
    // A completed machine reads 100 without any counting; the two counters exist only to satisfy
    // the other overload.
    return isComplete ? 100 : GetCostumeGachaPercent(masterIndex, own, all);
}

int CostumeGachaUtility::GetCostumeGachaPercent(int64_t masterIndex, int& curOwnCount, int& maxCount) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const std::vector<RewardRow> costumes = GetCostumeGachaProbRewardList(masterIndex, player.Gender);
    maxCount = static_cast<int>(costumes.size());
    // Counts rows, so both numbers cover just the costumes meant for the player's gender.
    curOwnCount = static_cast<int>(std::ranges::count_if(
        costumes, [&](const RewardRow& row) { return player.CostumeInventoryInfo().Contains(row->ObtainId); }));
    // This also keeps the division below from running with a maxCount of 0, since an empty list
    // has no owned costumes either.
    if (curOwnCount == 0) return 0;
    const float percent = static_cast<float>(curOwnCount) / static_cast<float>(maxCount) * 100;
    // One costume of eight is 12.5 and becomes 12, while three of eight are 37.5 and become 38.
    return static_cast<int>(std::nearbyint(percent)); // halves go to the even number
}

// ---- Carnivals and machines that open again

static void OpenTicketShop() {
    PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Item, ItemStore_TabGroup::Ticket);
}

// The order matters: the null test guards the rest, and the item is asked for last, so the offer
// to buy one appears only where it could be used. useErrorMsg has an effect only together with
// checkNeedItem.
bool CostumeGachaUtility::IsValidCostumeGachaCarnival(const MasterRow& machine, bool checkNeedItem, bool useErrorMsg) {
    const CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
    if (!machine || store.IsCarnival(machine->MasterIndex) || !store.IsOpenCostumeGacha(machine)) return false;
    // A reopened machine gets no carnival, nor does a completed one.
    if (store.IsReOpen(machine->MasterIndex) || store.IsCostumeGachaComplete(machine->MasterIndex)) return false;
    // Once all costumes are his, only the last reward is left to claim, and cheaper draws would
    // gain him nothing.
    if (store.CanCostumeGachaComplete(machine)) return false;
    if (!checkNeedItem || HasCarnivalItem()) return true;
    if (useErrorMsg)
        MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("costumegacha_need_sale_item"),
                                                   Action<void()>::WithoutOwner(&OpenTicketShop));
    return false;
}

static bool HasReOpenItem(const CostumeGachaMasterCSVData& machine) {
    // The cost is a kind of item, its id and a quantity, all from the machine's row. One stack has
    // to hold the full quantity.
    auto item = InventoryUtility::MyInventory().GetItem(machine.ReOpen_ItemObtainType(), machine.ReOpen_ItemId());
    return item && item->qty >= machine.ReOpen_ItemQty;
}

// Tells whether a closed machine can be opened again for this player. The machine's own conditions
// come first, then the item, then the money, so a player who lacks both hears about the item
// alone.
bool CostumeGachaUtility::IsValidCostumeGachaReOpen(const MasterRow& machine, bool checkNeedItem, bool useErrorMsg) {
    const CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
    if (!machine || !machine->CostumeGachaBookView || !machine->ReOpen) return false;
    // A machine that has not begun yet cannot be reopened, and one that is still open has no need
    // of it.
    if (NetDataManager::ServerTime() < machine->FrDt || store.IsOpenCostumeGacha(machine)) return false;
    if (store.IsCostumeGachaComplete(machine->MasterIndex) || store.CanCostumeGachaComplete(machine)) return false;
    if (!checkNeedItem) return true;
    if (!HasReOpenItem(*machine)) {
        if (useErrorMsg) MessageBoxUtility::MessageBoxConfirm(GetDescription("costumegacha_error_reopen_msg_3"));
        return false;
    }
    const MonetaryType money = machine->ReOpen_PriceType;
    // Only Ruby and Den are checked against the price here; with any other price type the item
    // alone decides.
    if (money != MonetaryType::Ruby && money != MonetaryType::Den) return true;
    return StoreProductUtility::CheckBuyPrice(money, machine->ReOpen_PriceQty, useErrorMsg);
}

// ---- Art

Shared<CostumeGachaScriptableObject> CostumeGachaUtility::GetResourceInfo(const CostumeGachaMasterCSVData& machine) {
    // The package and the asset in it share one name. For machine 7 that is
    // CostumeGacha/Master/CostumeGachaScriptableObject_7, with .asset added for the file.
    const std::string name = Format("{0}/CostumeGachaScriptableObject_{1}", RESOURCE_PATH_MASTER, machine.MasterIndex);
    return ResourceLoad::Load<CostumeGachaScriptableObject>(name, name + ".asset");
}

Shared<Sprite> CostumeGachaUtility::GetSprite_CostumeGachaBookThumb(const CostumeGachaMasterCSVData& machine,
                                                                    GenderType gender) {
    // The package follows the folder, so machines with the same FileFolder share one. Folder A and
    // file B give CostumeGacha/Book/A/B_a_M.png for gender M, which means that each gender needs a
    // picture of its own.
    const std::string package = Format("{0}/{1}", RESOURCE_PATH_BOOK, machine.FileFolder);
    return ResourceLoad::Load<Sprite>(
        package, Format("{0}/{1}_a_{2}.png", package, machine.CostumeGachaFileName, EnumName(gender)));
}
