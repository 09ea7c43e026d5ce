#pragma once

#include "client/rhythm/JudgedMadi.h"
#include "client/rhythm/touch/MaxPerfectComboUI.h"
#include "client/rooms/modes/result/RidUvevResultData.h"
#include "client/rooms/modes/score/RidUvevScoreUI.h"

// What a touch mode needs to be danced in a room: who only watches sees no notes; scores, places and what everybody
// dances follow what the server tells of each slot; and before the results a faultless player is celebrated.
//
//     class PopStar_DanceBattle : public RoomTouchGame<TouchGameSystem> { …
template <class Game> class RoomTouchGame : public Game {
    COMPONENT_TEMPLATE(RoomTouchGame, Game, _ridUvevScoreUI, _maxPerfectComboUI)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void GameStartProcess(float introDelayTime, float playTime) override;
    void SetStartEnableUI() override;
    void RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) override;

protected:
    bool IsDancing() const override;
    void GameMusicEnd() override;
    void OtherUserJudgement(const JudgedMadi&) override {} // each note has had its grade
    void ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) override;
    void MotionProcess(const JudgedMadi& madi) override;
    bool IsFinish(const JudgedMadi&) const override { return false; }

private:
    Task<> ShowResult(RidUvevResultData resultData);

    Ref<RidUvevScoreUI> _ridUvevScoreUI;
    Ref<MaxPerfectComboUI> _maxPerfectComboUI;
};
