#pragma once

#include "engine/core/Action.h"
#include "engine/task/Task.h"
#include "protocol/Enums.h"
#include "protocol/PacketHeader.h"

class LoadingItemInfo;

// A message that has arrived.
struct NetResponseData {
    PacketHeader Header;
    int Result = 0;           // 0 for success
    AnyValue DeserializeBody; // its record; none when the text wasn't one

    // False when there is no such message. May be called on any thread.
    bool ReadBody(std::string_view text);
};

// Follows every request until its answer is there. Whatever the servers say passes through here: first it goes to the
// service of its family, which brings the data up to date and tells the screens, then to the scene.
class NetPacketChecker {
public:
    static constexpr float Timeout = 60; // seconds for an answer

    static NetPacketChecker& Instance();
    void StartCheckTimeout();

    // A request is on its way. The player may have to wait for the answer.
    void SendPacket(NetServiceType serviceType, ProtocolType protocolType, PacketHeader header, bool useLoading);
    void RemoveAll();
    // Gives those that still waited, the oldest first.
    std::vector<PacketHeader> RemoveAllServicePacket(NetServiceType serviceType, ProtocolType protocolType);
    int Session() const { return _session; } // another one after RemoveAll: earlier requests are of no interest then
    int CountAwaited(NetServiceType serviceType, ProtocolType protocolType) const;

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
        double sendTime;
        bool isReceived = false;
        std::shared_ptr<LoadingItemInfo> LoadingItem;
    };
    using PacketList = std::list<std::shared_ptr<PacketData>>;

    PacketList::iterator FindWaiting(PacketHeader header);
    void Remove(PacketList::iterator packet);
    void UpdatePacketList();
    Task<> CheckTimeoutLoop();

    PacketList _packetDataList; // the oldest first
    int _session = 0;
    TaskHandle _checkTimeoutCor;
};
