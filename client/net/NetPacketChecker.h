#pragma once

#include "client/net/PendingRequest.h"
#include "client/net/RequestOptions.h"
#include "engine/core/Action.h"
#include "engine/task/Task.h"
#include "protocol/Enums.h"
#include "protocol/PacketHeader.h"

// A message that has arrived.
struct NetResponseData {
    static constexpr const char* Unreadable = "The answer can't be read.";

    PacketHeader Header;
    int Result = 0;           // 0 for success
    AnyValue DeserializeBody; // its record; none when the text wasn't one

    // False when there is no such message. May be called on any thread.
    bool ReadBody(std::string_view text);
    bool IsUnreadable() const { return Succeeded(Result) && !DeserializeBody.Type(); }
};

// Follows every request until its answer is there. Whatever the servers say passes through here: first it goes to the
// service of its family, which brings the data up to date and tells the screens, then to the scene, and last to
// the task that awaits the request.
class NetPacketChecker {
public:
    static constexpr float Timeout = 60; // seconds for an answer

    static NetPacketChecker& Instance();
    void StartCheckTimeout();

    // A request is on its way. The player may have to wait for the answer.
    PendingRequest SendPacket(NetServiceType serviceType, ProtocolType protocolType, PacketHeader header,
                              RequestOptions options = {});
    // The client gives them up: they end as discarded, and no screen hears of it.
    void RemoveAll();
    void RemoveAllServicePacket(NetServiceType serviceType, ProtocolType protocolType);
    int Session() const { return _session; } // another one after RemoveAll: earlier requests are of no interest then
    int CountAwaited(NetServiceType serviceType, ProtocolType protocolType) const;
    bool IsReadingAnew() const { return _readingAnew > 0; } // the player's data, after a loss; scenes wait for it

    // From the connections. Answers are matched by their number alone, the oldest request first.
    void RecvPacket(const NetResponseData& data);
    void PacketError(PacketHeader header, const std::string& errorMsg); // one request has failed
    void ServiceError(NetServiceType serviceType, ProtocolType protocolType, const std::string& errorMsg);
    void ServiceDisConnectError(NetServiceType serviceType, ProtocolType protocolType);

    // For the scenes, after the data are up to date and the screens have been told.
    Event<PacketHeader, int> onPacketRecv; // with the result
    Event<PacketHeader, std::string> onServiceNetworkError;
    Event<NetServiceType, ProtocolType> onSocketServiceDisConnectError;

private:
    struct PacketData {
        NetServiceType serviceType;
        ProtocolType protocolType;
        PacketHeader header;
        RequestOptions options;
        double sendTime;
        PendingRequest::Outcome outcome; // the loading block ends with it

        bool IsOf(NetServiceType service, ProtocolType protocol) const {
            return serviceType == service && protocolType == protocol;
        }
    };
    using Packet = std::shared_ptr<PacketData>;

    // These take requests off the list before anybody hears of them, since who hears may send or drop requests himself.
    // Whoever takes one gives it its outcome.
    std::vector<Packet> TakeAll(NetServiceType serviceType, ProtocolType protocolType);
    Packet TakeOldest(const std::function<bool(const PacketData&)>& isWanted);

    void ReportLoss(const Packet& packet, PacketHeader header, const std::string& errorMsg);
    void End(const Packet& lost, const std::string& errorMsg, bool isShown);
    Task<> EndUpToDate(Packet lost, std::string errorMsg, bool isShown);
    static void ForgetAnswers();        // in boot/Stores.cpp
    static Task<bool> ReadPlayerAnew(); // in boot/Startup.cpp; false when the servers can't be reached
    void UpdatePacketList();
    Task<> CheckTimeoutLoop();

    std::vector<Packet> _packetDataList; // the oldest first
    int _session = 0, _readingAnew = 0;
    TaskHandle _checkTimeoutCor;
};
