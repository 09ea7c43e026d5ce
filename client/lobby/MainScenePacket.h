#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Player.h"

// The banners of the lobby, with every way into it.
class MainScenePacket : public BasePacket {
public:
    MainScenePacket();
    PendingRequest RequestMainSceneEnter();
    PendingRequest RequestNoticeInfo();

private:
    void RecvMainSceneEnter(const Messages::MainSceneEnterRes& data);
    void RecvNoticeInfo(const Messages::MainBannerInfoRes& data);
};
