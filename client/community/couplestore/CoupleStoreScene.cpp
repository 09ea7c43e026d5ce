#include "client/community/couplestore/CoupleStoreScene.h"

#include "client/mall/ShoppingMallPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"

DESCRIBE(CoupleStoreScene)

// Who comes from the lobby has asked there already.
Task<> CoupleStoreScene::Prepare() {
    if (NetDataManager::CoupleStoreHash().empty())
        co_await PacketManager::GetPacketProc<ShoppingMallPacket>().RequestEnterCoupleShop().Succeeds();
    co_await WardrobeScene::Prepare();
}
