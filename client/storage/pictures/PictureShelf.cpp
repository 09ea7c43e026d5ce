/*
 * Puts the two local records, of profile pictures and of chat pictures, behind one interface, so
 * that the same code can find, show and replace both kinds. Each shelf has no data of its own and
 * works on the record in OffLineDataManager. Load should run before the first Find, because it
 * drops entries whose files are gone. Removing an entry through the record deletes its file too.
 */
#include "client/storage/pictures/PictureShelf.h"

#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/pictures/ChatImageCachingData.h"
#include "client/storage/pictures/DownLoadImageUtility.h"
#include "client/storage/pictures/ProfileCachingData.h"
#include "engine/content/Files.h"

using namespace DownLoadImageUtility;

namespace {

constexpr size_t MAX_CACHING_COUNT = 200;

// Its changes are collected, and saved with the next change of scene.
class ProfileShelf : public PictureShelf {
    static ProfileCachingData& Record() { return OffLineDataManager::ProfileCachinData; }

    void Load() override {
        auto& list = Record().ProfileImageDataList();
        // Erased from the list directly, as there is no file left for RemoveData to delete.
        std::erase_if(list, [](const auto& entry) { return !Files::Exists(entry.profileData.spritePath); });
        Record().Save();
    }
    std::optional<std::string> PathFor(std::string_view hash, int64_t key) const override {
        return ProfileImagePath(hash, key);
    }
    std::optional<Picture> Find(int64_t key) const override {
        const auto* entry = Record().GetProfileData(key);
        if (!entry) return std::nullopt;
        return Picture{entry->profileData.hash, entry->profileData.spritePath, entry->profileData.ProfielSprite};
    }
    void NoteUse(int64_t key) override {
        // Doesn't mark the record as changed, since the time of use isn't stored anyway.
        if (auto* entry = Record().GetProfileData(key)) entry->profileData.timespan = DateTime::Now();
    }
    void SetSprite(int64_t key, const Shared<Sprite>& sprite) override {
        // No sprite means that the file couldn't be decoded. Entry and file both go, and the next
        // request fetches the picture anew.
        if (!sprite) return Record().RemoveData(key);
        if (auto* entry = Record().GetProfileData(key)) entry->profileData.ProfielSprite = sprite;
    }
    void Keep(int64_t key, const Picture& picture) override {
        // First of all, so that a key is never listed twice and the replaced entry doesn't count
        // towards the limit.
        Record().RemoveData(key);
        auto lastUse = [](const auto& entry) { return entry.profileData.timespan; };
        auto& list = Record().ProfileImageDataList();
        // A loop, since a stored list may be longer than the limit: 205 entries lose five here.
        // Among equal times min_element takes the first, which is the one added earliest.
        while (list.size() > MAX_CACHING_COUNT)
            Record().RemoveData(std::ranges::min_element(list, {}, lastUse)->userSn);
        Record().AddData({key, {picture.hash, DateTime::Now(), picture.path, picture.sprite}});
    }
};

// Saves its record with each picture it keeps, rather than collecting the changes.
class ChatShelf : public PictureShelf {
    using Entry = ChatImageCachingData::ChatimageDataClass;
    static ChatImageCachingData& Record() { return OffLineDataManager::ChatImageCachinData; }

    void Load() override {
        auto& list = Record().ShareImageDataList();
        std::erase_if(list, [](const Entry& entry) { return !Files::Exists(entry.Path); });
        Record().Save();
    }
    std::optional<std::string> PathFor(std::string_view hash, int64_t key) const override {
        return ChatImagePath(hash, key);
    }
    std::optional<Picture> Find(int64_t key) const override {
        const Entry* entry = Record().GetChatImageData(key);
        if (!entry) return std::nullopt;
        return Picture{entry->Hash, entry->Path, entry->Sprite};
    }
    void NoteUse(int64_t key) override {
        if (Entry* entry = Record().GetChatImageData(key)) entry->TimeSpan = DateTime::Now();
    }
    void SetSprite(int64_t key, const Shared<Sprite>& sprite) override {
        // The removal isn't saved at once. If an older record is read at the next start, Load
        // drops the entry because its file is gone.
        if (!sprite) return Record().RemoveData(key);
        if (Entry* entry = Record().GetChatImageData(key)) entry->Sprite = sprite;
    }
    void Keep(int64_t key, const Picture& picture) override {
        Record().RemoveData(key);
        auto& list = Record().ShareImageDataList();
        // Works as on the other shelf: the least recently used go until 200 are left, and then the
        // new one is added.
        while (list.size() > MAX_CACHING_COUNT)
            Record().RemoveData(std::ranges::min_element(list, {}, &Entry::TimeSpan)->Key);
        Record().AddData({picture.hash, picture.path, key, DateTime::Now(), picture.sprite});
        Record().Save();
    }
};

} // namespace

PictureShelf& PictureShelf::Profiles() {
    // One object for the whole run. Places are compared by the address of their shelf, so it must
    // not change.
    static ProfileShelf shelf;
    return shelf;
}

PictureShelf& PictureShelf::Chats() {
    static ChatShelf shelf;
    return shelf;
}
