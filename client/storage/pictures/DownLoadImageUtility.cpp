/*
 * Names, loads and deletes picture files, and turns encoded bytes into sprites of one fixed size.
 * Paths are built only from hashes that pass a check of their characters. The two task versions
 * decode in a worker and make the sprite after the wait, while ByteToSprite does both at once in
 * the caller.
 */
#include "client/storage/pictures/DownLoadImageUtility.h"

#include "client/storage/local/OffLineDataUtility.h"
#include "engine/app/AskWorker.h"
#include "engine/content/Files.h"
#include "engine/core/Errors.h"

namespace {

constexpr int Side = 128, LargestSide = 2048;

bool IsGoodInFileNames(std::string_view hash) {
    auto isGood = [](unsigned char c) { return std::isalnum(c) || c == '-' || c == '_' || c == '.'; };
    // No slash or ".." gets through, so the name can't lead out of its folder. With 200 characters
    // and at most 20 for the number it also stays below the usual limit of 255.
    return hash.size() <= 200 && hash.find("..") == hash.npos && std::ranges::all_of(hash, isGood);
}

std::optional<std::string> PathIn(const std::string& folder, std::string_view hash, int64_t number) {
    if (!IsGoodInFileNames(hash)) return std::nullopt;
    // Hash "ab" and number 42 give the file name "ab42".
    return folder + "/" + std::string(hash) + std::to_string(number);
}

void Remove(const std::optional<std::string>& path) {
    // A refused hash has no path, so nothing is deleted for it.
    if (path) Errors::Guard("deleting pictures", [&] { Files::Delete(*path); });
}

ImageData Decode(std::string_view bytes) {
    ImageData image = ImageData::Decode(bytes, LargestSide);
    // A picture that already has the right size isn't scaled again. Others become square whatever
    // their shape, so 256 × 64 is stretched.
    return image.width == Side && image.height == Side ? image : image.Scaled(Side, Side);
}

Shared<Sprite> MakeSprite(ImageData image) {
    return std::make_shared<Sprite>(std::make_shared<Texture>(std::move(image)));
}

Task<Shared<Sprite>> Load(std::function<ImageData()> decode) {
    try {
        // An exception from the worker comes out at this co_await, so one handler covers both the
        // decoding and the making of the sprite.
        co_return MakeSprite(co_await AskWorker<ImageData>(std::move(decode)));
    } catch (const std::exception&) {
        co_return nullptr;
    }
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
        return MakeSprite(Decode(bytes));
    } catch (const std::exception&) {
        return nullptr;
    }
}

Task<Shared<Sprite>> DownLoadImageUtility::LoadBytes(std::shared_ptr<const std::string> bytes) {
    // The lambda shares the bytes, which keeps them alive even if the caller lets go of them
    // during the decoding.
    return Load([bytes = std::move(bytes)] { return Decode(*bytes); });
}

Task<Shared<Sprite>> DownLoadImageUtility::LoadFile(std::string path) {
    // A file that can't be read counts as empty bytes, which are no picture, so the result is
    // none.
    return Load([path = std::move(path)] { return Decode(Files::Read(path).value_or("")); });
}

void DownLoadImageUtility::RemoveProfileImageSaveFolder() { Remove(ProfileImageSaveFolder()); }

void DownLoadImageUtility::RemoveProfileImageFile(std::string_view hash, int64_t usersn) {
    Remove(ProfileImagePath(hash, usersn));
}

void DownLoadImageUtility::RemoveChatImageSaveFolder() { Remove(ChatImageSaveFolder()); }

void DownLoadImageUtility::RemoveChatImageFile(std::string_view hash, int64_t key) { Remove(ChatImagePath(hash, key)); }
