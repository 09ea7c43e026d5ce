#include "client/rooms/modes/IngamePacket.h"

#include "engine/core/Json.h"

using namespace Messages;

IngamePacket::IngamePacket() : BasePacket(MAJOR::Ingame) {}

PendingRequest IngamePacket::RequestRidUvevIngameStart() { return RequestPacket(RidUvevIngameStartReq()); }
PendingRequest IngamePacket::RequestIngameParticipateInPlay() {
    return RequestPacket(RidUvevIngameParticipateInPlayReq(), {.useLoading = false});
}
PendingRequest IngamePacket::RequestRidUvevIngameEnd(int roomID) {
    return RequestPacket(RidUvevIngameEndReq{.RoomId = roomID});
}

template <class Madi> PendingRequest IngamePacket::RequestPerMadi(const Madi& madi) {
    return RequestPacket(RidUvevIngamePerMadiReq{.ExtData = Json::Write(madi)}, {.useLoading = false});
}
PendingRequest IngamePacket::RequestRidUvevIngamePerMadi(const RidUvevBasicMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestCoupleDanceIngamePerMadi(const RidUvevCoupleDanceMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestRidUvevFreeStyleIngamePerMadi(const RidUvevFreeStyleMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestLegendCrewIngamePerMadi(const RidUvevLegendCrewMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestMaxBeatIngamePerMadi(const RidUvevMaxBeatMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestPopstarIngamePerMadi(const RidUvevPopstarMadiRequest& madi) {
    return RequestPerMadi(madi);
}

PendingRequest IngamePacket::ReqShowPuzzleEnter() { return RequestPacket(ShowPuzzleEnterReq()); }
PendingRequest IngamePacket::ReqShowPuzzleStart(bool useTicket) {
    return RequestPacket(ShowPuzzleStartReq{.UseTicket = useTicket});
}
PendingRequest IngamePacket::ReqShowPuzzleResult(int showPuzzleKey, int totalScore, int totalTouchCount) {
    return RequestPacket(ShowPuzzleResultReq{
        .ShowPuzzleKey = showPuzzleKey, .TotalScore = totalScore, .TotalTouchCount = totalTouchCount});
}
PendingRequest IngamePacket::ReqShowPuzzleUseItem(int showPuzzleKey, int totalTouchCount, const ItemInfo& useItem) {
    return RequestPacket(
        ShowPuzzleUseItemReq{.ShowPuzzleKey = showPuzzleKey, .TotalTouchCount = totalTouchCount, .UseItem = useItem});
}
