#pragma once

#include "client/net/messages/Channel.h"
#include "engine/core/OrderedMap.h"

#include <optional>

// The channels of the dance hall.
struct ChannelNetData {
    std::optional<Messages::ChannelSimpleInfo> ConnectChannelInfo; // the one where the player is
    OrderedMap<int, Messages::ChannelSimpleInfo> ChannelData;
    std::vector<int> UpdateChannelList; // changed since they were last drawn
    bool AddorRemoveChannel = false;

    void Clear() { *this = {}; }
};
