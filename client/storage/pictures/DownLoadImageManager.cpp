/*
 * Brings the picture of a user or a message to an image: from memory if the shelf has it there,
 * else from its file, else from the network. A request resets the image and starts ImageDownSave,
 * which notes in _downLoadList what the image waits for and queues a download if the shelf can't
 * help. One running DownLoadImage task empties the queue, and each answer is decoded, shown if the
 * image still waits for it, and written to the shelf by a worker. The lists and sets below are
 * shared by these tasks, so whatever was read before a co_await has to be checked again after it.
 */
#include "client/storage/pictures/DownLoadImageManager.h"

#include "client/storage/packages/ResourceLoad.h"
#include "client/storage/pictures/DownLoadImageUtility.h"
#include "client/storage/pictures/PictureShelf.h"
#include "engine/app/Worker.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"
#include "engine/net/Http.h"
#include "engine/task/TaskRunner.h"
#include "engine/ui/Image.h"
#include "protocol/Models.h"

#include <deque>

using namespace DownLoadImageManager;

namespace {

constexpr int MAX_DOWN_COUNT = 10;
// 2 << 20 is 2,097,152 bytes, or 2 MiB.
constexpr int64_t LargestPhoto = 2 << 20;

// Whose picture it is: a user's, or a message's.
struct Place {
    PictureShelf* shelf = nullptr;
    int64_t key = 0;

    // This is a copy, so it doesn't follow later changes of the shelf: ask again after each wait.
    std::optional<PictureShelf::Picture> Kept() const { return shelf->Find(key); }
    // The sets need this order. The shelf is part of it, so user 7 and message 7 are two different
    // places.
    friend auto operator<=>(const Place&, const Place&) = default;
};

// What an image waits for.
struct DownLoadList {
    Ref<Image> Image;
    Place Key;
    std::string Hash;
};

struct DownLoadData {
    Ref<Image> Img;
    Place Key;
    std::string Url, Hash;
    SpriteCallback Callback;
};

std::vector<DownLoadList> _downLoadList;
std::deque<DownLoadData> _downRequestQueue;
std::set<Place> _downLoadingImage; // queued
std::set<Place> _saveImage;        // being written
TaskHandle _downLoadDataCheck;
int _downLoadCount = 0;

void Show(const Ref<Image>& image, const Shared<Sprite>& sprite, const SpriteCallback& callback) {
    image->SetEnabled(true);
    image->SetSprite(sprite);
    callback(sprite);
}

void OverlapObjectRemove(const Ref<Image>& image) {
    // Entries whose image no longer exists go too, since nothing else takes them off the list.
    std::erase_if(_downLoadList, [&](const DownLoadList& entry) { return !entry.Image || entry.Image == image; });
}

// An image that has been given another sprite meanwhile doesn't wait any more.
bool IsWaiting(const Ref<Image>& image, Place key, const std::string& hash) {
    // All three must fit: when an image asks for hash A and then for hash B of the same user, only
    // the entry for B is left, and a late A is turned down.
    auto fits = [&](const DownLoadList& e) { return e.Image == image && e.Key == key && e.Hash == hash; };
    return image && image->GetSprite() == DefaultProfileSprite() && std::ranges::any_of(_downLoadList, fits);
}

Task<> ImageSave(Place key, std::string hash, std::string bytes, Shared<Sprite> sprite) {
    // One write at a time for each place. Nothing suspends between the end of this wait and the
    // insert below, so no other task gets in between.
    co_await Wait::Until([key] { return !_saveImage.contains(key); });
    auto kept = key.Kept();
    auto path = key.shelf->PathFor(hash, key.key);
    // The write just waited for may have kept this very hash. It also matters for Keep, which
    // deletes the file of the entry it replaces: with an equal hash that would be the file just
    // written.
    if (!path || (kept && kept->hash == hash)) co_return;
    _saveImage.insert(key);
    auto write = [path = *path, bytes = std::move(bytes)] {
        Files::Write(path, bytes);
        return true;
    };
    // The shelf lists the picture only after its file has been written, so a failed write leaves
    // no entry without a file.
    auto done = [=, path = *path](bool) {
        _saveImage.erase(key);
        key.shelf->Keep(key.key, {hash, path, sprite});
    };
    auto failed = [key](std::string) { _saveImage.erase(key); }; // the next request fetches it again
    Worker::Run<bool>(std::move(write), Action<void(bool)>::WithoutOwner(done),
                      Action<void(std::string)>::WithoutOwner(failed));
}

void ShowToWhoWaits(const DownLoadData& request, const Shared<Sprite>& photo) {
    if (!IsWaiting(request.Img, request.Key, request.Hash)) return;
    // Taken off the list before the callback runs, so that a new request made by the callback for
    // the same image keeps its entry.
    OverlapObjectRemove(request.Img);
    Show(request.Img, photo, request.Callback);
}

Task<> TakePhoto(DownLoadData request, std::string body) {
    // When the image is gone, the answer is dropped without being saved. An image that merely
    // wants something else by now doesn't stop the photo from being kept.
    if (!request.Img) co_return;
    // Shared, because the decoding uses the bytes during the wait and ImageSave needs them
    // afterwards.
    const auto bytes = std::make_shared<const std::string>(std::move(body));
    const Shared<Sprite> photo = co_await DownLoadImageUtility::LoadBytes(bytes);
    // Bytes that give no picture are neither shown nor saved.
    if (!photo) co_return;
    ShowToWhoWaits(request, photo);
    StartGlobalTask(ImageSave(request.Key, request.Hash, *bytes, photo));
}

Task<> DownLoadTextureBytes(DownLoadData request) {
    // The destructor lowers the count on every way out. The decoding is awaited inside this task
    // and so still takes up one of the ten places, while the write to the file runs in a task of
    // its own.
    struct Count {
        Count() { ++_downLoadCount; }
        ~Count() { --_downLoadCount; }
    } count;
    _downLoadingImage.erase(request.Key);
    HttpCall call = HttpCall::Start({.url = request.Url, .timeout = 30, .largestAnswer = LargestPhoto});
    co_await Wait::Until([call] { return call.IsDone(); });
    // After a failure nothing is shown or tried again here: the image keeps the default sprite
    // until it is asked for anew.
    if (call.IsSuccess()) co_await TakePhoto(request, call.TakeBody());
}

// Starts one download a frame at most.
Task<> DownLoadImage() {
    while (!_downRequestQueue.empty()) {
        // With ten downloads running, the loop only waits for the next frame and leaves the queue
        // as it is.
        if (_downLoadCount < MAX_DOWN_COUNT) {
            DownLoadData next = std::move(_downRequestQueue.front());
            _downRequestQueue.pop_front();
            StartGlobalTask(DownLoadTextureBytes(std::move(next)));
        }
        co_await Wait::NextFrame();
    }
}

void AddDownLoadData(DownLoadData data) {
    _downLoadingImage.insert(data.Key);
    _downRequestQueue.push_back(std::move(data));
    // DownLoadImage ends once the queue is empty, so it has to be started again here, and only
    // after the push, or it could find nothing to do.
    if (!_downLoadDataCheck.IsRunning()) _downLoadDataCheck = StartGlobalTask(DownLoadImage());
}

// From its file, which may have been replaced meanwhile.
Task<Shared<Sprite>> Open(Place key, PictureShelf::Picture kept) {
    Shared<Sprite> photo = co_await DownLoadImageUtility::LoadFile(kept.path);
    // Only if the shelf still lists the same file. Otherwise the old sprite would be attached to a
    // newer entry, or, when the old file can't be decoded, SetSprite would remove the newer entry.
    if (auto now = key.Kept(); now && now->path == kept.path) key.shelf->SetSprite(key.key, photo);
    co_return photo;
}

Task<> ImageDownSave(DownLoadData request) {
    // A newer photo than the wanted one is as good.
    auto kept = request.Key.Kept();
    // An equal hash compares as 0 and is good enough. A lesser one means that the kept photo is
    // older, and the wanted one is fetched.
    const bool isGoodEnough = kept && Text::Compare(kept->hash, request.Hash, "") >= 0;
    if (isGoodEnough) request.Key.shelf->NoteUse(request.Key.key);
    if (isGoodEnough && kept->sprite) co_return Show(request.Img, kept->sprite, request.Callback);
    // Has to be listed before the first wait, because IsWaiting finds the image only through this
    // entry.
    _downLoadList.push_back({request.Img, request.Key, request.Hash});
    // If the file can't be decoded, Open has already taken the entry off the shelf, and the
    // request goes on to a download.
    if (isGoodEnough)
        if (const Shared<Sprite> photo = co_await Open(request.Key, *kept)) co_return ShowToWhoWaits(request, photo);
    // Another request may have queued the same place, so this one holds back until that download
    // has begun.
    co_await Wait::Until([key = request.Key] { return !_downLoadingImage.contains(key); });
    if (!IsWaiting(request.Img, request.Key, request.Hash)) co_return;
    // Read again, since the shelf may have changed during the waits. Only the exact hash counts
    // now.
    kept = request.Key.Kept();
    if (kept && kept->sprite && kept->hash == request.Hash)
        Show(request.Img, kept->sprite, request.Callback);
    else
        AddDownLoadData(std::move(request));
}

void BeginAnew(const Ref<Image>& image) {
    OverlapObjectRemove(image);
    // IsWaiting takes this sprite as the sign that nobody has given the image another one.
    image->SetSprite(DefaultProfileSprite());
}

std::vector<Shared<Sprite>> LoadList(const char* path) {
    std::vector<Shared<Sprite>> sprites;
    // The digit is appended to the path: "Profile/Profile_base_M_0" with i = 3 becomes
    // "Profile/Profile_base_M_03".
    for (int i = 0; i < 6; ++i) sprites.push_back(ResourceLoad::Load<Sprite>(path + std::to_string(i)));
    return sprites;
}

} // namespace

void DownLoadImageManager::LoadOffLineData() {
    PictureShelf::Profiles().Load();
    PictureShelf::Chats().Load();
}

void DownLoadImageManager::GetProfileImage(const Ref<Image>& image, const Messages::ProfileInfo& imageInfo,
                                           int64_t userSn, GenderType gender, SpriteCallback loadSpriteCallback) {
    if (!image) return;
    BeginAnew(image);
    // For a built-in picture with an unknown index the default sprite stays, and the callback
    // isn't called.
    if (imageInfo.IsCustomImage())
        StartGlobalTask(ImageDownSave({image, Place{&PictureShelf::Profiles(), userSn}, imageInfo.ProfileUrl,
                                       imageInfo.HashKey, std::move(loadSpriteCallback)}));
    else if (Shared<Sprite> sprite = GetDefaultProfileSprite(gender, imageInfo.ImageIndex))
        Show(image, sprite, loadSpriteCallback);
}

void DownLoadImageManager::GetChatImage(const Ref<Image>& image, const std::string& url, const std::string& hash,
                                        int64_t key) {
    if (!image) return;
    BeginAnew(image);
    StartGlobalTask(ImageDownSave({image, Place{&PictureShelf::Chats(), key}, url, hash}));
}

void DownLoadImageManager::ShowPicture(const Ref<Image>& image, const Shared<Sprite>& sprite) {
    // Needed even though IsWaiting looks at the sprite: if the given sprite is the default one,
    // only the missing entry keeps a late photo away.
    OverlapObjectRemove(image);
    image->SetSprite(sprite);
}

const Shared<Sprite>& DownLoadImageManager::DefaultProfileSprite() {
    // Loaded at the first call and the same object ever after, which the comparison in IsWaiting
    // relies on.
    static const Shared<Sprite> sprite = ResourceLoad::Load<Sprite>("Profile/Profile_base");
    return sprite;
}

const Shared<Sprite>& DownLoadImageManager::AnonymousUserProfileSprite(GenderType gender) {
    static const Shared<Sprite> male = ResourceLoad::Load<Sprite>("Profile/Profile_Anonymous_M"),
                                female = ResourceLoad::Load<Sprite>("Profile/Profile_Anonymous_F");
    return gender == GenderType::M ? male : female;
}

const std::vector<Shared<Sprite>>& DownLoadImageManager::GetDefaultProfileSpriteList(GenderType gender) {
    static const std::vector<Shared<Sprite>> male = LoadList("Profile/Profile_base_M_0"),
                                             female = LoadList("Profile/Profile_base_F_0");
    return gender == GenderType::M ? male : female;
}

Shared<Sprite> DownLoadImageManager::GetDefaultProfileSprite(GenderType gender, int defaultProfileIndex) {
    const auto& sprites = GetDefaultProfileSpriteList(gender);
    // The lists have six entries, so 0 to 5 are valid, while -1 and 6 give none. The signed size
    // keeps a negative index from turning into a huge one.
    return defaultProfileIndex >= 0 && defaultProfileIndex < std::ssize(sprites) ? sprites[defaultProfileIndex]
                                                                                 : nullptr;
}
