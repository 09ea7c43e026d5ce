#include "client/avatar/AvatarPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarCreateNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using LanguageUtility::GetDescription;

AvatarPacket::AvatarPacket() : BasePacket(MAJOR::Avatar) {
    Receive(&AvatarPacket::RecvAvatarCheckNick);
    Receive(&AvatarPacket::RecvAvatarCreate);
    Receive(&AvatarPacket::RecvGetCurretAvatar);
}

// ---- A new avatar

PendingRequest AvatarPacket::RequestAvatarCheckNick(const std::string& nickname) {
    return RequestPacket(AvatarCheckNickReq{.Nick = nickname});
}

void AvatarPacket::RecvAvatarCheckNick(CheckNickResult result, const AvatarCheckNickRes&) {
    if (result != CheckNickResult::Free && result != CheckNickResult::Taken)
        return NetworkUtility::RecvPacketResultError(AVATAR_MINOR::CheckNick, result);
    NetDataManager::AvatarCreateNetData().overlapResult = static_cast<uint8_t>(result);
    if (result == CheckNickResult::Taken)
        SnackMessageUtility::SetSnackMessage(GetDescription("character_creation_creation_pop_name_guide_03"));
}

PendingRequest AvatarPacket::RequestAvatarCreate(const std::string& nickname, GenderType genderType,
                                                 const std::string& skinColor) {
    return RequestPacket(
        AvatarCreateReq{.Nick = nickname, .Gender = static_cast<uint8_t>(genderType), .SkinColor = skinColor});
}

// Who asked goes on with the result.
void AvatarPacket::RecvAvatarCreate(int result, const AvatarCreateRes&) {
    NetDataManager::AvatarCreateNetData().createResult = static_cast<uint8_t>(result);
}

PendingRequest AvatarPacket::RequestGetCurretAvatar(int64_t seq) {
    return RequestPacket(AvatarCurrentEqipsReq{.UserSeq = seq}, {.useLoading = false});
}

void AvatarPacket::RecvGetCurretAvatar(CurrentAvatarResult result, const AvatarCurrentEqipsRes&) {
    using enum CurrentAvatarResult; // the login asks whether there is one
    if (result != Success && result != NoAvatar)
        NetworkUtility::RecvPacketResultError(AVATAR_MINOR::CurrentInfo, result);
}
