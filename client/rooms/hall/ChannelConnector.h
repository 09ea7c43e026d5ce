#pragma once

#include "engine/task/Task.h"
#include "protocol/Channel.h"

// Leads the player into a channel. Each can lie on another battle server, so the connection to the old one ends before
// the next one begins. A second way waits for the end of the first.
//
//     if (!co_await _connector.Enter(channelID, /*isFollow=*/false)) …     // he is in no channel, and knows why
class ChannelConnector {
public:
    static bool IsIn(int channelID);
    Task<bool> Enter(int channelID, bool isFollow); // `isFollow`: to be where another player is

private:
    static Task<> Leave();
    static Task<bool> Connect(Messages::ChannelSimpleInfo channel);
    static void Forget();

    bool _isBusy = false;
};
