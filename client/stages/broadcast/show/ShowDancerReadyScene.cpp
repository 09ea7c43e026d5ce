/*
 * Leaves the battle connection, empties the broadcast data and opens the stage popup; the greeting
 * comes afterwards.
 */
#include "client/stages/broadcast/show/ShowDancerReadyScene.h"

#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/promotion/GradeNews.h"
#include "client/stages/broadcast/show/ShowDancer.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"

DESCRIBE(ShowDancerReadyScene, _showDancer)

Task<> ShowDancerReadyScene::Prepare() {
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Battle, ProtocolType::Tcp);
    // Has to happen before Open, whose task later fills the supporter list from this store.
    NetDataManager::ShowDancerNetData().Clear();
    _showDancer->Open();
    co_return;
}

Task<> ShowDancerReadyScene::Greet() {
    co_await GradeNews::Show(*this);
    NetDataManager::PlayerData().CheckUseApItem();
}
