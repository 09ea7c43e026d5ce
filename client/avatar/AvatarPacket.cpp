#include "client/avatar/AvatarPacket.h"

#include "client/net/NetworkUtility.h"

using namespace Messages;

AvatarPacket::AvatarPacket() : BasePacket(MAJOR::Avatar) { Receive(&AvatarPacket::RecvCurrentAvatar); }

PendingRequest AvatarPacket::RequestGetCurretAvatar(int64_t seq) {
    return RequestPacket(AvatarCurrentEqipsReq{.UserSeq = seq}, {.useLoading = false});
}

void AvatarPacket::RecvCurrentAvatar(CurrentAvatarResult result, const AvatarCurrentEqipsRes&) {
    using enum CurrentAvatarResult; // the login asks whether there is one
    if (result != Success && result != NoAvatar)
        NetworkUtility::RecvPacketResultError(AVATAR_MINOR::CurrentInfo, result);
}
