/*
 * Reports each bar's judged notes to the server, and plays the finish action when a judged bar
 * with a finish note arrives.
 */
#include "client/rooms/modes/touch/MaxBeat_DanceBattle.h"

#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/IngamePacket.h"

DESCRIBE(MaxBeat_DanceBattle)

void MaxBeat_DanceBattle::ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) {
    Messages::RidUvevMaxBeatMadiRequest report;
    FillReport(madi, notes, report);
    PacketManager::GetPacketProc<IngamePacket>().RequestMaxBeatIngamePerMadi(report);
}

// A dancer celebrates his own finish. Who watches sees each one once, whoever has danced it first.
void MaxBeat_DanceBattle::RecvJudgementPacketData(const JudgedMadi& madi) {
    RoomTouchGame::RecvJudgementPacketData(madi);
    if (!madi.HasFinishNote) return;
    // A dancer compares slots, so the other dancers' finishes pass him by. An observer compares
    // bars: once bar 12 is stored, another slot's bar 12 fails 12 > 12.
    const bool isSeen = IsDancing() ? madi.SlotIndex == NetDataManager::GameRoomNetData().MySlotIndex()
                                    : madi.Madi > _observerFinishCheckMadi;
    if (!isSeen) return;
    _observerFinishCheckMadi = madi.Madi;
    PlayFinishAction();
}
