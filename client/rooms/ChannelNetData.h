#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Channel.h"

#include <optional>
#include <set>

// The channels of the dance hall.
struct ChannelNetData {
    std::optional<Messages::ChannelSimpleInfo> ConnectChannelInfo; // the one where the player is
    OrderedMap<int, Messages::ChannelSimpleInfo> ChannelData;      // by its id
    std::set<int> UpdateChannelList;                               // changed since all were loaded
    bool AddorRemoveChannel = false;                               // the list of them has changed since then

    void Clear() { *this = {}; }
    void SetChannelData(const std::vector<Messages::ChannelSimpleInfo>& channels); // in place of all
    void UpdateChannelData(const Messages::ChannelSimpleInfo& channel);            // a new one, too
    void RemoveChannelData(int channelID);

    const Messages::ChannelSimpleInfo* GetChannelInfo(int channelID) const { return ChannelData.Find(channelID); }
    const Messages::ChannelSimpleInfo* GetChannelInfoByNumber(int channelNumber) const;
    std::vector<int> GetChannelIDLIst() const;
    bool IsUpdateChannel(int channelID) const { return UpdateChannelList.contains(channelID); }
    int GetRecommandChannelID() const; // an open one, and another than the player's; -1 when there is none
};
