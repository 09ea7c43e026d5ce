#include "client/mall/ShoppingMallPacket.h"
#include "client/net/PacketManager.h"
#include "tests/playing/Opener.h"

// The lobby goes there once the servers have opened it.
static const Opener store("CoupleStore",
                          [] { PacketManager::GetPacketProc<ShoppingMallPacket>().RequestEnterCoupleShop(); });
