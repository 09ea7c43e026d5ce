/*
 * Keeps the known channels and notes which of them have changed, and picks one for the player to
 * go to. Loading replaces the whole set and empties the list of updates; later updates and
 * removals then work on that set one by one. Lookups hand out pointers into it, so those mustn't
 * be kept across a change.
 */
#include "client/rooms/ChannelNetData.h"

using namespace Messages;

void ChannelNetData::SetChannelData(const std::vector<ChannelSimpleInfo>& channels) {
    ChannelData.Clear();
    UpdateChannelList.clear();
    // An id that comes twice keeps its first entry.
    for (const ChannelSimpleInfo& channel : channels)
        if (!ChannelData.Contains(channel.Id)) ChannelData[channel.Id] = channel;
}

void ChannelNetData::UpdateChannelData(const ChannelSimpleInfo& channel) {
    // Asked before the assignment below, which would itself add the id.
    if (!ChannelData.Contains(channel.Id)) AddorRemoveChannel = true;
    ChannelData[channel.Id] = channel;
    UpdateChannelList.insert(channel.Id);
}

void ChannelNetData::RemoveChannelData(int channelID) {
    ChannelData.Remove(channelID);
    UpdateChannelList.erase(channelID);
    AddorRemoveChannel = true;
}

const ChannelSimpleInfo* ChannelNetData::GetChannelInfoByNumber(int channelNumber) const {
    for (const auto& [id, channel] : ChannelData)
        if (channel.Number == channelNumber) return &channel;
    return nullptr;
}

std::vector<int> ChannelNetData::GetChannelIDLIst() const {
    std::vector<int> ids;
    for (const auto& [id, channel] : ChannelData) ids.push_back(id);
    return ids;
}

static bool IsOpen(const ChannelSimpleInfo& channel) {
    const ChannelState state = channel.State;
    return state == ChannelState::Opened || state == ChannelState::Warning;
}

// Of the open channels numbered 3, 1 and 2, with the player in 1, it gives the id of number 2.
int ChannelNetData::GetRecommandChannelID() const {
    const ChannelSimpleInfo* first = nullptr;
    for (const auto& [id, channel] : ChannelData) {
        if (!IsOpen(channel) || (ConnectChannelInfo && ConnectChannelInfo->Id == id)) continue;
        if (!first || channel.Number < first->Number) first = &channel;
    }
    return first ? first->Id : -1;
}
