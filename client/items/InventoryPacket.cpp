/*
 * Sends the requests to use or combine items and brings the answers into the client's state. A
 * request packs an item's record into a message for RequestChange, and two of them first check
 * whether sending makes sense. The constructor registers the receivers. Those that get a result
 * deal with refusals first and return, so a refusal changes no inventory. On success the new
 * totals are stored through InventoryUtility, and popups or snack messages come after that.
 */
#include "client/items/InventoryPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;

InventoryPacket::InventoryPacket() : BasePacket(MAJOR::Inventory) {
    // Only the methods are passed, so a new answer needs its receiver in this list as well as its
    // declaration.
    Receive(&InventoryPacket::RecvUseBuffItem, &InventoryPacket::RecvUseEventBox,
            &InventoryPacket::RecvUseApRecoveryItem, &InventoryPacket::RecvNTFChangedItemInfo,
            &InventoryPacket::RecvUseLevelResetItem, &InventoryPacket::RecvCostumeDecoPieceCombine,
            &InventoryPacket::RecvMaterialCombine, &InventoryPacket::RecvUsePromotionTicketItem,
            &InventoryPacket::RecvUseVipPointItem);
}

// Requests

PendingRequest InventoryPacket::RequestUseBuffItem(const ItemInfo& itemInfo) {
    return RequestChange(UseBuffItemReq{.ItemInfo = itemInfo});
}
PendingRequest InventoryPacket::RequestUseApRecoveryItem(const ItemInfo& itemInfo, RequestOptions options) {
    return RequestChange(UseApRecoveryItemReq{.ItemInfo = itemInfo}, options);
}
PendingRequest InventoryPacket::RequestUseLevelResetItem(const ItemInfo& itemInfo) {
    return RequestChange(UseLevelResetItemReq{.ItemInfo = itemInfo});
}
PendingRequest InventoryPacket::RequestUseVipPointItem(const ItemInfo& itemInfo) {
    return RequestChange(UseVipPointItemReq{.UseItemInfo = itemInfo});
}

PendingRequest InventoryPacket::RequestUseEventBox(const OwnObtainItemInfo& box, int useCount,
                                                   std::vector<int64_t> selectRewardIndexList) {
    // The row is empty when the table doesn't know the box. Then no choice is demanded, and only
    // the counts below can stop the request.
    auto row = box.GetTableData<ItemEventBoxCSVData>();
    bool lacksChoice = row && row->EventBoxType == ItemEventBoxType::Select && selectRewardIndexList.empty();
    // With 3 boxes a useCount of 5 stops here and 3 goes through. An empty stack stops whatever
    // the useCount is.
    if (lacksChoice || box.qty < 1 || box.qty < useCount) return PendingRequest::NotSent();
    // The record stands for the whole stack, so the number to open travels separately in
    // UseItemCount.
    return RequestChange(UseEventBoxReq{.UseItem = box.ServerItemInfo(),
                                        .UseItemCount = useCount,
                                        .SelectRewardIndexList = std::move(selectRewardIndexList)});
}

PendingRequest InventoryPacket::RequestCostumeDecoPieceCombine(const OwnObtainItemInfo& piece, int count) {
    return RequestChange(CostumeDecoPieceCombineReq{.UseItem = piece.ServerItemInfo(), .Count = count});
}
// The quantity is sent as given. Too few materials or too little money come back as a refusal in
// RecvMaterialCombine.
PendingRequest InventoryPacket::RequestMaterialCombine(const OwnObtainItemInfo& material, int combineQty) {
    return RequestChange(MaterialCombineReq{.UseItem = material.ServerItemInfo(), .CombineQty = combineQty});
}

PendingRequest InventoryPacket::RequestUsePromotionTicketItem(int stageIndex) {
    auto tickets =
        InventoryUtility::MyInventory().GetItemList_GlobalFunc(ItemGlobalFuncType::Item_DancerGrade_Promotion_Ticket);
    // Expired tickets are already left out of the list, so having only such tickets also ends
    // here. Otherwise the first one in the bag's order is used.
    if (tickets.empty()) return PendingRequest::NotSent();
    return RequestChange(
        UsePromotionTicketReq{.StageIndex = stageIndex, .TicketItemInfo = tickets.front()->ServerItemInfo()});
}

// Answers

static void ShowObtained(const std::vector<GiftItemInfo>& gifts) {
    // The popup may not come into being; then the gifts are just not shown, as the callers have
    // stored the new totals before.
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup()) popup->Open(gifts, PopObtainInfoType::Default);
}

static std::string BuffText(const ItemGlobalBuffCSVData& buff) {
    // The key is built from the enum's name, so renaming a value of ItemGlobalBuffType also
    // changes which text is looked up.
    const std::string key = "msg_snack_item_use_success_" + EnumName(buff.ItemGlobalBuffType);
    TimeSpan time = TimeSpan::FromMinutes(buff.UsageTime);
    if (buff.ItemGlobalBuffType != ItemGlobalBuffType::Condition_Free)
        return LanguageUtility::GetDescriptionFormat(key, buff.Value, time.TotalHours());
    // Condition_Free has no value to show, only a time, in the unit that suits it: a UsageTime of
    // 120 takes the "_h" text with 2 hours, one of 30 the "_m" text with 30 minutes.
    return time.TotalHours() >= 1 ? LanguageUtility::GetDescriptionFormat(key + "_h", time.TotalHours())
                                  : LanguageUtility::GetDescriptionFormat(key + "_m", time.TotalMinutes());
}

void InventoryPacket::RecvUseBuffItem(const UseBuffItemRes& data) {
    PlayerConditionUtility::SetCondition(data.Ap, data.ApRemainSec);
    InventoryUtility::UpdateItem(data.ItemInfo);
    NetDataManager::BuffNetData().AddBuff(data.UserBuffInfo);
    ObtainType obtainType = data.ItemInfo.ItemType;
    auto buff = ObtainTableUtility::GetObtainItemTableData<ItemGlobalBuffCSVData>(obtainType, data.ItemInfo.ItemId);
    // The row serves the message alone. An item that the table doesn't know has still been updated
    // above, and its buff added.
    if (buff) SnackMessageUtility::SetSnackMessage(BuffText(*buff));
}

void InventoryPacket::RecvUseEventBox(UseEventBoxResult result, const UseEventBoxRes& data) {
    if (result != UseEventBoxResult::Success)
        return NetworkUtility::ShowRefusal(INVENTORY_MINOR::UseEventBox, result,
                                           {{UseEventBoxResult::CantBeOpened, "event_box_use_error_1"},
                                            {UseEventBoxResult::NotInFam, "error_fam_common_1"},
                                            {UseEventBoxResult::NoFamRight, "error_fam_common_2"},
                                            {UseEventBoxResult::NoSuchItem, "item_use_fail1"},
                                            {UseEventBoxResult::Expired, "item_use_fail1"}});
    InventoryUtility::Update(data.RefreshInfo);
    ShowObtained(data.GiftInfos);
}

void InventoryPacket::RecvUseApRecoveryItem(UseApRecoveryItemResult result, const UseApRecoveryItemRes& data) {
    if (result != UseApRecoveryItemResult::Success)
        return NetworkUtility::ShowRefusal(INVENTORY_MINOR::UseApRecoveryItem, result,
                                           {{UseApRecoveryItemResult::IsFull, "pop_item_condition_max"}});
    ObtainType obtainType = data.ItemInfo.ItemType;
    auto item =
        ObtainTableUtility::GetObtainItemTableData<ItemGlobalFunctionalCSVData>(obtainType, data.ItemInfo.ItemId);
    // Both old values must be read before the updates below, because the answer brings new totals
    // and not differences.
    const int condition = NetDataManager::PlayerData().Ap;
    const int64_t before = InventoryUtility::MyInventory().GetItemTotalQty(item);
    InventoryUtility::UpdateItem(data.ItemInfo);
    PlayerConditionUtility::SetCondition(data.Ap, data.ApRemainSec);
    // The total runs over all stacks, so a stack that was used up and removed counts too: 5 before
    // and 3 after gives 2. Without a table row both totals are 0, and so is used.
    const int64_t used = before - InventoryUtility::MyInventory().GetItemTotalQty(item);
    if (item)
        SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescriptionFormat("msg_snack_item_use_success_Condition_Add", item->Value, used));
    // Going on needs a sign of progress, either fewer items or a higher condition. When used is 0
    // for want of a row, the rise of Ap alone decides.
    if (used > 0 || data.Ap > condition)               // or it would be asked for ever
        NetDataManager::PlayerData().CheckUseApItem(); // the next kind, as long as the player wants more
}

void InventoryPacket::RecvNTFChangedItemInfo(const ChangedItemInfoNtf& data) {
    // These are new totals that come without a request from here; a count below 1 takes the stack
    // away.
    InventoryUtility::UpdateItem(data.ChangedItems);
}

void InventoryPacket::RecvUseLevelResetItem(const UseLevelResetItemRes& data) {
    InventoryUtility::UpdateItem(data.ItemInfo);
    // The new level is fixed here and not read from the answer, of which only the item is used.
    NetDataManager::PlayerData().SetLevel(1, 0, /*checkLevelUp=*/true);
    SnackMessageUtility::SetSnackMessage(
        LanguageUtility::GetDescription("msg_snack_item_use_success_Item_Level_Initialization"));
}

void InventoryPacket::RecvCostumeDecoPieceCombine(const CostumeDecoPieceCombineRes& data) {
    InventoryUtility::Update(data.RefreshInventoryInfo);
    ShowObtained(data.GiftInfos);
}

void InventoryPacket::RecvMaterialCombine(MaterialCombineResult result, const MaterialCombineRes& data) {
    if (result != MaterialCombineResult::Success)
        return NetworkUtility::ShowRefusal(
            INVENTORY_MINOR::MaterialCombine, result,
            {{MaterialCombineResult::TooFewMaterials, "training_error_msg_compose_material"},
             {MaterialCombineResult::TooLittleMoney, "training_error_msg_compose_monetary"}});
    // Materials and money are brought up to date before the popup opens, so whatever reads the
    // inventories from then on sees the state after the combining.
    InventoryUtility::UpdateItem(data.RefreshItems);
    InventoryUtility::UpdateMonetary(data.RefreshMoneys);
    ShowObtained(data.ObtainList);
}

void InventoryPacket::RecvUsePromotionTicketItem(UsePromotionTicketResult result, const UsePromotionTicketRes& data) {
    // These refusals have numbered texts: the result's number ends the key, so 3 would look up the
    // text ending in "_error_3". The test relies on the values from NoTicket to IsOpen being in
    // one row with Success outside it.
    if (result >= UsePromotionTicketResult::NoTicket && result <= UsePromotionTicketResult::IsOpen)
        return NetworkUtility::ShowRefusal("dancerdancer_promotionstage_ticket_error_" +
                                           std::to_string(ResultNumber(result)));
    // What is neither success nor in that range has no text of its own here and goes to the
    // general error handling.
    if (result != UsePromotionTicketResult::Success)
        return NetworkUtility::RecvPacketResultError(INVENTORY_MINOR::UsePromotionTicketItem, result);
    NetDataManager::DancerGradePromotionNetData().SetPromotionStage(data.OpenStageInfo);
    InventoryUtility::Update(data.RefreshInfo);
}

void InventoryPacket::RecvUseVipPointItem(UseVipPointItemResult result, const UseVipPointItemRes& data) {
    if (result != UseVipPointItemResult::Success)
        return NetworkUtility::ShowRefusal(INVENTORY_MINOR::UseVipPointItem, result,
                                           {{UseVipPointItemResult::NoSuchItem, "item_use_fail1"}});
    // Nothing is shown here on success; the new totals are simply stored.
    InventoryUtility::Update(data.RefreshInfo);
}
