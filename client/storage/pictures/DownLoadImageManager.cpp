#include "client/storage/pictures/DownLoadImageManager.h"

#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/storage/pictures/DownLoadImageUtility.h"
#include "client/storage/pictures/ProfileCachingData.h"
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
constexpr size_t MAX_CACHING_COUNT = 200;
constexpr int64_t LargestPhoto = 2 << 20;

// What an image waits for.
struct DownLoadList {
    Ref<Image> Image;
    int64_t Key = 0;
    std::string Hash;
};

struct DownLoadData {
    Ref<Image> Img;
    int64_t Key = 0;
    std::string Url, Hash;
    SpriteCallback Callback;
};

std::vector<DownLoadList> _downLoadList;
std::deque<DownLoadData> _downRequestQueue;
std::map<int64_t, std::string> _downLoadingImage; // queued, by user
std::set<int64_t> _saveImage;                     // photos that are being written, by user
TaskHandle _downLoadDataCheck;
int _downLoadCount = 0;

ProfileCachingData& Kept() { return OffLineDataManager::ProfileCachinData; }

void Show(const Ref<Image>& image, const Shared<Sprite>& sprite, const SpriteCallback& callback) {
    image->SetEnabled(true);
    image->SetSprite(sprite);
    callback(sprite);
}

void OverlapObjectRemove(const Ref<Image>& image) {
    std::erase_if(_downLoadList, [&](const DownLoadList& entry) { return !entry.Image || entry.Image == image; });
}

// An image that has been given another sprite meanwhile doesn't wait any more.
bool IsWaiting(const Ref<Image>& image, int64_t key, const std::string& hash) {
    auto fits = [&](const DownLoadList& e) { return e.Image == image && e.Key == key && e.Hash == hash; };
    return image && image->GetSprite() == DefaultProfileSprite() && std::ranges::any_of(_downLoadList, fits);
}

// Makes room first: the photo that nobody has seen for the longest time goes.
void AddRecord(int64_t key, ProfileCachingData::ProfileImageData data) {
    auto lastUse = [](const auto& entry) { return entry.profileData.timespan; };
    auto& list = Kept().ProfileImageDataList();
    while (list.size() > MAX_CACHING_COUNT) Kept().RemoveData(std::ranges::min_element(list, {}, lastUse)->userSn);
    Kept().AddData({key, std::move(data)});
}

void KeepRecord(int64_t key, ProfileCachingData::ProfileImageData data) {
    auto* record = Kept().GetProfileData(key);
    if (!record) return AddRecord(key, std::move(data));
    DownLoadImageUtility::RemoveProfileImageFile(record->profileData.hash, key);
    record->profileData = std::move(data);
    Kept().SetUpdateProfile(true);
}

Task<> ProfileImageSave(int64_t key, std::string hash, std::string bytes, Shared<Sprite> sprite) {
    co_await Wait::Until([key] { return !_saveImage.contains(key); });
    const auto* record = Kept().GetProfileData(key);
    auto path = DownLoadImageUtility::ProfileImagePath(hash, key);
    if (!path || (record && record->profileData.hash == hash)) co_return;
    _saveImage.insert(key);
    auto write = [path = *path, bytes = std::move(bytes)] { return Files::Write(path, bytes), true; };
    auto done = [=, path = *path](bool) {
        _saveImage.erase(key);
        KeepRecord(key, {hash, DateTime::Now(), path, sprite});
    };
    auto failed = [key](std::string) { _saveImage.erase(key); }; // the next request fetches it again
    Worker::Run<bool>(std::move(write), Action<void(bool)>::WithoutOwner(done),
                      Action<void(std::string)>::WithoutOwner(failed));
}

void TakePhoto(const DownLoadData& request, std::string bytes) {
    if (!request.Img) return;
    Shared<Sprite> photo = DownLoadImageUtility::ByteToSprite(bytes);
    if (!photo) return;
    if (IsWaiting(request.Img, request.Key, request.Hash)) {
        OverlapObjectRemove(request.Img);
        Show(request.Img, photo, request.Callback);
    }
    StartGlobalTask(ProfileImageSave(request.Key, request.Hash, std::move(bytes), photo));
}

Task<> DownLoadTextureBytes(DownLoadData request) {
    struct Count {
        Count() { ++_downLoadCount; }
        ~Count() { --_downLoadCount; }
    } count;
    _downLoadingImage.erase(request.Key);
    HttpCall call = HttpCall::Start({.url = request.Url, .timeout = 30, .largestAnswer = LargestPhoto});
    co_await Wait::Until([call] { return call.IsDone(); });
    if (call.IsSuccess()) TakePhoto(request, call.TakeBody());
}

// Starts one download a frame at most.
Task<> DownLoadImage() {
    while (!_downRequestQueue.empty()) {
        if (_downLoadCount < MAX_DOWN_COUNT) {
            DownLoadData next = std::move(_downRequestQueue.front());
            _downRequestQueue.pop_front();
            StartGlobalTask(DownLoadTextureBytes(std::move(next)));
        }
        co_await Wait::NextFrame();
    }
}

void AddDownLoadData(DownLoadData data) {
    _downLoadingImage[data.Key] = data.Hash;
    _downRequestQueue.push_back(std::move(data));
    if (!_downLoadDataCheck.IsRunning()) _downLoadDataCheck = StartGlobalTask(DownLoadImage());
}

Task<> ProfileImageDownSave(DownLoadData request) {
    // A newer photo than the wanted one is as good.
    auto* kept = Kept().GetProfileData(request.Key);
    if (kept && Text::Compare(kept->profileData.hash, request.Hash, "") >= 0) {
        kept->profileData.timespan = DateTime::Now();
        Show(request.Img, kept->profileData.ProfielSprite, request.Callback);
        co_return;
    }
    _downLoadList.push_back({request.Img, request.Key, request.Hash});
    co_await Wait::Until([key = request.Key] { return !_downLoadingImage.contains(key); });
    if (!IsWaiting(request.Img, request.Key, request.Hash)) co_return;
    kept = Kept().GetProfileData(request.Key);
    if (kept && kept->profileData.hash == request.Hash)
        Show(request.Img, kept->profileData.ProfielSprite, request.Callback);
    else
        AddDownLoadData(std::move(request));
}

std::vector<Shared<Sprite>> LoadList(const char* path) {
    std::vector<Shared<Sprite>> sprites;
    for (int i = 0; i < 6; ++i) sprites.push_back(ResourceLoad::Load<Sprite>(path + std::to_string(i)));
    return sprites;
}

} // namespace

void DownLoadImageManager::LoadOffLineData() {
    _downLoadList.clear(), _downRequestQueue.clear(), _downLoadingImage.clear(), _saveImage.clear();
    auto load = [](ProfileCachingData::ProfileImageDataClass& entry) {
        entry.profileData.ProfielSprite = DownLoadImageUtility::FileToSprite(entry.profileData.spritePath);
        return !entry.profileData.ProfielSprite;
    };
    std::erase_if(Kept().ProfileImageDataList(), load);
    Kept().Save();
}

void DownLoadImageManager::GetProfileImage(const Ref<Image>& image, const Messages::ProfileInfo& imageInfo,
                                           int64_t userSn, GenderType gender, SpriteCallback loadSpriteCallback) {
    if (!image) return;
    OverlapObjectRemove(image);
    image->SetSprite(DefaultProfileSprite());
    if (imageInfo.IsCustomImage())
        StartGlobalTask(ProfileImageDownSave(
            {image, userSn, imageInfo.ProfileUrl, imageInfo.HashKey, std::move(loadSpriteCallback)}));
    else if (Shared<Sprite> sprite = GetDefaultProfileSprite(gender, imageInfo.ImageIndex))
        Show(image, sprite, loadSpriteCallback);
}

const Shared<Sprite>& DownLoadImageManager::DefaultProfileSprite() {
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
    return defaultProfileIndex >= 0 && defaultProfileIndex < std::ssize(sprites) ? sprites[defaultProfileIndex]
                                                                                 : nullptr;
}
