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

void MaxBeat_DanceBattle::JudgementProcess(int slotIndex, bool isInsideFinishNote) {
    if (IsDancing() && isInsideFinishNote && slotIndex == NetDataManager::GameRoomNetData().MySlotIndex())
        PlayFinishAction();
}

// Who watches sees each finish once, whoever has danced it first.
void MaxBeat_DanceBattle::RecvJudgementPacketData(int slotIndex, int64_t userSeq, int judgeMentMadi, int motionIndex,
                                                  int64_t totalScore, bool isInsideFinishNote, bool isMiss) {
    RoomTouchGame::RecvJudgementPacketData(slotIndex, userSeq, judgeMentMadi, motionIndex, totalScore,
                                           isInsideFinishNote, isMiss);
    if (IsDancing() || !isInsideFinishNote || judgeMentMadi <= _observerFinishCheckMadi) return;
    _observerFinishCheckMadi = judgeMentMadi;
    PlayFinishAction();
}
