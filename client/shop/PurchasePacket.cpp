#include "client/shop/PurchasePacket.h"

#include "client/net/NetDataManager.h"
#include "client/shop/StoreProductNetData.h"

using namespace Messages;

PurchasePacket::PurchasePacket() : BasePacket(MAJOR::Purchase) { Receive(&PurchasePacket::RecvEnterStore); }

PendingRequest PurchasePacket::RequestEnterStore() { return RequestPacket(EnterProductStoreReq()); }

void PurchasePacket::RecvEnterStore(const EnterProductStoreRes& data) {
    StoreProductNetData& store = NetDataManager::StoreProductNetData();
    store.ConditionInfoList = data.StoreConditionInfos;
    store.AdInfoList = data.StoreAdInfos;
    store.RubyInfoList = data.StoreRubyInfos;
    store.GoldInfoList = data.StoreGoldInfos;
    store.RecommendBannerInfoList = data.PackageRecommendBanners;
    store.DailyPackageInfoList = data.StoreDailyPackageInfos;
}
