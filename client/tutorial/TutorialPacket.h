#pragma once

#include "client/net/BasePacket.h"

// Which tutorials are done.
class TutorialPacket : public BasePacket {
public:
    TutorialPacket() : BasePacket(MAJOR::Tutorial) {}
};
