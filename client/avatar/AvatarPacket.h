#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Avatar.h"

// An avatar: its name, its colour, its clothes and the outfits that the player has saved.
class AvatarPacket : public BasePacket {
public:
    AvatarPacket();
    PendingRequest RequestAvatarCheckNick(const std::string& nickname);
    PendingRequest RequestAvatarCreate(const std::string& nickname, GenderType genderType, const std::string& skinColor);
    PendingRequest RequestGetCurretAvatar(int64_t seq);

private:
    void RecvAvatarCheckNick(Messages::CheckNickResult result, const Messages::AvatarCheckNickRes& data);
    void RecvAvatarCreate(int result, const Messages::AvatarCreateRes& data);
    void RecvGetCurretAvatar(Messages::CurrentAvatarResult result, const Messages::AvatarCurrentEqipsRes& data);
};
