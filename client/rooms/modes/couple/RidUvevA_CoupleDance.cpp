/*
 * Adds love-love time to the couples' dance: a set of extra rows, drawn beforehand, replaces those
 * of the song for some bars. RecvLoveLoveState sets the bar at which this ends for the player's
 * couple, and ShowSkill compares each bar with it. The choice is kept in _isLoveLoveSkill, on
 * which the note count, the report and the handling of misses depend. Gauges go by team colour,
 * each with its own countdown task. RowsDrawn has to fill the list before a love-love row is
 * shown.
 */
#include "client/rooms/modes/couple/RidUvevA_CoupleDance.h"

#include "client/app/sound/SoundManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/rooms/modes/couple/CoupleDanceLoveLoveTime.h"
#include "client/rooms/modes/result/RidUvevResultUI.h"
#include "client/rooms/modes/score/RidUvevScoreUI.h"

using Messages::RoomUserDancer;

DESCRIBE(RidUvevA_CoupleDance, _coupleLoveLoveTimeUI)

static constexpr int LoveLoveMadiCount = 11, LoveLoveSkillCount = 30;

void RidUvevA_CoupleDance::InitializeScores() {
    CoupleGameSystem::InitializeScores();
    ScoreUI()->EnaleCoupleDanceGaugeUI();
    // The speed is relative to 120 BPM: a song of 240 gives 2. Without music info it is 1.
    _coupleLoveLoveTimeUI->Initialized(MusicInfo() ? MusicInfo()->BPM / 120 : 1);
}

void RidUvevA_CoupleDance::ShowLateScores() {
    CoupleGameSystem::ShowLateScores();
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    // Brings someone who enters during the song up to date with each couple's count and gauge.
    // Slots whose dancer has gone since are passed over.
    for (const Messages::UserLoveTimeInfo& info : room.ObserverEntranceInGameCoupleDanceData.LoveTimeGaugeInfos) {
        const RoomUserDancer* dancer = room.GetPlaySlotInfo(info.SlotIndex);
        if (!dancer || !dancer->HasUser()) continue;
        const TeamColor couple = dancer->UserSlotData.TeamColor;
        ShowSynchroPerfectCount(couple, info.SyncPerfectCount);
        SetLoveLoveGauge(info.IsActivatedLoveTime, couple, info.LoveTimeGauge);
    }
}

// ---- The player's rows

void RidUvevA_CoupleDance::RowsDrawn(KeyNoteDraw& notes, CoupleRowDraw& rows) {
    // A blank skill to copy from. Its number is the count of the song's skills, one past the last
    // of them, so it can't be taken for one of theirs.
    const ArrowSkillInfo none(Skills().Count(), {}, /*isFinish=*/false, /*danceIndex=*/-1);
    for (int i = 0; i < LoveLoveSkillCount; ++i) {
        ArrowSkillInfo skill = none;
        skill.NoteInfoList = notes.GetUniqueRandomNoteList(LoveLoveTimeNoteLevel);
        _loveloveSkillList.push_back(rows.Draw(skill));
    }
}

void RidUvevA_CoupleDance::ShowSkill(int madiIndex, const ArrowSkill& skill) {
    // Set before the early return, so that the later steps for this row also know when it is an
    // ordinary one.
    _isLoveLoveSkill = madiIndex < _loveloveEndMadi;
    if (!_isLoveLoveSkill) return CoupleGameSystem::ShowSkill(madiIndex, skill);
    ShowRow(madiIndex, _loveloveSkillList[_checkLoveLoveSkillIndex], /*isLoveLoveTime=*/true);
    GoToNextLoveLoveSkill();
}

void RidUvevA_CoupleDance::GoToNextLoveLoveSkill() {
    // Wraps around at the end: with 30 rows, index 29 is followed by 0. An empty list would make
    // this a division by zero.
    _checkLoveLoveSkillIndex = (_checkLoveLoveSkillIndex + 1) % _loveloveSkillList.size();
}

int RidUvevA_CoupleDance::GetShownNoteCount(const ArrowSkill& skill) const {
    return _isLoveLoveSkill ? static_cast<int>(LoveLoveTimeNoteLevel) : CoupleGameSystem::GetShownNoteCount(skill);
}

void RidUvevA_CoupleDance::SkillDanced(const DancedSkill& danced) {
    CoupleGameSystem::SkillDanced(danced);
    // A miss moves the rotation one row further, on top of the step that ShowSkill has taken.
    if (danced.IsMiss() && _isLoveLoveSkill) GoToNextLoveLoveSkill();
}

void RidUvevA_CoupleDance::ReportSkill(const DancedSkill& danced) {
    Messages::RidUvevCoupleDanceMadiRequest madi;
    // Has to come first, as the table index and note level are overwritten below for love-love
    // rows.
    danced.FillReport(madi);
    if (_isLoveLoveSkill) {
        const A_DanceBattleNoteInfo* note = _loveloveSkillList[_checkLoveLoveSkillIndex]->GetNoteInfo(0);
        madi.TableIndex = note ? note->TableIndex : 0;
        madi.NoteLevel = static_cast<uint8_t>(LoveLoveTimeNoteLevel);
    }
    PacketManager::GetPacketProc<IngamePacket>().RequestCoupleDanceIngamePerMadi(madi);
}

// ---- Love-love time

// It ends by its bars, and by what the servers tell of each.
void RidUvevA_CoupleDance::RecvLoveLoveState(const std::vector<uint8_t>& slotIndexList, bool isLoveLoveTime) {
    // Only the start is handled here; a message with false changes nothing.
    if (!isLoveLoveTime) return;
    _coupleLoveLoveTimeUI->PlayLoveLoveTime();
    std::optional<TeamColor> couple = FindCouple(slotIndexList);
    if (!couple) return;
    if (IsMyCouple(*couple)) {
        // If the current bar is 20, the end is 31, so bars up to 30 get love-love rows. For other
        // couples the player's rows stay as they are.
        _loveloveEndMadi = CurrentMadi() + LoveLoveMadiCount;
        SoundManager::Instance().Play(FXSound::Couple_Dance_LoveLoveTime);
    }
    SetLoveLoveGauge(/*isLoveLoveTime=*/true, *couple, 100);
}

void RidUvevA_CoupleDance::SetLoveLoveGauge(bool isLoveLoveTime, TeamColor teamColor, float gaugeRate) {
    // Stops the colour's running countdown first, or its next step would overwrite the gauge set
    // below. For a new colour, the map adds an empty handle here.
    _gaugeDecreases[teamColor].Stop();
    ScoreUI()->SetCoupleDanceGauge(teamColor, gaugeRate);
    if (isLoveLoveTime) _gaugeDecreases[teamColor] = StartTask(LoveLoveGaugeDecrease(teamColor));
    ScoreUI()->SetCoupleDanceLoveLoveTime(teamColor, isLoveLoveTime);
}

Task<> RidUvevA_CoupleDance::LoveLoveGaugeDecrease(TeamColor teamColor) {
    // The caller has already set the gauge, to 100 when love-love time begins. Each step waits two
    // beat times, so it shows 80 after two and 0 after ten.
    for (float rate : {80.f, 60.f, 40.f, 20.f, 0.f}) {
        co_await Wait::Seconds(OnceBeatTime * 2);
        ScoreUI()->SetCoupleDanceGauge(teamColor, rate);
    }
}

void RidUvevA_CoupleDance::RecvJudgementPacketData(const CoupleDanceMadi& madi) {
    CoupleGameSystem::RecvJudgementPacketData(madi);
    const RoomUserDancer* dancer = NetDataManager::GameRoomNetData().GetPlaySlotInfo(madi.SlotIndex);
    // During love-love time the local countdown moves the gauge, so the reported value is used
    // only outside it. Through SetLoveLoveGauge this also stops a countdown that still runs; the
    // end bar of the player's rows is not touched.
    if (dancer && dancer->HasUser() && !madi.IsActivatedLoveTime)
        SetLoveLoveGauge(/*isLoveLoveTime=*/false, dancer->UserSlotData.TeamColor, madi.LoveTimeGauge);
}

// ---- The end

void RidUvevA_CoupleDance::OpenResult(const RidUvevResultData& resultData) {
    Ref<RidUvevResultUI> result = RidUvevResultUI::CreatePopup();
    result->SetResultUI(resultData);
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    const RoomUserDancer* me = room.GetMyPlayUserInfo();
    const RidUvevResultPlayerData* own = resultData.GetPlayerResultData(NetDataManager::PlayerData().UserSeq);
    // Someone who only watches has no partner, so the popup stays with the general result.
    if (!me) return;
    // The partner is the dancer in another slot with the player's colour. If he has left, no
    // couple result is set. A player without an entry in the results gets rank 0.
    for (const auto& [slot, dancer] : room.PlaySlotData)
        if (dancer.HasUser() && slot != me->SlotIndex && dancer.UserSlotData.TeamColor == me->UserSlotData.TeamColor)
            return result->SetCoupleDanceResult(
                slot, dancer.GetUserSeq(), GetSynchroPerfectCount(me->UserSlotData.TeamColor), own ? own->Rank : 0);
}
