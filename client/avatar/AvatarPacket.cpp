#include "client/avatar/AvatarPacket.h"

#include "client/net/NetworkUtility.h"

using namespace Messages;

AvatarPacket::AvatarPacket() : BasePacket(MAJOR::Avatar) { Receive(&AvatarPacket::RecvCurrentAvatar); }

void AvatarPacket::RequestGetCurretAvatar(int64_t seq) { RequestPacket(AvatarCurrentEqipsReq{.UserSeq = seq}, false); }

void AvatarPacket::RecvCurrentAvatar(int result, const AvatarCurrentEqipsRes&) {
    constexpr int NoAvatar = 2; // the login asks for it
    if (result != 0 && result != NoAvatar) NetworkUtility::RecvPacketResultError(AVATAR_MINOR::CurrentInfo, result);
}
