/*
 * Declares the exchange with the server of a single room. The public methods give back a
 * PendingRequest that the caller can wait on, while the private handlers take in the answers and
 * the notices that arrive when something in the room changes or when it has ended. Whoever enters
 * says at once whether he plays or looks on, and a looker-on can ask for a seat later.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Sponsorship.h"

// The room of a sponsorship, which lies on a server of its own.
class SponsorChanceGamePacket : public BasePacket {
public:
    SponsorChanceGamePacket();
    PendingRequest RequestConnect(int64_t userSeq, LanguageType languageType);
    PendingRequest RequestEnter(int64_t sponsorshipId, bool isPlayer); // otherwise he looks on
    PendingRequest RequestSupport();
    PendingRequest RequestMovePositionPlayer(); // from the onlookers to a seat

private:
    // The other three answers bring a result code of their own beside the data; this one has just
    // the data.
    void RecvConnect(const Messages::SponsorshipIngameConnectRes& data);
    void RecvEnter(Messages::SponsorshipEnterResult result, const Messages::SponsorshipIngameEnterRes& data);
    void RecvNTFUserEntered(const Messages::SponsorshipUserEnteredNtf& data);
    void RecvSupport(Messages::SponsorshipSupportResult result, const Messages::SponsorshipSupportRes& data);
    void RecvMovePositionPlayer(Messages::SponsorshipSeatResult result,
                                const Messages::SponsorshipMovePositionPlayerRes& data);
    void RecvNTFPositionChanged(const Messages::SponsorshipPositionChangedNtf& data);
    void RecvNTFEnded(const Messages::SponsorshipEndedNtf& data);
    void RecvNTFRoomUserUpdated(const Messages::SponsorshipRoomUserUpdatedNtf& data);
    void RecvNTFRoomSupportUpdated(const Messages::SponsorshipRoomSupportUpdatedNtf& data);
};
