#pragma once

#include "engine/core/Action.h"
#include "engine/core/Asset.h"
#include "protocol/Enums.h"

class Image;
class Sprite;
namespace Messages {
struct ProfileInfo;
}

// Players' pictures: built-in ones, and photos of their own, which are fetched and kept on this device. So are
// the pictures of chats.
namespace DownLoadImageManager {

using SpriteCallback = Action<void(const Shared<Sprite>&)>;

void LoadOffLineData();

// A neutral picture stands in until the right one is here. The newest request of an image counts, and a photo that
// comes late doesn't replace what the image has been given meanwhile.
void GetProfileImage(const Ref<Image>& image, const Messages::ProfileInfo& imageInfo, int64_t userSn, GenderType gender,
                     SpriteCallback loadSpriteCallback = {});
void GetChatImage(const Ref<Image>& image, const std::string& url, const std::string& hash,
                  int64_t key);                                          // of a message
void ShowPicture(const Ref<Image>& image, const Shared<Sprite>& sprite); // in place of whatever the image waits for

const Shared<Sprite>& DefaultProfileSprite();
const Shared<Sprite>& AnonymousUserProfileSprite(GenderType gender);
const std::vector<Shared<Sprite>>& GetDefaultProfileSpriteList(GenderType gender);
Shared<Sprite> GetDefaultProfileSprite(GenderType gender, int defaultProfileIndex); // none when there is no such one

} // namespace DownLoadImageManager
