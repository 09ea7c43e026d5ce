#pragma once

#include "client/rhythm/touch/MaxBeatGameSystem.h"
#include "client/rooms/modes/touch/RoomTouchGame.h"

// The falling notes of a room.
class MaxBeat_DanceBattle : public RoomTouchGame<MaxBeatGameSystem> {
    COMPONENT(MaxBeat_DanceBattle, RoomTouchGame<MaxBeatGameSystem>)
public:
    using RoomTouchGame::RecvJudgementPacketData;
    void RecvJudgementPacketData(int slotIndex, int64_t userSeq, int judgeMentMadi, int motionIndex, int64_t totalScore,
                                 bool isInsideFinishNote, bool isMiss) override;

protected:
    void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) override;
    void JudgementProcess(int slotIndex, bool isInsideFinishNote) override;

private:
    int _observerFinishCheckMadi = 0; // the last finish that an observer has seen
};
