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

std::optional<std::string> PathIn(const std::string& folder, std::string_view hash, int64_t number) {
    if (!IsGoodInFileNames(hash)) return std::nullopt;
    return folder + "/" + std::string(hash) + std::to_string(number);
}

void Remove(const std::optional<std::string>& path) {
    if (path) Errors::Guard("deleting pictures", [&] { Files::Delete(*path); });
}

} // namespace

std::string DownLoadImageUtility::ProfileImageSaveFolder() {
    return OffLineDataUtility::OfflineDataFolder() + "/Profile";
}

std::string DownLoadImageUtility::ChatImageSaveFolder() { return OffLineDataUtility::OfflineDataFolder() + "/Chat"; }

std::optional<std::string> DownLoadImageUtility::ProfileImagePath(std::string_view hash, int64_t usersn) {
    return PathIn(ProfileImageSaveFolder(), hash, usersn);
}

std::optional<std::string> DownLoadImageUtility::ChatImagePath(std::string_view hash, int64_t key) {
    return PathIn(ChatImageSaveFolder(), hash, key);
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

void DownLoadImageUtility::RemoveProfileImageSaveFolder() { Remove(ProfileImageSaveFolder()); }

void DownLoadImageUtility::RemoveProfileImageFile(std::string_view hash, int64_t usersn) {
    Remove(ProfileImagePath(hash, usersn));
}

void DownLoadImageUtility::RemoveChatImageSaveFolder() { Remove(ChatImageSaveFolder()); }

void DownLoadImageUtility::RemoveChatImageFile(std::string_view hash, int64_t key) { Remove(ChatImagePath(hash, key)); }
