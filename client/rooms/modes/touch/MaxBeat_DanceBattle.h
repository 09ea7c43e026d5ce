#pragma once

#include "client/rhythm/touch/MaxBeatGameSystem.h"
#include "client/rooms/modes/touch/RoomTouchGame.h"

// The falling notes of a room.
class MaxBeat_DanceBattle : public RoomTouchGame<MaxBeatGameSystem> {
    COMPONENT(MaxBeat_DanceBattle, RoomTouchGame<MaxBeatGameSystem>)
public:
    void RecvJudgementPacketData(const JudgedMadi& madi) override;

protected:
    void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) override;

private:
    int _observerFinishCheckMadi = 0; // the last finish that an observer has seen
};
