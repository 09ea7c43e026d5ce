/*
 * Makes the TCP connection that the base class drives, and turns its bytes into frames.
 */
#include "client/net/NetTcpClient.h"

void NetTcpClient::Open(SocketEvents events) {
    // The old connection ends before the new one is begun; the assignment alone would do it the
    // other way round.
    _client.reset();
    _client = std::make_unique<TcpConnection>(_ip, _port, PacketFrame::Rule(), std::move(events));
}

void NetTcpClient::Close() {
    if (_client) _client->Close();
}

PacketFrame NetTcpClient::Read(std::span<const uint8_t> bytes, const PacketKeys& keys) const {
    try {
        PacketFrame frame = PacketFrame::Read(bytes, keys);
        if (frame.Kind != PacketKind::Request) return frame;
    } catch (const std::exception&) { // told below
    }
    // A frame of kind Request ends here just like one that can't be read.
    throw std::runtime_error("Specified argument was out of the range of valid values.");
}
