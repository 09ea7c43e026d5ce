/*
 * Turns messages into the bytes of a socket frame and back. Write and Read both take the head's
 * size from HeadSize and the body's key from PacketKeys by kind, so the two directions have to
 * change together. Rule gives the socket the first 5 bytes, enough to learn how long the whole
 * frame is.
 */
#include "protocol/PacketFrame.h"

#include "protocol/EncryptProvider.h"

// Get and Put copy numbers in the machine's own byte order, which must therefore be that of the
// wire.
static_assert(std::endian::native == std::endian::little);

namespace {

constexpr size_t LengthPlace = 1, HeaderPlace = 5, RequestIdPlace = 7, ResultPlace = 9;

size_t HeadSize(PacketKind kind) {
    switch (kind) {
    case PacketKind::Request: return 9;
    case PacketKind::Response: return 13;
    case PacketKind::Ntf: return 7;
    }
    throw std::runtime_error("There is no kind of message " + std::to_string(static_cast<int>(kind)) + ".");
}

template <class T> T Get(std::span<const uint8_t> bytes, size_t place) {
    T value;
    std::memcpy(&value, bytes.data() + place, sizeof value);
    return value;
}

template <class T> void Put(std::string& bytes, size_t place, T value) {
    std::memcpy(bytes.data() + place, &value, sizeof value);
}

} // namespace

std::string PacketFrame::Write(const PacketKeys& keys) const {
    std::string frame(HeadSize(Kind), '\0');
    frame += EncryptProvider::EncryptAes256(keys.For(Kind), Body);
    Put(frame, 0, Kind);
    // Comes after the encryption because it counts head and ciphertext: a response with 32
    // enciphered bytes gives 13 + 32 = 45.
    Put(frame, LengthPlace, static_cast<int32_t>(frame.size()));
    Put(frame, HeaderPlace, Header.Major);
    Put(frame, HeaderPlace + 1, Header.Minor);
    if (Kind != PacketKind::Ntf) Put(frame, RequestIdPlace, RequestId);
    if (Kind == PacketKind::Response) Put(frame, ResultPlace, static_cast<int32_t>(Result));
    return frame;
}

PacketFrame PacketFrame::Read(std::span<const uint8_t> bytes, const PacketKeys& keys) {
    return Read(bytes.empty() ? PacketKind() : static_cast<PacketKind>(bytes[0]), bytes, keys);
}

PacketFrame PacketFrame::Read(PacketKind kind, std::span<const uint8_t> bytes, const PacketKeys& keys) {
    size_t head = HeadSize(kind);
    // Too few bytes give 0, which the next check refuses. Read as unsigned, a negative length
    // becomes 2147483648 or more instead of passing as a small one.
    size_t length = bytes.size() < head ? 0 : Get<uint32_t>(bytes, LengthPlace);
    if (length < head || length > bytes.size()) throw std::runtime_error("A message is too short for its head.");

    PacketFrame frame{.Kind = kind, .Header = {bytes[HeaderPlace], bytes[HeaderPlace + 1]}};
    if (kind != PacketKind::Ntf) frame.RequestId = Get<uint16_t>(bytes, RequestIdPlace);
    if (kind == PacketKind::Response) frame.Result = Get<int32_t>(bytes, ResultPlace);
    std::string_view body(reinterpret_cast<const char*>(bytes.data()) + head, length - head);
    frame.Body = EncryptProvider::DecryptAes256(keys.For(kind), body);
    return frame;
}

FrameRule PacketFrame::Rule() {
    return {.headSize = HeaderPlace,
            .wholeLength = [](std::span<const uint8_t> head) { return Get<int32_t>(head, LengthPlace); }};
}
