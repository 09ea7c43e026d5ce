/*
 * Declares both directions of the traffic during a dance. A Request method returns a
 * PendingRequest that tells the caller whether it succeeded, but not what was answered. The answer
 * goes to the matching private Recv method, which stores it or passes it to the running game, so
 * callers read a result from the net data stores.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/PveIngame.h"

// A dance for one player: its start (see PveStart), every bar and the result. Only the start lets the player wait.
// What the servers tell of a bar goes to the game that runs.
class PveIngamePacket : public BasePacket {
public:
    PveIngamePacket();

    // Needs the connection made by PVENetData::PveConnectProcess; its answer brings the key for
    // the game.
    PendingRequest RequestStart(int64_t userSeq, LanguageType languageType, PveType pveType);

    // The arrow and the MaxBeat variant share one message and one handler. The category in the
    // answer decides which game takes it.
    PendingRequest RequestShowDancerPerMadi(const Messages::ShowDancerBasicMadiRequest& madi);
    PendingRequest RequestShowDancerMaxBeatPerMadi(const Messages::ShowDancerMaxBeatMadiRequest& madi);
    PendingRequest RequestShowDancerResult();
    PendingRequest RequestLordOfStarPerMadi(const Messages::LordOfStarBasicMadiRequest& madi);
    PendingRequest RequestLordOfStarMaxBeatPerMadi(const Messages::LordOfStarMaxBeatMadiRequest& madi);
    PendingRequest RequestLordOfStarResult();
    PendingRequest RequestStarAcademyPerMadi(const Messages::StarAcademyBasicMadiRequest& madi);
    PendingRequest RequestStarAcademyMaxBeatPerMadi(const Messages::StarAcademyMaxBeatMadiRequest& madi);
    // The default is an argument of the declaration: a caller who passes options of his own
    // replaces it whole, and must set useLoading himself.
    PendingRequest RequestStarAcademyResult(RequestOptions options = {.useLoading = false});
    PendingRequest RequestDancerPromotionPerMadi(const Messages::DancerPromotionBasicMadiRequest& madi);
    PendingRequest RequestDancerPromotionResult();

private:
    void RecvStart(const Messages::PveIngameStartRes& data);
    void RecvShowDancerPerMadi(const Messages::PveIngameShowDancerPerMadiRes& data);
    void RecvShowDancerResult(const Messages::PveIngameShowDancerResultRes& data);
    void RecvLordOfStarPerMadi(const Messages::PveIngameLordOfStarPerMadiRes& data);
    // A notice follows no request of the player, and a failed one is ignored without a message.
    void RecvNTFLordOfStarNpcOnlyPerMadi(int result, const Messages::PveIngameLordOfStarNpcOnlyPerMadiNtf& data);
    void RecvLordOfStarResult(int result, const Messages::PveIngameLordOfStarResultRes& data);
    void RecvStarAcademyPerMadi(const Messages::PveIngameStarAcademyPerMadiRes& data);
    // Stays registered although it does nothing, since MissionState comes with each campaign bar.
    void RecvNTFStarAcademyMissionChanged(const Messages::PveIngameStarAcademyMissionChangedNtf&) {
    } // each bar tells it
    void RecvNTFStarAcademyRandomBuffChanged(const Messages::PveIngameStarAcademyRandomBuffChangedNtf&) {} // at the end
    void RecvStarAcademyResult(int result, const Messages::PveIngameStarAcademyResultRes& data);
    void RecvNTFStarAcademyNpcOnlyPerMadi(int result, const Messages::PveIngameStarAcademyNpcOnlyPerMadiNtf& data);
    void RecvDancerPromotionPerMadi(const Messages::PveIngameDancerPromotionPerMadiRes& data);
    void RecvDancerPromotionResult(const Messages::PveIngameDancerPromotionResultRes& data);
};
