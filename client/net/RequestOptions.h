#pragma once

// How a service sends a request: RequestPacket(record, {.useLoading = false}).
struct RequestOptions {
    bool useLoading = true;         // the player waits behind the loading block
    bool isDefaultExtHeader = true; // over HTTP: with the account's token
    bool closesOnTimeout = false;   // without this answer the connection is of no use
    bool changesPlayer = false;     // see BasePacket::RequestChange
    bool keepsScreens = false;      // for a change: see there
};

// For a check of what the player types: the loading block would swallow the press with which he ends that.
inline constexpr RequestOptions WhileTyping{.useLoading = false};
