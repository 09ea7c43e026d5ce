#include "client/storage/pictures/DownLoadImageUtility.h"

#include "client/storage/local/OffLineDataUtility.h"
#include "engine/content/Files.h"
#include "engine/core/Errors.h"

namespace {

constexpr int Side = 128, LargestSide = 2048;

bool IsGoodInFileNames(std::string_view hash) {
    auto isGood = [](unsigned char c) { return std::isalnum(c) || c == '-' || c == '_' || c == '.'; };
    return hash.size() <= 200 && hash.find("..") == hash.npos && std::ranges::all_of(hash, isGood);
}

} // namespace

std::string DownLoadImageUtility::ProfileImageSaveFolder() {
    return OffLineDataUtility::OfflineDataFolder() + "/Profile";
}

std::optional<std::string> DownLoadImageUtility::ProfileImagePath(std::string_view hash, int64_t usersn) {
    if (!IsGoodInFileNames(hash)) return std::nullopt;
    return ProfileImageSaveFolder() + "/" + std::string(hash) + std::to_string(usersn);
}

Shared<Sprite> DownLoadImageUtility::ByteToSprite(std::string_view bytes) {
    try {
        ImageData image = ImageData::Decode(bytes, LargestSide);
        if (image.width != Side || image.height != Side) image = image.Scaled(Side, Side);
        return std::make_shared<Sprite>(std::make_shared<Texture>(std::move(image)));
    } catch (const std::exception&) {
        return nullptr;
    }
}

Shared<Sprite> DownLoadImageUtility::FileToSprite(const std::string& path) {
    std::optional<std::string> bytes;
    Errors::Guard("reading a picture", [&] { bytes = Files::Read(path); });
    return bytes ? ByteToSprite(*bytes) : nullptr;
}

void DownLoadImageUtility::RemoveProfileImageSaveFolder() {
    Errors::Guard("deleting pictures", [] { Files::Delete(ProfileImageSaveFolder()); });
}

void DownLoadImageUtility::RemoveProfileImageFile(std::string_view hash, int64_t usersn) {
    auto path = ProfileImagePath(hash, usersn);
    if (path) Errors::Guard("deleting a picture", [&] { Files::Delete(*path); });
}
