#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Avatar.h"

// An avatar: its name, its clothes and the outfits that the player has saved.
class AvatarPacket : public BasePacket {
public:
    AvatarPacket();
    PendingRequest RequestGetCurretAvatar(int64_t seq);

private:
    void RecvCurrentAvatar(Messages::CurrentAvatarResult result, const Messages::AvatarCurrentEqipsRes& data);
};
