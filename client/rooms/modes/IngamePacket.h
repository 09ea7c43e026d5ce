#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Ingame.h"

// A dance in a room: its start, every bar of every dancer, and the results. A dancer judges his own bars and reports
// them; the server scores them and tells everybody, himself too. What comes in reaches the game system of the dance.
class IngamePacket : public BasePacket {
public:
    IngamePacket();
    PendingRequest RequestRidUvevIngameStart();
    PendingRequest RequestIngameParticipateInPlay(); // by who watches a dance that has begun already
    PendingRequest RequestRidUvevIngameEnd(int roomID);

    PendingRequest RequestRidUvevIngamePerMadi(const Messages::RidUvevBasicMadiRequest& madi);
    PendingRequest RequestCoupleDanceIngamePerMadi(const Messages::RidUvevCoupleDanceMadiRequest& madi);
    PendingRequest RequestRidUvevFreeStyleIngamePerMadi(const Messages::RidUvevFreeStyleMadiRequest& madi);
    PendingRequest RequestLegendCrewIngamePerMadi(const Messages::RidUvevLegendCrewMadiRequest& madi);
    PendingRequest RequestMaxBeatIngamePerMadi(const Messages::RidUvevMaxBeatMadiRequest& madi);
    PendingRequest RequestPopstarIngamePerMadi(const Messages::RidUvevPopstarMadiRequest& madi);

    // The broadcast puzzle.
    PendingRequest ReqShowPuzzleEnter();
    PendingRequest ReqShowPuzzleStart(bool useTicket);
    PendingRequest ReqShowPuzzleResult(int showPuzzleKey, int totalScore, int totalTouchCount);
    PendingRequest ReqShowPuzzleUseItem(int showPuzzleKey, int totalTouchCount, const Messages::ItemInfo& useItem);

private:
    template <class Madi> PendingRequest RequestPerMadi(const Madi& madi);

    void RecvRidUvevIngameStart(const Messages::RidUvevIngameStartRes&) {}    // the notice begins the dance
    void RecvNTFRidUvevIngameStart(const Messages::RidUvevIngameStartNtf&) {} // the scene hears of it
    void RecvRidUvevIngamePerMadi(int result, const Messages::RidUvevIngamePerMadiRes&);
    void RecvNTFRidUvevIngamePerMadi(const Messages::RidUvevIngamePerMadiNtf& data);
    void RecvRidUvevIngameEnd(int result, const Messages::RidUvevIngameEndRes& data);
    void RecvNTFIngameResults(int result, const Messages::IngameResultsNtf& data);
    void RecvIngameParticipateInPlay(int result, const Messages::RidUvevIngameParticipateInPlayRes& data);
    void RecvNTFCoupleDanceIngameSyncPerfect(const Messages::CoupleDanceIngameSyncPerfectNtf& data);
    void RecvNTFCoupleDanceLovetimeStart(const Messages::CoupleDanceLovetimeStartNtf& data);
    void RecvNTFCoupleDanceLovetimeEnd(const Messages::CoupleDanceLovetimeEndNtf& data);

    void RecvShowPuzzleEnter(const Messages::ShowPuzzleEnterRes& data);
    void RecvShowPuzzleStart(Messages::ShowPuzzleStartResult result, const Messages::ShowPuzzleStartRes& data);
    void RecvShowPuzzleResult(Messages::ShowPuzzleResultResult result, const Messages::ShowPuzzleResultRes& data);
    void RecvShowPuzzleUseItem(Messages::ShowPuzzleUseItemResult result, const Messages::ShowPuzzleUseItemRes& data);
};
