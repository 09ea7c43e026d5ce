/*
 * Shows one star reward of a stage in one of three states and lets the player claim it. Initialize
 * stores the mission row and its index, which SetReward needs to look up whether the reward was
 * received. A claim only sends the request; the redraw comes from StarAcademy_StageStarUI, which
 * listens for the reply and sets up its rewards again.
 */
#include "client/stages/story/academy/map/StarAcademy_StageRewardUI.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/render/Sprite.h"
#include "protocol/StarAcademyDataExtensions.h"

DESCRIBE(StarAcademy_StageRewardUI, _rewardSlot, _rewardImpossibleObject, _rewardCheckObject, _rewardObtainObject,
         _dotImage, _dotOnImage, _dotOffImage, _starCountText, OnClickObtainReward, OnClickAlreadyObtainReward,
         OnClickImpossibleReward)

void StarAcademy_StageRewardUI::Initialize(const TableRow<StarAcademyStarMissionCSVData>& starMissionTable, int index) {
    _starMissionTable = starMissionTable;
    _index = index;
    // Only the first reward of the mission is shown; an empty list leaves the slot unchanged.
    if (auto rewards = starMissionTable->RewardInfoList(); !rewards.empty())
        _rewardSlot->SetItemData(ObtainItemInfo(rewards.front()));
    _starCountText->SetText(std::to_string(starMissionTable->StarCount));
}

void StarAcademy_StageRewardUI::SetReward(bool active) {
    const StarAcademy_StageInfo& stage = NetDataManager::StarAcademyNetData().StageInfo;
    const bool isReceived = StarAcademyDataExtensions::GetIsRewardReceived(stage.StarMissionState(_index));
    // The dot follows the stars alone, so it stays lit after the reward is taken.
    _dotImage->SetSprite(active ? _dotOnImage : _dotOffImage);
    _rewardCheckObject->SetActive(isReceived);
    // Received outranks the star count, so exactly one of the three objects is on: enough stars
    // and not yet received shows the claim object.
    _rewardObtainObject->SetActive(!isReceived && active);
    _rewardImpossibleObject->SetActive(!isReceived && !active);
}

void StarAcademy_StageRewardUI::OnClickObtainReward() {
    // Taps during a running request are dropped.
    if (!_obtaining.IsRunning()) _obtaining = StartTask(ObtainReward());
}

// All that can be taken comes at once.
Task<> StarAcademy_StageRewardUI::ObtainReward() {
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    // Names all three missions whatever this slot's index, so one tap on any claimable reward asks
    // for the others too.
    co_await waiting.RequestGetStarAcademyStarMissionReward(_starMissionTable->StageIndex, {0, 1, 2}).Succeeds();
}

void StarAcademy_StageRewardUI::OnClickAlreadyObtainReward() {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("staracademy_stage_reward_get"));
}

void StarAcademy_StageRewardUI::OnClickImpossibleReward() {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("staracademy_stage_reward_error"));
}
