/*
 * Asks the server for the lobby's banners. Either answer replaces the whole mainBannerList, which
 * the banner list reads when it loads, so nothing should hold on to its old entries.
 */
#include "client/lobby/MainScenePacket.h"

#include "client/lobby/MainBannerNetData.h"
#include "client/net/NetDataManager.h"

using namespace Messages;

MainScenePacket::MainScenePacket() : BasePacket(MAJOR::MainScene) {
    // Each kind of answer needs its handler named here to be received.
    Receive(&MainScenePacket::RecvMainSceneEnter, &MainScenePacket::RecvNoticeInfo);
}

// The lobby is dark meanwhile, and then goes on without them.
PendingRequest MainScenePacket::RequestMainSceneEnter() {
    return RequestPacket(MainSceneEnterReq(), {.useLoading = false});
}

PendingRequest MainScenePacket::RequestNoticeInfo() { return RequestPacket(MainBannerInfoReq()); }

void MainScenePacket::RecvMainSceneEnter(const MainSceneEnterRes& data) {
    NetDataManager::MainBannerNetData().mainBannerList = data.NoticeInfos;
}

void MainScenePacket::RecvNoticeInfo(const MainBannerInfoRes& data) {
    NetDataManager::MainBannerNetData().mainBannerList = data.NoticeInfos;
}
