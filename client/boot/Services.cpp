// The service of every feature.
#include "client/net/PacketManager.h"

#include "client/avatar/AvatarPacket.h"
#include "client/avatar/growth/CollectionPacket.h"
#include "client/community/MacBoardPacket.h"
#include "client/community/couple/CouplePacket.h"
#include "client/community/magazine/MagazinePacket.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/events/EventPacket.h"
#include "client/fam/FamPacket.h"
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
#include "client/social/chat/ChatPacket.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/stages/story/session/PveIngamePacket.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/tutorial/TutorialPacket.h"

// Makes one object of each type named, in the order of the names, and hands their ownership to the
// list. Each type must derive from BasePacket and have a constructor without arguments.
template <class... Services> static std::vector<std::unique_ptr<BasePacket>> Make() {
    // Filled by push_back, because an initializer list would have to copy its elements, and a
    // unique_ptr can't be copied.
    std::vector<std::unique_ptr<BasePacket>> list;
    (list.push_back(std::make_unique<Services>()), ...);
    return list;
}

// A new service needs its include above and its name in this list. A name given twice would
// compile and make a second object. The services are made while _packetList is still being
// initialized, so their constructors must not look for one another in it.
PacketManager::PacketManager()
    : _packetList(
          Make<ChatPacket, GatePacket, AccountPacket, AvatarPacket, PlayerPacket, IngamePacket, MainLobbyPacket,
               GameRoomPacket, ChannelPacket, ShoppingMallPacket, FrontEndPacket, FriendshipsPacket, MailBoxPacket,
               CommonPacket, CouplePacket, FamPacket, PurchasePacket, EventPacket, InventoryPacket, CostumeGachaPacket,
               MagazinePacket, MainScenePacket, SponsorChanceRoomPacket, SponsorChanceGamePacket, MacBoardPacket,
               PveWaitingPacket, PveIngamePacket, CollectionPacket, TutorialPacket>()) {}
