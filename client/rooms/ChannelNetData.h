#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Channel.h"

#include <optional>

// The channels of the dance hall.
struct ChannelNetData {
    std::optional<Messages::ChannelSimpleInfo> ConnectChannelInfo; // the one where the player is
    OrderedMap<int, Messages::ChannelSimpleInfo> ChannelData;
    std::vector<int> UpdateChannelList; // changed since they were last drawn
    bool AddorRemoveChannel = false;

    void Clear() { *this = {}; }
};
