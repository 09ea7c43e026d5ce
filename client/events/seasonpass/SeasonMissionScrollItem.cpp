/*
 * Draws one mission as a row of the list, and hands a tap on its reward button to the
 * SeasonPassMain above it in the scene. That screen sends the request, and also lends the pictures
 * for the points.
 */
#include "client/events/seasonpass/SeasonMissionScrollItem.h"

#include "client/events/seasonpass/SeasonPassMain.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SeasonMissionScrollItem, _missionTitleText, _missionCurrentCountText, _missionMissionCountText,
         _missionRewardButton, _missionRewardRecvObject, _missionCurrentCountIngColor, _missionCurrentCountSuccColor,
         _baseItemSlotUI_Mini, OnClickReward)

void SeasonMissionScrollItem::UpdateContent(const SeasonMissionScrollItemData& missionData) {
    // Kept for OnClickReward and RefreshContent, which get no data of their own.
    _currentMissionData = missionData;
    const EventItemState state = missionData.MissionState;
    const bool isReceived = state == EventItemState::RewardReceived;
    _missionTitleText->SetText(missionData.MissionTitle);
    _missionCurrentCountText->SetText(Format("{0:n0}", missionData.CurrentCount));
    // Cleared and received missions share the second colour.
    _missionCurrentCountText->SetColor(state == EventItemState::NotCleared ? _missionCurrentCountIngColor
                                                                           : _missionCurrentCountSuccColor);
    _missionMissionCountText->SetText(Format("{0:n0}", missionData.MissionCount));
    _missionRewardButton->SetInteractable(state == EventItemState::Cleared);
    // An uncleared mission shows the button but can't press it; a received one shows the mark
    // instead.
    _missionRewardButton->GetObject().SetActive(!isReceived);
    _missionRewardRecvObject->SetActive(isReceived);

    // The row has to sit below a SeasonPassMain, as its pictures are taken from there without a
    // check.
    const Ref<SeasonPassMain> screen = GetComponentInParent<SeasonPassMain>();
    _baseItemSlotUI_Mini->SetItemData_Custom(screen->PointBgSprite(), screen->PointSprite());
    _baseItemSlotUI_Mini->SetObtainQtyText(ItemQtyViewType::Qty, missionData.SeasonPassPoint, /*periodMin=*/0);
}

void SeasonMissionScrollItem::OnClickReward() {
    GetComponentInParent<SeasonPassMain>()->ReceiveReward(_currentMissionData);
}
