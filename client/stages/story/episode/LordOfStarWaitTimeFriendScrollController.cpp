/*
 * Fills the list of resting friends and runs the task that ends one friend's rest with an item.
 * LoadData takes the list from LordOfStarNetData, and UseResetItem comes back to it once the
 * server has answered, so the cells follow the stored data.
 */
#include "client/stages/story/episode/LordOfStarWaitTimeFriendScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/ItemDefine.h"
#include "client/items/ItemInventoryInfo.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/buy/PopStoreItemBuy.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(LordOfStarWaitTimeFriendScrollController, baseHeight, _emptyGroup)

void LordOfStarWaitTimeFriendScrollController::LoadData() {
    auto resting = NetDataManager::LordOfStarNetData().FriendsWho(/*rest=*/true);
    // The list has to be asked before the next line moves it away.
    _emptyGroup->SetActive(resting.empty());
    Base::LoadData(std::move(resting));
}

void LordOfStarWaitTimeFriendScrollController::AskUseItem(int64_t targetSeq) {
    // One handle serves the whole list: while a question or request for one friend is open, a tap
    // on another starts nothing.
    if (!_useItem.IsRunning()) _useItem = StartTask(UseResetItem(targetSeq));
}

Task<> LordOfStarWaitTimeFriendScrollController::UseResetItem(int64_t targetSeq) {
    const std::string question = LanguageUtility::GetDescription("lordofstar_friend_pop1");
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return;
    const auto& items = NetDataManager::PlayerData().ItemInventoryInfo();
    if (items.GetItemTotalQty_GlobalFunc(ItemGlobalFuncType::Item_Friend_Reset_Ticket) == 0) {
        const ItemDefine::Item& item = ItemDefine::LORDOFSTAR_COOLTIME_RESET;
        if (auto shop = PopStoreItemBuy::CreatePopup()) shop->Open(item.ObtainType, item.Index);
        co_return;
    }
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    const RequestResult result = co_await waiting.RequestResetLordOfStarCoolTime(targetSeq);
    result.ShowLoss();
    // Without an answer it isn't known whether the item was used, so the list stays as it is.
    // After a success the || skips the second request; after a refusal the list is drawn anew if
    // that request succeeds.
    if (!result.IsAnswered()) co_return;
    // After a refusal he may be no friend any more.
    if (result.IsSuccess() || co_await waiting.RequestEnterLordOfStarStage().Succeeds()) LoadData();
}
