/*
 * Holds a picked picture or frame, compares it with the player's present profile and sends it to
 * the server. ResetMyProfile comes first, so that the indexes start from the present profile; each
 * pick then records its kind, and Request sends what the last pick left.
 */
#include "client/avatar/profile/ProfileChangeInfo.h"

#include "client/avatar/profile/UserProfileUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/storage/pictures/DownLoadImageUtility.h"
#include "engine/core/Base64.h"

using SharedDefine_Store::ProfileChangeType;

static const Messages::ProfileInfo& Mine() { return NetDataManager::PlayerData().ProfileInfo; }

void ProfileChangeInfo::ResetMyProfile() {
    *this = {};
    _profileIndex = Mine().ImageIndex;
    _frameIndex = Mine().FrameIndex;
}

// The bytes are cleared because Request sends whatever they hold, and an earlier photo would go
// along.
void ProfileChangeInfo::PickDefault(int profileIndex, Shared<Sprite> sprite) {
    _changeType = ProfileChangeType::DefaultImage;
    _profileIndex = profileIndex;
    _changeCharacterSprite = std::move(sprite);
    _textureBytes.clear();
}

void ProfileChangeInfo::PickPhoto(ProfileChangeType changeType, std::string png) {
    _changeType = changeType;
    _profileIndex = OwnPhoto;
    // The sprite has to be made before the next line moves the bytes away.
    _changeCharacterSprite = DownLoadImageUtility::ByteToSprite(png);
    _textureBytes = std::move(png);
}

void ProfileChangeInfo::PickFrame(int64_t frameIndex) {
    _changeType = ProfileChangeType::ProfileFrame;
    _frameIndex = frameIndex;
}

// With index 3 in the profile, picking 5 is a change and picking 3 is not. A photo has no index of
// its own to compare, so having its bytes decides.
bool ProfileChangeInfo::IsChangedCharacter() const {
    if (_changeType == ProfileChangeType::None) return false;
    return _profileIndex == OwnPhoto ? IsPhoto() : _profileIndex != Mine().ImageIndex;
}

bool ProfileChangeInfo::IsChangedFrame() const { return _frameIndex != Mine().FrameIndex; }

void ProfileChangeInfo::Request() const {
    // A frame change sends OwnPhoto, -1, in place of the picture index. The frame index goes along
    // with every kind of change.
    const bool isFrame = _changeType == ProfileChangeType::ProfileFrame;
    PacketManager::GetPacketProc<PlayerPacket>().RequestSetProfileImage(_changeType, isFrame ? OwnPhoto : _profileIndex,
                                                                        Base64::Encode(_textureBytes), _frameIndex);
}

bool ProfileChangeInfo::CanUseFrame(int64_t frameIndex) {
    // The default frame is answered before the inventory is asked, so it needs no item there.
    if (UserProfileUtility::IsDefaultProfileFrameIndex(frameIndex)) return true;
    auto owned = InventoryUtility::MyInventory().GetItem(ObtainType::Item_UserProfileFrame, frameIndex);
    return owned && owned->CheckExpireTime();
}
