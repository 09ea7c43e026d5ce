/*
 * Passes messages, errors and observers to the service whose Major equals the header's family,
 * found by walking the list. A family without a service is passed over in silence, whereas asking
 * for a missing service by its type throws.
 */
#include "client/net/PacketManager.h"

#include "client/net/BasePacket.h"

PacketManager& PacketManager::Instance() {
    static PacketManager instance;
    return instance;
}

BasePacket& PacketManager::Find(const std::type_info& type) const {
    for (const auto& packet : _packetList) {
        BasePacket& service = *packet;
        // The exact class must match, so a service derived from the wanted one is not found. That
        // is what lets GetPacketProc cast without a check.
        if (typeid(service) == type) return service;
    }
    throw std::logic_error("A service is missing in boot/Services.cpp.");
}

BasePacket* PacketManager::Find(uint8_t major) const {
    for (const auto& packet : _packetList)
        if (static_cast<uint8_t>(packet->Major) == major) return packet.get();
    return nullptr;
}

void PacketManager::OnRecv(PacketHeader header, int result, const AnyValue& data) {
    if (BasePacket* packet = Find(header.Major)) packet->MsgProc(header.Minor, result, data);
}

void PacketManager::OnError(PacketHeader header, const std::string& errorMsg) {
    if (BasePacket* packet = Find(header.Major)) packet->ErrorProc(header.Minor, errorMsg);
}

void PacketManager::AddNetworkCallback(IPacketCallbackBase* observer) {
    for (PacketHeader header : observer->WantedPackets())
        if (BasePacket* packet = Find(header.Major)) packet->AddResultCallback(header.Minor, observer);
}

void PacketManager::RemoveNetworkCallback(IPacketCallbackBase* observer) {
    // WantedPackets is asked anew, so it must name the same packets as at registration, or an
    // entry stays behind.
    for (PacketHeader header : observer->WantedPackets())
        if (BasePacket* packet = Find(header.Major)) packet->RemoveResultCallback(header.Minor, observer);
}
