#pragma once

#include "client/net/IPacketCallbackBase.h"

class BasePacket;

// Has the service of every feature and hands each message to the one whose family it belongs to:
//
//     PacketManager::GetPacketProc<MagazinePacket>().RequestMagazineEnter();
class PacketManager {
public:
    static PacketManager& Instance();
    template <class Service> static Service& GetPacketProc() {
        return static_cast<Service&>(Instance().Find(typeid(Service)));
    }

    void OnRecv(PacketHeader header, int result, const AnyValue& data);
    void OnError(PacketHeader header, const std::string& errorMsg);

    void AddNetworkCallback(IPacketCallbackBase* observer); // for what it names; see there
    void RemoveNetworkCallback(IPacketCallbackBase* observer);

private:
    PacketManager(); // in boot/Services.cpp
    BasePacket& Find(const std::type_info& type) const;
    BasePacket* Find(uint8_t major) const; // none for the families that the client doesn't handle

    std::vector<std::unique_ptr<BasePacket>> _packetList;
};
