/*
 * Plays a dance battle against a crew on top of the plain battle, with the servers as the judge of
 * what is shown. The player's rows, danced or sat out, all go out through Report. The answers come
 * in through RecvLegendCrewJudgementPacketData, which shows the dancer's row and updates the fever
 * state. That state, _isJudgementEvent with _eventJudgement, steers the following rows:
 * ShowRequiredJudgement displays the grade asked for, and JudgeSkill turns other grades into
 * misses.
 */
#include "client/rooms/modes/legendcrew/RidUvevA_LegendCrewDanceBattle.h"

#include "client/base/NumberExtensions.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/rooms/modes/LegendCrewNetData.h"
#include "client/rooms/modes/legendcrew/LegendCrewResult.h"
#include "client/rooms/modes/legendcrew/LegendCrewScoreJudgementEventUI.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
#include "engine/tween/Tween.h"

DESCRIBE(RidUvevA_LegendCrewDanceBattle, _legendCrewJudgementEventUI)

// ---- The scoreboard

void RidUvevA_LegendCrewDanceBattle::InitializeScores() {
    // The tempo is relative to 120 BPM, so a song of 240 gives 2. Without music info it is 1, as
    // for a song of 120.
    _legendCrewJudgementEventUI->Initialized(MusicInfo() ? MusicInfo()->BPM / 120 : 1);
    _legendCrewJudgementEventUI->TextAnimationInit(0, 0);
}

void RidUvevA_LegendCrewDanceBattle::EnableScoreUI(bool enable) { _legendCrewJudgementEventUI->EnableUI(enable); }

// For an observer who comes in while the dance runs. Players and crew arrive in two lists, so each
// list is added up by itself to start the two team totals from where they stand.
void RidUvevA_LegendCrewDanceBattle::ShowLateScores() {
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    int64_t players = 0, crew = 0;
    for (const Messages::CurrentScore& score : room.ObserverEntranceInGameScoreData) {
        _legendCrewJudgementEventUI->SetScore(score.SlotIndex, score.TotalScore);
        players = NumberExtensions::Sum(players, score.TotalScore);
    }
    for (const Messages::LegendCrewNpcInfo& score : room.ObserverEntranceInGameLegendCrewData.UserList) {
        _legendCrewJudgementEventUI->SetScore(score.SlotIndex, score.TotalScore);
        crew = NumberExtensions::Sum(crew, score.TotalScore);
    }
    _legendCrewJudgementEventUI->TextAnimationInit(players, crew);
}

// ---- The player's rows

void RidUvevA_LegendCrewDanceBattle::ShowSkill(int madiIndex, const ArrowSkill& skill) {
    RidUvevA_DanceBattle::ShowSkill(madiIndex, skill);
    ShowRequiredJudgement();
}

// The player does nothing in this row, but the report still has to go out so that the crew gets
// its judgement. It waits one OnceBeatTime and is dropped if the music has ended by then. The
// skill is captured by value because the call outlives this method's reference.
void RidUvevA_LegendCrewDanceBattle::SkipSkill(int madiIndex, const ArrowSkill& skill) {
    ShowRequiredJudgement();
    Tween::DelayedCall(this, OnceBeatTime, [this, madiIndex, skill] {
        if (GetMusicState() != BGMState::State_End) Report(madiIndex, skill, nullptr);
    });
}

void RidUvevA_LegendCrewDanceBattle::ShowRequiredJudgement() {
    if (_isJudgementEvent) _legendCrewJudgementEventUI->SetJudgement(_eventJudgement);
}

// The grade must match exactly: if Great is asked for, a Perfect becomes a Miss just as a Cool
// does. The change is made in danced itself, so what reads it later sees the Miss.
void RidUvevA_LegendCrewDanceBattle::JudgeSkill(DancedSkill& danced) {
    if (_isJudgementEvent && danced.Judgement != _eventJudgement) danced.Judgement = Judgement::Miss;
}

void RidUvevA_LegendCrewDanceBattle::ReportSkill(const DancedSkill& danced) {
    Report(danced.NoteViewMadi, danced.Skill, &danced);
}

// Who sits a row out reports it, too: the crew dances it.
void RidUvevA_LegendCrewDanceBattle::Report(int madiIndex, const ArrowSkill& skill, const DancedSkill* danced) {
    Messages::RidUvevLegendCrewMadiRequest madi;
    // A skill without a first note leaves TableIndex at its default.
    if (const A_DanceBattleNoteInfo* note = skill->GetNoteInfo(0)) madi.TableIndex = note->TableIndex;
    madi.IsFinish = skill->IsFinish;
    madi.MotionIndex = skill->DanceIndex;
    // This flag tells a row that was sat out from one that was danced and missed, since both carry
    // a Miss.
    madi.IsNpcJudgementOnly = danced ? 0 : 1;
    madi.NoteViewMadi = madiIndex;
    madi.SkillIndex = skill->SkillIndex;
    madi.NoteLevel = static_cast<uint8_t>(skill->NoteLevel());
    madi.Judgement = static_cast<uint8_t>(danced ? danced->Judgement : Judgement::Miss);
    madi.SuccessNoteCount = static_cast<uint8_t>(danced ? danced->ValidNoteCount : 0);
    PacketManager::GetPacketProc<IngamePacket>().RequestLegendCrewIngamePerMadi(madi);
}

// ---- What the servers tell

void RidUvevA_LegendCrewDanceBattle::RecvLegendCrewJudgementPacketData(const LegendCrewMadi& madi) {
    // Every dancer's row is shown, whoever receives it. Only the fever below depends on whether
    // the receiver dances or watches.
    ShowMadi(madi);
    if (IsDancing()) {
        // Only the player's own row moves his fever on; those of the other dancers would set it
        // again for the same row.
        if (madi.UserSeq == NetDataManager::PlayerData().UserSeq) SetJudgementEvent(madi);
        return;
    }
    if (madi.SlotIndex != LegendCrewUtility::FIRST_CREW_SLOT) return; // observers go by the crew's first dancer
    SetJudgementEvent(madi);
    ArrowSkill skill = Skills().FindByIndex(madi.SkillIndex);
    if (!skill) return;
    ObserveSkill(skill, madi.Madi, madi.Judgement);
    // The grade for the next row appears one OnceBeatTime later, or four after a finishing row.
    // ShowRequiredJudgement checks the flag again when it runs, so a fever that has ended by then
    // shows nothing.
    if (_isJudgementEvent)
        Tween::DelayedCall(this, OnceBeatTime * (skill->IsFinish ? 4 : 1),
                           &RidUvevA_LegendCrewDanceBattle::ShowRequiredJudgement);
}

// After a miss a dancer sits the next row out: he is neither judged nor moved.
void RidUvevA_LegendCrewDanceBattle::ShowMadi(const LegendCrewMadi& madi) {
    GameModeAvatarController()->ShowAvatarFinishPlaneEffect(madi.SlotIndex, IsFinish(madi), madi.Judgement);
    // A slot's first row finds Invalid here and so is never taken for one that is sat out.
    Judgement& last = _legendCrewJudgements.try_emplace(madi.SlotIndex, Judgement::Invalid).first->second;
    const bool isSatOut = last == Judgement::Miss;
    // A row that is sat out resets the slot to Invalid, so one miss costs one row only. After
    // Miss, Miss, Perfect, the first Miss is shown, the second is skipped, and the Perfect is
    // shown again.
    last = isSatOut ? Judgement::Invalid : madi.Judgement;
    if (!isSatOut) {
        OtherUserJudgement(madi);
        MotionProcess(madi);
    }
    // The score is updated for a skipped row as well, so the board keeps up with what the servers
    // add.
    _legendCrewJudgementEventUI->UpdateScore(madi.SlotIndex, madi.AddScore);
}

void RidUvevA_LegendCrewDanceBattle::SetJudgementEvent(const LegendCrewMadi& madi) {
    constexpr int Full = 10; // rows from one fever to the next
    _isJudgementEvent = madi.FeverState == LegendCrewFeverState::Start || madi.FeverState == LegendCrewFeverState::On;
    _eventJudgement = madi.FeverNextJudgement;
    if (madi.FeverState == LegendCrewFeverState::End) {
        _legendCrewJudgementEventUI->ClearJudgementEventImage();
        _legendCrewJudgementEventUI->OffJudgement();
    } else {
        // Outside a fever the gauge follows the row number: SkillIndex 3 gives 4, 9 gives 0 and 12
        // gives 3. During a fever it stays at 10.
        _legendCrewJudgementEventUI->JudgementEventTween(_isJudgementEvent ? Full : (madi.SkillIndex + 1) % Full);
    }
}

// ---- The end

// Until now the crew is on the stage. It doesn't stand in the room afterwards, however the dance has ended.
void RidUvevA_LegendCrewDanceBattle::OnDestroyed() {
    LegendCrewUtility::ClearNpc();
    RidUvevA_DanceBattle::OnDestroyed();
}

void RidUvevA_LegendCrewDanceBattle::OpenResult(const RidUvevResultData& resultData) {
    LegendCrewResultData legendCrewResult(resultData);
    legendCrewResult.RewardList = NetDataManager::LegendCrewNetData().RewardList;
    const RidUvevResultPlayerData* me = resultData.GetPlayerResultData(NetDataManager::PlayerData().UserSeq);
    for (RidUvevResultPlayerData& dancer : legendCrewResult.PlayerData) {
        // The crew is whoever has another team colour than the player. If he isn't in the result
        // himself, nobody counts as crew and the names stay as they came. Here, me points into the
        // argument, which the renaming below leaves alone.
        dancer.IsCrew = me && dancer.TeamColor != me->TeamColor;
        if (!dancer.IsCrew) continue;
        // The servers don't know what the crew's dancers are called here.
        if (auto npc = NpcUtility::GetNpcTableData(static_cast<int>(dancer.UserSeq))) dancer.NickName = npc->NpcName();
    }
    LegendCrewResult::CreatePopup()->SetResultUI(legendCrewResult);
}
