/*
 * Turns the judged bars of a couple's dance into progress on one shared task, then ends the dance
 * with a photo or a failure window. The room's data gives the task at the start. After that,
 * score, Perfects and synchronised Perfects go to the mission window as they come in, and the
 * result message closes the dance.
 */
#include "client/rooms/modes/couple/party/RidUvevA_LoveParty.h"

#include "client/base/NumberExtensions.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/rooms/modes/couple/party/PartyMissionFailUI.h"
#include "client/rooms/modes/couple/party/PartyMissionUI.h"
#include "client/rooms/modes/couple/party/PartyPhotoUI.h"
#include "engine/tween/Tween.h"

DESCRIBE(RidUvevA_LoveParty, _partyMissionUI, _partyMissionFailUI, _partyPhotoUI)

// ---- The task

void RidUvevA_LoveParty::InitializeScores() {
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    _partyMissionUI->SetDefaultMission(Category() == GameCategory::LoveParty ? room.LoveParty : room.Wedding);
    _partyPhotoUI->SetRandomSeed(RandomSeed());
}

void RidUvevA_LoveParty::EnableScoreUI(bool enable) { _partyMissionUI->SetEnableUI(enable); }

// A bar brings the slot's running total, but the task needs what was gained since the last one.
// std::exchange stores the new total and hands back the old: after 300, a total of 800 passes 800
// and 300. A slot not met before starts from 0.
void RidUvevA_LoveParty::ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer&) {
    int64_t& total = _prevTotalScore[madi.SlotIndex];
    _partyMissionUI->SetMissionInfo(
        MissionConditionType::SumScore,
        NumberExtensions::Difference(madi.TotalScore, std::exchange(total, madi.TotalScore)));
    if (madi.Judgement == Judgement::Perfect) _partyMissionUI->SetMissionInfo(MissionConditionType::SumPerfect, 1);
}

void RidUvevA_LoveParty::RecvSyncPerfect(const std::vector<uint8_t>& slotIndexList, int count) {
    CoupleGameSystem::RecvSyncPerfect(slotIndexList, count);
    // One event adds 1 to the task, whatever the count or the number of slots.
    _partyMissionUI->SetMissionInfo(MissionConditionType::SumSyncPerfect, 1);
}

void RidUvevA_LoveParty::ReportSkill(const DancedSkill& danced) {
    Messages::RidUvevBasicMadiRequest madi;
    danced.FillReport(madi);
    PacketManager::GetPacketProc<IngamePacket>().RequestRidUvevIngamePerMadi(madi);
}

// ---- The end

void RidUvevA_LoveParty::RecvPartyResult(const Messages::PartyIngameResultsNtf& resultData) {
    EndDance();
    EnableNotes(false);
    EnableScoreUI(false);
    GameModeAvatarController()->PlayResultMotion(resultData.IsClear);
    constexpr float PoseTime = 2.2f;
    // The result is captured by value, because the call runs 2.2 seconds later, when the caller's
    // reference may be gone.
    Tween::DelayedCall(this, PoseTime, [this, resultData] {
        if (resultData.IsClear)
            _partyPhotoUI->SetPhotoUI(resultData);
        else
            _partyMissionFailUI->ShowUI(IsDancing());
    });
}
