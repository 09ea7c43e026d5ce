/*
 * Sends the player's requests to the costume machines and the present gacha, and applies the
 * answers to the client's copy of his data. A request changes nothing that he owns; inventory,
 * money, points and machine states move only when a successful answer arrives. Each handler that
 * gets a result code shows a refusal and returns before it touches that data. The handlers store
 * the new state first and open or feed a popup afterwards, so what is shown matches what is
 * stored.
 */
#include "client/mall/gacha/CostumeGachaPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/PopCostumeGachaObtainItem.h"
#include "client/mall/gacha/PresentGachaUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using NetworkUtility::ShowRefusal;

CostumeGachaPacket::CostumeGachaPacket() : BasePacket(MAJOR::CostumeGacha) {
    // An answer reaches this class only through a handler named in this list, so a new request
    // with an answer of its own needs an entry here too.
    Receive(&CostumeGachaPacket::RecvBuyGacha, &CostumeGachaPacket::RecvCompleteReward,
            &CostumeGachaPacket::RecvReOpenGacha, &CostumeGachaPacket::RecvUseCarnival,
            &CostumeGachaPacket::RecvBuyPresentGacha);
}

// Requests

PendingRequest CostumeGachaPacket::RequestBuyGacha(int64_t costumeGachaMasterIndex,
                                                   CostumeGachaUtility::CostumeGachaBuyType buyType, bool useTicket) {
    // Noted before the request goes out, so the machine and buy type are remembered even if the
    // server refuses the draw. The ticket choice is not part of what is noted.
    NetDataManager::CostumeGachaNetData().SetCostumeGachaMasterTableIndex(costumeGachaMasterIndex, buyType);
    // The buy type is cast by its number, so both enums must keep the same values for the same
    // choice.
    return RequestChange(CostumeGachaBuyReq{.CostumeGachaIdx = costumeGachaMasterIndex,
                                            .BuyCountType = static_cast<SharedDefine_Store::StoreItemBuyType>(buyType),
                                            .UseTicket = useTicket});
}

PendingRequest CostumeGachaPacket::RequestCompleteReward(int64_t costumeGachaMasterIndex) {
    return RequestChange(GachaCompleteRewardReq{.CostumeGachaIdx = costumeGachaMasterIndex});
}
PendingRequest CostumeGachaPacket::RequestReOpenGacha(int64_t costumeGachaMasterIndex) {
    return RequestChange(ReOpenGachaReq{.CostumeGachaIdx = costumeGachaMasterIndex});
}

PendingRequest CostumeGachaPacket::RequestUseCarnival(int64_t costumeGachaMasterIndex) {
    // The item is looked up at the moment of sending, because the server is told which item to use
    // up. If the player has none, the caller gets a request that was never sent.
    auto item = InventoryUtility::MyInventory().GetItem_GlobalFunc(ItemGlobalFuncType::Item_CostumeGacha_Carnival);
    if (!item) return PendingRequest::NotSent();
    return RequestChange(
        UseCarnivalItemReq{.CostumeGachaIdx = costumeGachaMasterIndex, .ItemInfo = item->ServerItemInfo()});
}

PendingRequest CostumeGachaPacket::RequestBuyPresentGacha(PresentGachaUtility::BuyType buyType) {
    return RequestChange(
        PresentGachaBuyReq{.BuyCountType = static_cast<SharedDefine_Store::StoreItemBuyType>(buyType)});
}

// Answers

void CostumeGachaPacket::RecvBuyGacha(ResultCode result, const CostumeGachaBuyRes& data) {
    // Each pair ties a result code to the text that explains it. The early return leaves inventory
    // and popups as they were.
    if (result != ResultCode::Success)
        return ShowRefusal(COSTUMEGACHA_MINOR::BuyGacha, result,
                           {{ResultCode::CostumeGachaNotActive, "costumegacha_error_buy_msg_1"},
                            {ResultCode::CostumeGachaComplete, "costumegacha_error_buy_msg_2"},
                            {ResultCode::CostumeGachaNotEnoughCost, "costumegacha_error_buy_msg_3"}});
    // The inventory is updated before the popup appears, so anything the popup reads from it
    // already includes this draw.
    NetDataManager::PlayerData().UpdateInventoryInfo(data.RefreshInventoryInfo);
    // A draw repeated from the result popup finds that popup still there and plays its intro again
    // with the new rewards. A second popup is created only when none exists.
    if (auto popup = PopCostumeGachaObtainItem::Instance())
        popup->IntroAction(data.ObtainList);
    else if (auto newPopup = PopCostumeGachaObtainItem::CreatePopup())
        newPopup->Open(data.ObtainList);
}

void CostumeGachaPacket::RecvCompleteReward(ResultCode result, const GachaCompleteRewardRes& data) {
    if (result != ResultCode::Success)
        return ShowRefusal(COSTUMEGACHA_MINOR::CompleteReward, result,
                           {{ResultCode::CostumeGachaNotComplete, "costumegacha_error_reward_msg_1"},
                            {ResultCode::CostumeGachaCompleteReward, "costumegacha_error_reward_msg_2"}});
    // The machine is marked complete before the inventory changes, so whatever reacts to the new
    // items already finds it completed.
    NetDataManager::CostumeGachaNetData().UpdateCompleteGacha(data.GachaInfo.CostumeGachaIdx);
    NetDataManager::PlayerData().UpdateInventoryInfo(data.RefreshInfo);
    // Without gifts there is nothing to show, but the completion and the inventory above are
    // stored all the same.
    if (data.GiftInfos.empty()) return;
    if (auto popup = PopObtainItem::CreatePopup()) popup->Open(data.GiftInfos, PopObtainInfoType::Default);
}

void CostumeGachaPacket::RecvReOpenGacha(ResultCode result, const ReOpenGachaRes& data) {
    if (result != ResultCode::Success)
        return ShowRefusal(COSTUMEGACHA_MINOR::ReOpenGacha, result,
                           {{ResultCode::CostumeGachaNotReOpen, "costumegacha_error_reopen_msg_1"},
                            {ResultCode::CostumeGachaActiveSeason, "costumegacha_error_reopen_msg_2"},
                            {ResultCode::InventoryItemNotFound, "costumegacha_error_reopen_msg_3"},
                            {ResultCode::InventoryItemNotEnough, "costumegacha_error_reopen_msg_4"},
                            {ResultCode::CostumeGachaCompleteReward, "costumegacha_error_reopen_msg_5"},
                            {ResultCode::CostumeGachaComplete, "costumegacha_error_reopen_msg_6"},
                            {ResultCode::CostumeGachaNotEnoughCost, "costumegacha_error_reopen_msg_7"}});
    // The new opening is stored ahead of money and items, so code that runs on those two updates
    // already reads the machine's new state.
    NetDataManager::CostumeGachaNetData().UpdateOpenCostumeGacha(data.GachaInfo);
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.RefreshMonetaryInfo);
    NetDataManager::PlayerData().UpdateItemInventoryInfo(data.RefreshItemInfo);
}

// Unlike the other handlers this one gets no result code, so its whole body stands for success:
// the machine's new state, what is left of the item, and a short message.
void CostumeGachaPacket::RecvUseCarnival(const UseCarnivalItemRes& data) {
    NetDataManager::CostumeGachaNetData().UpdateOpenCostumeGacha(data.GachaInfo);
    NetDataManager::PlayerData().UpdateItemInventoryInfo(data.ItemInfo);
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_Carnival_use"));
}

void CostumeGachaPacket::RecvBuyPresentGacha(PresentGachaBuyResult result, const PresentGachaBuyRes& data) {
    if (result != PresentGachaBuyResult::Success)
        return ShowRefusal(COSTUMEGACHA_MINOR::BuyPresentGacha, result,
                           {{PresentGachaBuyResult::TooFewPoints, "presentgacha_server_error_2"},
                            {PresentGachaBuyResult::NothingToDraw, "presentgacha_server_error_1"}});
    // The points are stored even when the screen has been closed in the meantime. Only the show
    // below depends on it: it needs both a reward and a living screen.
    NetDataManager::PlayerData().UpdatePointInfo(data.PointInfo);
    if (!data.ObtainList.empty() && PresentGachaUI::Instance())
        PresentGachaUI::Instance()->StartAction(data.ObtainList);
}
