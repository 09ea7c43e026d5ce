/*
 * Tracks who is in which channel through the HallPlace of each user; there is no separate counter,
 * and crowds are counted anew from those records. Entering and leaving both go through Change,
 * which compares the channel's state before and after and tells those who watch the list. A lost
 * connection ends up on the same path, by way of a listener.
 */
#include "server/DanceHall.h"

#include "server/GameRooms.h"
#include "server/GameServers.h"
#include "server/Listeners.h"

using namespace Messages;

DESCRIBE(HallPlace)

namespace {

// Channel ids start at 1, as 0 means none: id 1 is the name at index 0. Another name here is
// another channel.
constexpr const char* ChannelNames[] = {"Velvet", "Skyline", "Basement"};
constexpr int MostUsers = 40;
// A part of MostUsers: 0.3 of 40 makes 12, so 11 users leave a channel Opened, 12 turn it to
// Warning and 40 to Full.
constexpr double MuchOfIt = 0.3; // from here on players are warned of the crowd

int CountUsers(const World& world, int channelId) {
    return static_cast<int>(std::ranges::count_if(world.Accounts(), [&](const auto& account) {
        return DanceHall::PlaceOf(world, account.first).Channel == channelId;
    }));
}

// The id must be a valid one, from 1 on; it is used as an index without a check.
ChannelSimpleInfo InfoOf(const Caller& caller, int channelId) {
    const int users = CountUsers(caller.World, channelId);
    using enum ChannelState;
    ChannelSimpleInfo channel;
    channel.Id = channel.Number = channelId;
    channel.Name = ChannelNames[channelId - 1];
    channel.Host = "127.0.0.1";
    channel.Port = caller.Servers.Port(NetServiceType::Battle);
    channel.State = users >= MostUsers ? Full : users >= MuchOfIt * MostUsers ? Warning : Opened;
    return channel;
}

// Changes who is in the channel, and tells those who choose among the channels when that shows.
void Change(Caller& caller, int channelId, const std::function<void()>& change) {
    const ChannelState before = InfoOf(caller, channelId).State;
    change();
    const ChannelSimpleInfo channel = InfoOf(caller, channelId);
    if (channel.State == before) return;
    for (const auto& [user, account] : caller.World.Accounts())
        if (DanceHall::PlaceOf(caller.World, user).IsInHall)
            caller.Notify(user, ChannelUpdatedNtf{.ChannelInfos = {channel}});
}

// Losing the battle server costs the channel and the room, losing the front end only the view of
// the list.
void EndConnection(Caller& caller, const ConnectionEnded& end) {
    if (end.Service == NetServiceType::Battle) DanceHall::LeaveChannel(caller);
    if (end.Service == NetServiceType::FrontEnd) caller.Own<HallPlace>().IsInHall = false;
}
const Listeners listeners(&EndConnection);

} // namespace

const HallPlace& DanceHall::PlaceOf(const World& world, int64_t userSeq) { return world.Of<HallPlace>(userSeq); }

SessionLocation DanceHall::LocationOf(const World& world, int64_t userSeq) {
    const HallPlace& place = PlaceOf(world, userSeq);
    if (place.Channel == 0) return {};
    const auto type = place.Room == 0 ? SessionLocationType::Channel : SessionLocationType::GameRoom;
    return {.Type = type, .Value = place.Channel, .Value2 = place.Room, .ValueString = ChannelNames[place.Channel - 1]};
}

std::vector<ChannelSimpleInfo> DanceHall::Channels(const Caller& caller) {
    std::vector<ChannelSimpleInfo> channels;
    for (int id = 1; id <= std::ssize(ChannelNames); ++id) channels.push_back(InfoOf(caller, id));
    return channels;
}

// Leaving comes first, so he does not count against himself: in a channel of 40 that he is one of,
// 39 remain and he gets in again. It also means that a refusal leaves him in no channel. The news
// goes out after the change, when his place already names the channel.
EnterGameChannelResult DanceHall::EnterChannel(Caller& caller, int channelId) {
    using enum EnterGameChannelResult;
    LeaveChannel(caller); // he comes from another one, or asks again
    if (channelId < 1 || channelId > std::ssize(ChannelNames)) return NoChannel;
    if (CountUsers(caller.World, channelId) >= MostUsers) return IsFull;
    Change(caller, channelId, [&] { caller.Own<HallPlace>().Channel = channelId; });
    if (!caller.Account().IsPerson()) caller.Announce(PlayerInChannel{channelId});
    return Success;
}

void DanceHall::LeaveChannel(Caller& caller) {
    GameRooms::Leave(caller);
    // Channel 0 must not reach Change, which would look up a name for it.
    if (const int channelId = PlaceOf(caller.World, caller.UserSeq).Channel)
        Change(caller, channelId, [&] { caller.Own<HallPlace>().Channel = 0; });
}
