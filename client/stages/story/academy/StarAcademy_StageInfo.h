#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Player.h"
#include "protocol/PveWaiting.h"

// How far the player has come in the stage of the academy that is under way. A round has the id of its row in the
// table; an event has one for each of its choices, and all of them stand at one place on the map.
class StarAcademy_StageInfo {
public:
    // What the servers tell: at sign-in, and all of it in the academy
    void UpdateStageInfo(const Messages::StarAcademyData& stage);
    void UpdateStageInfo(const Messages::PveWaitingEnterStarAcademyRes& stage);
    void UpdateStageInfo(const std::vector<int>& alreadyBuffIndexList,
                         const std::vector<PveMissionState>& missionState);
    void UpdateStageInfo(DateTime resetTime) { _nextResetStageTime = resetTime; }
    void UpdateStageInfo_AlreadyBuff(const std::vector<int>& buffIndexList); // one was chosen
    void UpdateStageInfo_RandomBuff(const std::vector<int>& buffIndexList) { _randomBuffIndexList = buffIndexList; }
    void UpdateStageInfo_RewardRound(); // a gift was taken, and the player stands on it
    // The states are those of the whole stage, of which the named ones count.
    void UpdateStageInfo_StarMissionState(const std::vector<int>& indexes, const std::vector<PveMissionState>& states);
    void IncreaseResetStageRetry() { ++_resetStageRetry; }
    void ResetStage(); // to its first round; what the stars have brought stays taken

    // The path
    void SetLastRoundIndex(int stageIndex); // a stage of which nothing is cleared yet
    int LastRoundIndex() const;             // the id of the last cleared round, or 1000 times the stage; 0 without one
    int CurrStageIndex() const;             // 0 without one
    int CurrRoundIndex() const;             // the place of the next round on the map, from 1
    int CurrentAvatarRoundIndex() const { return _currentAvatarRoundIndex; } // where he stands; 0 is the first one, too
    void IncreaseAvatarRoundIndex() { ++_currentAvatarRoundIndex; }
    int SelectEventRoundIndex = 0; // the id of what was chosen for an event
    DateTime NextResetStageTime() const { return _nextResetStageTime; }
    int ResetStageRetry() const { return _resetStageRetry; }

    // Missions; what the servers didn't tell is None
    PveMissionState RoundMissionState(int roundId) const;
    PveMissionState StarMissionState(int index) const;
    int TotalStarCount() const; // of all rounds

    // Buffs
    const std::vector<int>& AlreadyBuffIndexList() const { return _alreadyBuffIndexList; }
    const std::vector<int>& RandomBuffIndexList() const { return _randomBuffIndexList; } // to choose one of
    int RandomBuffRetry() const { return _randomBuffRetry; }

private:
    DateTime _nextResetStageTime;
    int _lastRoundIndex = 0;
    std::vector<int> _alreadyBuffIndexList, _randomBuffIndexList;
    std::vector<PveMissionState> _roundMissionStateList, _starMissionStateList;
    int _currentAvatarRoundIndex = 0;
    int _randomBuffRetry = 0, _resetStageRetry = 0;
};
