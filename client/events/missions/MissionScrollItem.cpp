/*
 * Fills one list row from a mission's data and requests its reward on a click. The mission state
 * decides between three looks: the button shown but disabled, the button enabled with the clear
 * mark, or the button hidden with the received mark.
 */
#include "client/events/missions/MissionScrollItem.h"

#include "client/events/EventPacket.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/PacketManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionScrollItem, _missionTitleText, _missionCurrentCountText, _missionMissionCountText, _missionGauge,
         _missionRewardButton, _missionRewardRecvObject, _missionClearObject, _missionCurrentCountIngColor,
         _missionCurrentCountSuccColor, _missionRewardUI, OnClickReward)

void MissionScrollItem::UpdateContent(const EventMissionScrollItemData& missionData) {
    // Kept because OnClickReward runs later and needs both indices.
    _currentMissionData = missionData;
    const EventItemState state = missionData.MissionState;
    _missionTitleText->SetText(missionData.MissionTitle);
    _missionCurrentCountText->SetText(Format("{0:n0}", missionData.CurrentCount));
    _missionCurrentCountText->SetColor(state == EventItemState::NotCleared ? _missionCurrentCountIngColor
                                                                           : _missionCurrentCountSuccColor);
    _missionMissionCountText->SetText(Format("/ {0:n0}", missionData.MissionCount));
    // The cast comes first so that the division isn't done on integers, where 3 of 10 would give 0
    // instead of 0.3. A goal of 0 is taken as 1, which avoids a division by zero.
    _missionGauge->SetValue(static_cast<float>(missionData.CurrentCount) / std::max(missionData.MissionCount, 1));
    _missionRewardButton->SetInteractable(state == EventItemState::Cleared);
    _missionRewardButton->GetObject().SetActive(state != EventItemState::RewardReceived);
    _missionRewardRecvObject->SetActive(state == EventItemState::RewardReceived);
    _missionClearObject->SetActive(state == EventItemState::Cleared);
    _missionRewardUI->SetItemList(ObtainItemInfo::ListOf(missionData.RewardInfoList));
}

void MissionScrollItem::OnClickReward() {
    // This only sends the request; the row keeps its look until UpdateContent is called again.
    PacketManager::GetPacketProc<EventPacket>().RequestReceiveEventReward(_currentMissionData.EventIndex,
                                                                          _currentMissionData.MissionIndex);
}
