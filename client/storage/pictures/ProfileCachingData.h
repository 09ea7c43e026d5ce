#pragma once

#include "client/storage/local/BaseLocalData.h"
#include "engine/core/DateTime.h"
#include "engine/render/Sprite.h"

// Which players' own pictures lie on this device. Changes are collected: `isUpdateProfile` says that there are some.
class ProfileCachingData : public BaseLocalData {
public:
    struct ProfileImageData {
        RECORD(ProfileImageData)
        std::string hash;
        DateTime timespan; // of the last use
        std::string spritePath;
        Shared<Sprite> ProfielSprite;
    };
    struct ProfileImageDataClass {
        RECORD(ProfileImageDataClass)
        int64_t userSn = 0;
        ProfileImageData profileData;
    };

    RECORD(ProfileCachingData)
    ProfileCachingData() : BaseLocalData("ProfileCachingData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override; // with the pictures
    void Save() override;

    std::vector<ProfileImageDataClass>& ProfileImageDataList() { return _profileImageDataList; }
    ProfileImageDataClass* GetProfileData(int64_t sn); // none when there is none
    void AddData(ProfileImageDataClass data);
    void RemoveData(int64_t sn); // with its picture
    bool IsUpdateProfile() const { return isUpdateProfile; }

private:
    std::vector<ProfileImageDataClass> _profileImageDataList;
    bool isUpdateProfile = false;
};
