#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Sponsorship.h"

// The list of sponsorships, and what the player has won there and still has to get.
class SponsorChanceRoomPacket : public BasePacket {
public:
    SponsorChanceRoomPacket();
    PendingRequest RequestEnter();
    PendingRequest RequestEnterWithProcessResult(); // the list anew, after a room
    PendingRequest RequestProcessResult();
    PendingRequest RequestLeave();

private:
    void RecvEnter(const Messages::SponsorshipListEnterRes& data);
    void RecvEnterWithProcessResult(const Messages::SponsorshipListEnterWithProcessResultRes& data);
    void RecvNTFStateUpdated(const Messages::SponsorshipListStateUpdatedNtf& data);
    void RecvNTFRewardStateUpdated(const Messages::SponsorshipListRewardStateUpdatedNtf& data);
    // The list doesn't show how many special prizes are left.
    void RecvNTFDataUpdated(const Messages::SponsorshipListDataUpdatedNtf& data) {}
    void RecvLeave(const Messages::SponsorshipListLeaveRes&) {}
    void RecvProcessResult(const Messages::SponsorshipListProcessResultRes& data);
};
