/*
 * Makes the WebSocket connection that the base class drives, and reads each message as a frame of
 * kind Response.
 */
#include "client/net/NetWebSocket.h"

void NetWebSocket::Open(SocketEvents events) {
    // Ends the old connection before the new one is begun.
    _client.reset();
    _client = std::make_unique<WebSocketConnection>(_uri, std::move(events));
}

void NetWebSocket::Close() {
    if (_client) _client->Close();
}

PacketFrame NetWebSocket::Read(std::span<const uint8_t> bytes, const PacketKeys& keys) const {
    try {
        return PacketFrame::Read(PacketKind::Response, bytes, keys);
    } catch (const std::exception&) {
        // ReadLate hands this text to OnFailed, so the actual cause isn't passed on.
        throw std::runtime_error("An error has occurred during an OnMessage event.");
    }
}
