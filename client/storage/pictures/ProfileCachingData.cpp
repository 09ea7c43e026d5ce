/*
 * Keeps the list of profile pictures, deletes a file together with its entry, and tracks whether
 * anything has changed since the last save. AddData doesn't look for an entry with the same user,
 * so callers remove that one first.
 */
#include "client/storage/pictures/ProfileCachingData.h"

#include "client/storage/pictures/DownLoadImageUtility.h"

DESCRIBE(ProfileCachingData::ProfileImageData, hash, (timespan, NotStored), spritePath)
DESCRIBE(ProfileCachingData::ProfileImageDataClass, userSn, profileData)
DESCRIBE(ProfileCachingData, _profileImageDataList)

void ProfileCachingData::Claer() {
    _profileImageDataList.clear();
    DownLoadImageUtility::RemoveProfileImageSaveFolder();
}

void ProfileCachingData::Save() {
    BaseLocalData::Save();
    // Lowered only after the base class has saved, so an exception there leaves the changes
    // marked.
    isUpdateProfile = false;
}

ProfileCachingData::ProfileImageDataClass* ProfileCachingData::GetProfileData(int64_t sn) {
    auto found = std::ranges::find(_profileImageDataList, sn, &ProfileImageDataClass::userSn);
    return found == _profileImageDataList.end() ? nullptr : &*found;
}

void ProfileCachingData::AddData(ProfileImageDataClass data) {
    _profileImageDataList.push_back(std::move(data));
    isUpdateProfile = true;
}

void ProfileCachingData::RemoveData(int64_t sn) {
    // Raised even when there turns out to be no such entry, which costs at most a needless save.
    isUpdateProfile = true;
    ProfileImageDataClass* data = GetProfileData(sn);
    if (!data) return;
    // Before the erase, as the file name needs the entry's hash.
    DownLoadImageUtility::RemoveProfileImageFile(data->profileData.hash, sn);
    _profileImageDataList.erase(_profileImageDataList.begin() + (data - _profileImageDataList.data()));
}
