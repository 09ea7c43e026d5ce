#include "client/net/PacketManager.h"

#include "client/avatar/AvatarPacket.h"
#include "client/avatar/growth/CollectionPacket.h"
#include "client/community/CouplePacket.h"
#include "client/community/MacBoardPacket.h"
#include "client/community/MagazinePacket.h"
#include "client/community/MailBoxPacket.h"
#include "client/events/EventPacket.h"
#include "client/guild/FamPacket.h"
#include "client/items/InventoryPacket.h"
#include "client/lobby/MainScenePacket.h"
#include "client/login/account/AccountPacket.h"
#include "client/login/servers/GatePacket.h"
#include "client/login/session/CommonPacket.h"
#include "client/login/session/FrontEndPacket.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/gacha/CostumeGachaPacket.h"
#include "client/minigames/sponsor/SponsorChanceGamePacket.h"
#include "client/minigames/sponsor/SponsorChanceRoomPacket.h"
#include "client/player/PlayerPacket.h"
#include "client/rooms/ChannelPacket.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/MainLobbyPacket.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/shop/PurchasePacket.h"
#include "client/social/ChatPacket.h"
#include "client/social/FriendshipsPacket.h"
#include "client/stages/session/PveIngamePacket.h"
#include "client/stages/session/PveWaitingPacket.h"
#include "client/tutorial/TutorialPacket.h"

namespace {

using PacketList = std::vector<std::unique_ptr<BasePacket>>;

template <class... Services> PacketList Make() {
    PacketList list;
    (list.push_back(std::make_unique<Services>()), ...);
    return list;
}

} // namespace

PacketManager& PacketManager::Instance() {
    static PacketManager instance;
    return instance;
}

PacketManager::PacketManager()
    : _packetList(
          Make<ChatPacket, GatePacket, AccountPacket, AvatarPacket, PlayerPacket, IngamePacket, MainLobbyPacket,
               GameRoomPacket, ChannelPacket, ShoppingMallPacket, FrontEndPacket, FriendshipsPacket, MailBoxPacket,
               CommonPacket, CouplePacket, FamPacket, PurchasePacket, EventPacket, InventoryPacket, CostumeGachaPacket,
               MagazinePacket, MainScenePacket, SponsorChanceRoomPacket, SponsorChanceGamePacket, MacBoardPacket,
               PveWaitingPacket, PveIngamePacket, CollectionPacket, TutorialPacket>()) {}

BasePacket& PacketManager::Find(const std::type_info& type) const {
    for (const auto& packet : _packetList) {
        BasePacket& service = *packet;
        if (typeid(service) == type) return service;
    }
    throw std::logic_error("A service is missing in the PacketManager.");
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
    for (PacketHeader header : observer->WantedPackets())
        if (BasePacket* packet = Find(header.Major)) packet->RemoveResultCallback(header.Minor, observer);
}
