/*
 * Keeps the player's progress through one stage: what is cleared, where the avatar stands, the
 * mission states and the buffs. The stage and the next place on the path aren't stored but derived
 * from _lastRoundIndex, an id that carries the stage in its thousands. The updates copy what the
 * servers send, and the getters look the id up in the tables when asked. Ids and places differ,
 * since an event has several ids at one place.
 */
#include "client/stages/story/academy/StarAcademy_StageInfo.h"

#include "client/net/NetworkUtility.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "protocol/StarAcademyDataExtensions.h"

#include <numeric>

using namespace StarAcademyDataExtensions;

constexpr int StarMissionCount = 3;

// The lists come from outside and may be shorter than the table, so an index beyond either end is
// answered, not read.
static PveMissionState StateAt(const std::vector<PveMissionState>& states, int index) {
    return index >= 0 && index < std::ssize(states) ? states[index] : PveMissionState::None;
}

void StarAcademy_StageInfo::UpdateStageInfo(const Messages::StarAcademyData& stage) {
    UpdateStageInfo(NetworkUtility::ToDateTime(stage.NextResetTimeTicks));
    _roundMissionStateList = stage.RoundMission;
    _starMissionStateList = stage.StarMission;
    // UpdateStageInfo_StarMissionState skips an index that the list doesn't have, so an empty list
    // would lose every later change.
    if (_starMissionStateList.empty()) _starMissionStateList.resize(StarMissionCount);
    _lastRoundIndex = stage.LastId;
    // Needs the new _lastRoundIndex, from which CurrRoundIndex() is derived. The avatar stands one
    // place before the next round.
    _currentAvatarRoundIndex = CurrRoundIndex() - 1;
}

void StarAcademy_StageInfo::UpdateStageInfo(const Messages::PveWaitingEnterStarAcademyRes& stage) {
    // Goes through the sign-in message, so that both ways fill the progress alike; the buffs and
    // retry counts come on top.
    UpdateStageInfo(Messages::StarAcademyData{stage.NextResetStageTimeTicks, stage.LastRoundId, stage.StarMission,
                                              stage.RoundMission});
    _alreadyBuffIndexList = stage.AlreadyBuffIds;
    UpdateStageInfo_RandomBuff(stage.RandomBuffIds);
    _randomBuffRetry = stage.RandomBuffRetry;
    _resetStageRetry = stage.ResetStageRetry;
}

void StarAcademy_StageInfo::UpdateStageInfo(const std::vector<int>& alreadyBuffIndexList,
                                            const std::vector<PveMissionState>& missionState) {
    _alreadyBuffIndexList = alreadyBuffIndexList;
    _roundMissionStateList = missionState;
}

void StarAcademy_StageInfo::UpdateStageInfo_AlreadyBuff(const std::vector<int>& buffIndexList) {
    _alreadyBuffIndexList = buffIndexList;
    _randomBuffRetry = 0;
}

void StarAcademy_StageInfo::UpdateStageInfo_RewardRound() {
    // LastRoundIndex() skips the other rows of an event. If one has the ids 1003 to 1005 and 1003
    // was chosen, the result is 1006; the stored id plus one would be 1004, still inside the
    // event.
    _lastRoundIndex = LastRoundIndex() + 1;
    _currentAvatarRoundIndex = CurrRoundIndex() - 1;
}

void StarAcademy_StageInfo::UpdateStageInfo_StarMissionState(const std::vector<int>& indexes,
                                                             const std::vector<PveMissionState>& states) {
    auto isKnown = [](int index, const auto& list) { return index >= 0 && index < std::ssize(list); };
    for (int index : indexes)
        if (isKnown(index, states) && isKnown(index, _starMissionStateList))
            _starMissionStateList[index] = states[index];
}

void StarAcademy_StageInfo::ResetStage() {
    // Keeps the stage and drops the round: 2007 is of stage 2 and becomes 2000. The star mission
    // states and both retry counts are left alone.
    SetLastRoundIndex(CurrStageIndex());
    _alreadyBuffIndexList.clear();
    _randomBuffIndexList.clear();
    _roundMissionStateList.clear();
    _currentAvatarRoundIndex = 0;
}

void StarAcademy_StageInfo::SetLastRoundIndex(int stageIndex) { _lastRoundIndex = stageIndex * RoundsOfStage; }

// Whatever was chosen for an event, all of its rows are behind him.
int StarAcademy_StageInfo::LastRoundIndex() const {
    auto round = StarAcademyUtility::GetRoundTableByIndex(CurrStageIndex(), _lastRoundIndex);
    if (!round || round->RoundType != StarAcademyRoundType::Event) return _lastRoundIndex;
    return StarAcademyUtility::GetRoundTableList(CurrStageIndex(), round->RoundIndex).back()->Index;
}

int StarAcademy_StageInfo::CurrStageIndex() const { return GetStage(_lastRoundIndex); }

int StarAcademy_StageInfo::CurrRoundIndex() const {
    auto round = StarAcademyUtility::GetRoundTableByIndex(CurrStageIndex(), _lastRoundIndex);
    // An id without a row, such as 2000 with nothing cleared, gives place 1. After the last round
    // the result is one beyond the path.
    return round ? round->RoundIndex + 1 : 1;
}

PveMissionState StarAcademy_StageInfo::RoundMissionState(int roundId) const {
    // Rounds count from 1 and the list from 0, so round 1 reads entry 0.
    return StateAt(_roundMissionStateList, GetRound(roundId) - 1);
}

PveMissionState StarAcademy_StageInfo::StarMissionState(int index) const {
    return StateAt(_starMissionStateList, index);
}

int StarAcademy_StageInfo::TotalStarCount() const {
    return std::accumulate(_roundMissionStateList.begin(), _roundMissionStateList.end(), 0,
                           [](int sum, PveMissionState state) { return sum + GetStarCount(state); });
}
