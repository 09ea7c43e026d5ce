#pragma once

#include "engine/net/Socket.h"
#include "protocol/PacketHeader.h"

// What a frame is, and with it the form of its head.
enum class PacketKind : uint8_t {
    Request = 1,  // to the server
    Response = 2, // its answer
    Ntf = 3,      // comes unasked, and before there is a session
};

// The keys of one connection: each service begins with the default key that the gate gave, and its server answers the
// first request with another one.
struct PacketKeys {
    std::string Default, Session;
    const std::string& For(PacketKind kind) const { return kind == PacketKind::Ntf ? Default : Session; }
};

// A message as it travels over a socket. Numbers are little-endian, and the length is that of the whole frame:
//
//     kind (1 byte), length (4), family (1), number (1)
//     in requests and answers: number of the request (2)
//     in answers: result (4)
//     JSON, enciphered
struct PacketFrame {
    PacketKind Kind = PacketKind::Request;
    PacketHeader Header;
    uint16_t RequestId = 0; // counts up on each connection; nobody compares it
    int Result = 0;
    std::string Body;

    std::string Write(const PacketKeys& keys) const;
    // An error when the bytes are no such frame.
    static PacketFrame Read(std::span<const uint8_t> bytes, const PacketKeys& keys);
    static PacketFrame Read(PacketKind kind, std::span<const uint8_t> bytes, const PacketKeys& keys);
    static FrameRule Rule();
};
