/*
 * Shows one exchange with its price, its rewards and what is left of it, and requests it once the
 * player agrees. UpdateContent keeps the data that a click later uses. OnClickReward starts
 * Exchange, which asks first and sends the event and mission index only on a confirmation.
 */
#include "client/events/exchange/MissionScrollItem_Exchange.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/events/EventPacket.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionScrollItem_Exchange, _missionRemainCountText, _missionRewardButton, _exchangeEventPointUI,
         _missionRewardUI, OnClickReward)

void MissionScrollItem_Exchange::UpdateContent(const EventExchangeMissionScrollItemData& missionData) {
    _currentMissionData = missionData;
    _missionRemainCountText->SetText(Format(
        "{0} : {1}", LanguageUtility::GetDescription("shop_package_server_buy_limited_count"), missionData.LimitCount));
    _missionRewardButton->SetInteractable(missionData.MissionState == EventItemState::Cleared);
    const auto line = CSVDataManager::EVENT_EXCHANGE_ITEM.Find(missionData.MissionIndex);
    // The count matters just for limited exchanges; without a table line it is hidden too.
    _missionRemainCountText->GetObject().SetActive(line && line->IsLimit);
    if (!line) return;
    // Points become ObtainItemInfo so that the price can use the same kind of list as the rewards.
    std::vector<ObtainItemInfo> price;
    for (const EventPointInfo& point : line->RequiredItems())
        price.emplace_back(point.EventPointType, point.EventPointId, point.EventPointQty);
    _exchangeEventPointUI->SetItemList(price);
    _missionRewardUI->SetItemList(ObtainItemInfo::ListOf(line->RewardInfoList()));
}

void MissionScrollItem_Exchange::OnClickReward() {
    // While the question is open, further clicks do nothing, so one cell does not ask twice at
    // once.
    if (!_exchange.IsRunning()) _exchange = StartTask(Exchange());
}

// The cell may show another line by the time the player has answered.
Task<> MissionScrollItem_Exchange::Exchange() {
    const EventExchangeMissionScrollItemData line = _currentMissionData;
    const auto answer =
        co_await MessageBoxUtility::AskConfirmCancel(LanguageUtility::GetDescription("ExchangeEvent_popup_exchange"));
    if (answer == MessageBoxAnswer::Confirm)
        PacketManager::GetPacketProc<EventPacket>().RequestReceiveEventReward(line.EventIndex, line.MissionIndex);
}
