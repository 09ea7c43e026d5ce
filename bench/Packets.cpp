/*
 * Compares the game's whole way of receiving messages with bare OpenSSL and RapidJSON work on the
 * same frames. PlayInARoom prepares the enciphered frames once; Service feeds them in as if a
 * socket had received them, Worker::DeliverResults hands the results over, and Listener counts
 * what arrives. ReadWithLibraries deciphers and parses the same bytes without building records.
 * One round of each is checked for completeness before the ratio is measured.
 */
#include "bench/Bench.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetSocketService.h"
#include "engine/app/Worker.h"
#include "engine/core/Json.h"
#include "protocol/Chat.h"
#include "protocol/Ingame.h"
#include "protocol/PacketHeaderTable.h"

#include <openssl/evp.h>
#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>

// What messages cost on their way from the connection to the record on the main thread. Deciphering and parsing
// them, with nothing around it, is the measure.

using namespace Messages;

// 32 bytes, as AES-256 requires. ReadWithLibraries also passes it as the initialization vector, of
// which CBC takes the first 16 bytes.
static const std::string Key = "ZYXWVUTSRQPONMLKJIHGFEDCBA987654";

// Hears of every message after it has been read.
class Listener : public Object {
public:
    Listener() {
        NetPacketChecker::Instance().onPacketRecv.Add(this, [this](PacketHeader, int) { ++received; });
    }
    int received = 0;
};

// A connection on which the bench is the server.
class Service final : public NetSocketService {
public:
    // ConnectAsync has to come first: it leads to Open, which stores the events, and only then can
    // connected be reported through them.
    Service() : NetSocketService(NetServiceType::Battle, ProtocolType::Tcp, Key) {
        ConnectAsync(nullptr);
        _events.connected();
    }
    void Receive(const std::string& frame) const {
        _events.received({reinterpret_cast<const uint8_t*>(frame.data()), frame.size()});
    }

private:
    void Open(SocketEvents events) override { _events = std::move(events); }
    bool IsOpen() const override { return true; }
    // Nobody is at the other end, so whatever the service sends is dropped.
    void Send(std::string) override {}
    void Close() override {}
    PacketFrame Read(std::span<const uint8_t> frame, const PacketKeys& keys) const override {
        return PacketFrame::Read(frame, keys);
    }
    SocketEvents _events;
};

template <class Ntf> static std::string Frame(const Ntf& notice) {
    PacketFrame frame{.Kind = PacketKind::Ntf,
                      .Header = PacketHeaderTable::GetHeaderData(TypeOf<Ntf>())->Header,
                      .Body = Json::Write(notice)};
    return frame.Write({Key, Key});
}

// Six dancers send their bars, and now and then somebody chats.
static std::vector<std::string> PlayInARoom(int count) {
    std::vector<std::string> frames;
    // Every tenth message is a chat, beginning with i = 0: of 1,000 there are 100 chats and 900
    // bars.
    for (int i = 0; i < count; ++i) {
        RidUvevBasicMadiResponse bar;
        bar.SlotIndex = static_cast<uint8_t>(i % 6);
        // Beyond the range of a signed 32-bit number, so a reader that cuts the value down to one
        // would spoil it.
        bar.UserSeq = 4'000'000'000 + i % 6;
        bar.TotalScore = i * 1234;
        ChatMessageReceivedNtf chat{.RoomSeq = 17};
        chat.Message.MessageSeq = i;
        chat.Message.Data.Data = "Who dances the next one with me?";
        chat.Message.CreateTime = 638'000'000'000'000'000;
        // The bar is JSON text inside the JSON of the notice. ReadWithLibraries passes over it as
        // a single string and doesn't parse it again.
        frames.push_back(
            i % 10 ? Frame(RidUvevIngamePerMadiNtf{.Category = GameCategory::DanceBattle, .ExtData = Json::Write(bar)})
                   : Frame(chat));
    }
    return frames;
}

static int ReadWithLibraries(const std::vector<std::string>& frames) {
    // The bytes in front of the enciphered body, which are skipped when deciphering.
    constexpr size_t head = 7;
    int read = 0;
    EVP_CIPHER_CTX* context = EVP_CIPHER_CTX_new();
    auto* key = reinterpret_cast<const unsigned char*>(Key.data());
    for (const std::string& frame : frames) {
        std::string body(frame.size(), '\0');
        auto* out = reinterpret_cast<unsigned char*>(body.data());
        int count = 0, rest = 0;
        // Starts each frame afresh, so that one context serves them all and no chaining carries
        // over from the frame before.
        EVP_DecryptInit_ex(context, EVP_aes_256_cbc(), nullptr, key, key);
        EVP_DecryptUpdate(context, out, &count, reinterpret_cast<const unsigned char*>(frame.data()) + head,
                          static_cast<int>(frame.size() - head));
        EVP_DecryptFinal_ex(context, out + count, &rest);
        // The padding is gone after the final step, so the text is shorter than body; count + rest
        // is its true length.
        rapidjson::MemoryStream text(body.data(), static_cast<size_t>(count + rest));
        rapidjson::BaseReaderHandler<> handler;
        // Counts the bodies that parse without an error, so main notices a wrong key or head size
        // by a sum below count.
        read += !rapidjson::Reader().Parse(text, handler).IsError();
    }
    EVP_CIPHER_CTX_free(context);
    return read;
}

int main() {
    constexpr int count = 1000; // at a time, as many as a very busy frame finds
    std::vector<std::string> frames = PlayInARoom(count);
    Service service;
    Listener listener;
    auto ours = [&] {
        for (const std::string& frame : frames) service.Receive(frame);
        Worker::DeliverResults();
    };
    // The listener's count is compared after this single round because it keeps growing while the
    // measured rounds run.
    ours();
    if (listener.received != count || ReadWithLibraries(frames) != count) {
        std::puts("Messages are missing");
        return 1;
    }
    double ratio = Bench::MeasureRatio(ours, [&] { ReadWithLibraries(frames); });
    Bench::PrintRatio("Messages from the connection to their records", ratio, 1, 1.5);
}
