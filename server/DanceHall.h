#pragma once

#include "protocol/Channel.h"
#include "server/Caller.h"

// Where somebody is in the dance hall.
struct HallPlace {
    RECORD(HallPlace)
    bool IsInHall = false;     // and sees the list of its channels
    int Channel = 0, Room = 0; // 0: in none
};

// The dance hall with its channels, which all lie on one battle server.
namespace DanceHall {

const HallPlace& PlaceOf(const World& world, int64_t userSeq);
Messages::SessionLocation LocationOf(const World& world, int64_t userSeq); // of type None outside the channels

std::vector<Messages::ChannelSimpleInfo> Channels(const Caller& caller);
Messages::EnterGameChannelResult EnterChannel(Caller& caller, int channelId);
void LeaveChannel(Caller& caller); // and the room; nothing for who is in none

// To all who see the list of its rooms.
template <class Ntf> void Notify(Caller& caller, int channelId, const Ntf& notice) {
    for (const auto& [user, account] : caller.World.Accounts())
        if (PlaceOf(caller.World, user).Channel == channelId) caller.Notify(user, notice);
}

} // namespace DanceHall

// News. Somebody who plays on a phone has come into that channel.
struct PlayerInChannel {
    int Channel;
};
