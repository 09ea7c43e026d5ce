/*
 * Draws a row for each skill of a couple's dance and keeps the synchro-perfect counts by team
 * colour. SkillsDrawn fills _rows with the seed that Initialize stored, and ShowSkill later passes
 * the row with the skill's number to the note controller. SetController creates the counters,
 * SetStartEnableUI reveals them, and RecvSyncPerfect updates them. When a dancer leaves, counters
 * of colours that nobody wears any more are removed.
 */
#include "client/rooms/modes/couple/CoupleGameSystem.h"

#include "client/app/sound/SoundManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/stage/dancers/StageAvatarFormationController.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/couple/A_CoupleDanceNoteController.h"
#include "client/rooms/modes/couple/CoupleDanceSynchroPerfectCountUIController.h"
#include "client/rooms/modes/couple/CoupleDanceSynchroPerfectUI.h"

using Messages::RoomUserDancer;

DESCRIBE(CoupleGameSystem, _coupleDanceSynchroPerfectCountUIController, _coupleDanceSynchroPerfectUI)

static TeamColor TeamOf(const RoomUserDancer& dancer) { return dancer.UserSlotData.TeamColor; }

void CoupleGameSystem::Wake() {
    RidUvevA_DanceBattle::Wake();
    AddPacketBaseCallback();
}

void CoupleGameSystem::OnDestroyed() {
    // Undoes the registration from Wake before the base is torn down, the reverse of the order in
    // which they were set up.
    RemovePacketBaseCallback();
    RidUvevA_DanceBattle::OnDestroyed();
}

// ---- The rows

void CoupleGameSystem::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                  KeyNoteDifficulty difficulty, int randomSeed) {
    // Stored before the base runs, so that a SkillsDrawn called during its Initialize already
    // finds this seed.
    _randomSeed = randomSeed;
    RidUvevA_DanceBattle::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
}

void CoupleGameSystem::SkillsDrawn(KeyNoteDraw& notes) {
    // The flag tells whether the player is male, as partners have different keys in the same row.
    CoupleRowDraw rows(_randomSeed, NetDataManager::PlayerData().Gender == GenderType::M);
    // Rows are appended in index order, so the row at position i belongs to skill i. ShowSkill
    // depends on this, and its at() throws for a number that has no row.
    for (int i = 0; i < Skills().Count(); ++i) _rows.push_back(rows.Draw(*Skills().FindByIndex(i)));
    RowsDrawn(notes, rows);
}

void CoupleGameSystem::ShowSkill(int madiIndex, const ArrowSkill& skill) {
    ShowRow(madiIndex, _rows.at(skill->SkillIndex), /*isLoveLoveTime=*/false);
}

void CoupleGameSystem::ShowRow(int madiIndex, CoupleRowDraw::Row row, bool isLoveLoveTime) {
    // The row came in by value, so moving it uses up only this copy; the stored one can be shown
    // again.
    NoteController()->GetComponent<A_CoupleDanceNoteController>()->SetNoteInfo(
        madiIndex, std::move(row), isLoveLoveTime, IsCompareNoteAll(), JudgeMentEndTime());
}

// ---- The couples

std::optional<TeamColor> CoupleGameSystem::FindCouple(const std::vector<uint8_t>& slotIndexList) {
    for (uint8_t slot : slotIndexList)
        if (const RoomUserDancer* dancer = NetDataManager::GameRoomNetData().GetPlaySlotInfo(slot);
            dancer && dancer->HasUser())
            return TeamOf(*dancer);
    return std::nullopt;
}

bool CoupleGameSystem::IsMyCouple(TeamColor teamColor) {
    const RoomUserDancer* me = NetDataManager::GameRoomNetData().GetMyPlayUserInfo();
    return me && TeamOf(*me) == teamColor;
}

void CoupleGameSystem::SetController(const Ref<::StageBase>& stageBase,
                                     const Ref<::StageCameraController>& stageCameraController,
                                     const Ref<::GameModeAvatarController>& gameModeAvatarController) {
    RidUvevA_DanceBattle::SetController(stageBase, stageCameraController, gameModeAvatarController);
    // Goes by dancer, not by couple: the partner's call finds the colour taken and changes
    // nothing. Colours without a dancer get no counter.
    for (const auto& [slot, dancer] : NetDataManager::GameRoomNetData().PlaySlotData)
        if (dancer.HasUser())
            _coupleDanceSynchroPerfectCountUIController->CreateSynchroPerfectCountUI(
                TeamOf(dancer), gameModeAvatarController->FormationController()->GetTeamTransform(TeamOf(dancer)));
}

void CoupleGameSystem::SetStartEnableUI() {
    RidUvevA_DanceBattle::SetStartEnableUI();
    _coupleDanceSynchroPerfectCountUIController->SetEnableUI(true);
}

void CoupleGameSystem::RecvSyncPerfect(const std::vector<uint8_t>& slotIndexList, int count) {
    std::optional<TeamColor> couple = FindCouple(slotIndexList);
    if (!couple) return;
    // The title and the sound are for the player's own couple, while the counter below is updated
    // for any couple.
    if (IsMyCouple(*couple)) {
        _coupleDanceSynchroPerfectUI->SetSynchroPerfectAnimtion();
        SoundManager::Instance().Play(FXSound::Synchro_Perfect);
    }
    ShowSynchroPerfectCount(*couple, count);
}

void CoupleGameSystem::ShowSynchroPerfectCount(TeamColor teamColor, int count) {
    _coupleDanceSynchroPerfectCountUIController->SetSynchroPerfectCount(teamColor, count);
    // Kept apart from the counter on the stage, so the number can still be read for the result
    // after that counter has been released.
    _synchroPerfectCountInfo[teamColor] = count;
}

int CoupleGameSystem::GetSynchroPerfectCount(TeamColor teamColor) const {
    auto count = _synchroPerfectCountInfo.find(teamColor);
    return count == _synchroPerfectCountInfo.end() ? 0 : count->second;
}

void CoupleGameSystem::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result)) return;
    // Starts with all three colours and strikes out those still worn. If dancers remain in BLUE
    // and RED, only GREEN is left and released. A couple that has lost one partner keeps its
    // counter. This relies on the room data already being without the dancer who left.
    std::set<TeamColor> gone{TeamColor::BLUE, TeamColor::RED, TeamColor::GREEN};
    for (const auto& [slot, dancer] : NetDataManager::GameRoomNetData().PlaySlotData)
        if (dancer.HasUser()) gone.erase(TeamOf(dancer));
    for (TeamColor couple : gone) _coupleDanceSynchroPerfectCountUIController->ReleaseObject(couple);
}
