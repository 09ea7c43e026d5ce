#pragma once

#include "client/net/BasePacket.h"

// What the lobby shows: notices and banners.
class MainScenePacket : public BasePacket {
public:
    MainScenePacket() : BasePacket(MAJOR::MainScene) {}
};
