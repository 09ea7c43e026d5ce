/*
 * Draws a user's picture with its frame and level, and remembers whose it is for a later touch.
 * Each of the setters fills the whole display, so one component can be used for one user after
 * another. Those for a preview, an anonymous or an empty profile store Nobody, which makes
 * OnClickProfile do nothing. With the Stretch type the art is also rescaled in every Update.
 */
#include "client/avatar/profile/UserProfileUI.h"

#include "client/avatar/profile/UserProfileUtility.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/storage/pictures/DownLoadImageManager.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE_ENUM(UserProfileUI::SizeUpdateType, Fixed, Menual, Stretch)
DESCRIBE(UserProfileUI, _updateType, _root, _scaleGroup, _baseSize, _profileImage, _frameGroupObject, _frameImage,
         _levelGroupObject, _levelText, _profileInfoButtonObject, _activeButton, OnClickProfile)

void UserProfileUI::Wake() {
    CommonBehaviour::Wake();
    // Starts from the template's setting; later calls of SetActiveProfileBtn decide anew.
    _profileInfoButtonObject->SetActive(_activeButton);
}

void UserProfileUI::Update() {
    CommonBehaviour::Update();
    if (_updateType == SizeUpdateType::Stretch) UpdateProfileUISize();
}

void UserProfileUI::SetProfile(const Messages::UserSimple& userSimple, bool useLevel) {
    SetProfile(userSimple.ProfileInfo, userSimple.UserSeq, userSimple.AvatarGender,
               /*useFrame=*/true, useLevel, userSimple.Level);
}

void UserProfileUI::SetProfile(const Messages::ProfileInfo& profileData, int64_t userSn, GenderType gender,
                               bool useFrame, bool useLevel, int level) {
    DownLoadImageManager::GetProfileImage(_profileImage, profileData, userSn, gender);
    ShowFrame(useFrame, profileData.FrameIndex);
    ShowLevel(useLevel, level);
    _isAnonymous = false;
    // Stored for OnClickProfile, which opens the profile of this user.
    _userSeq = userSn;
    SetActiveProfileBtn(true);
}

void UserProfileUI::SetProfile_Custom(const Shared<Sprite>& profileSprite, bool useFrame, int64_t frameIndex,
                                      bool useLevel, int level) {
    DownLoadImageManager::ShowPicture(_profileImage, profileSprite);
    ShowFrame(useFrame, frameIndex);
    ShowLevel(useLevel, level);
    _isAnonymous = false;
    // Clears the user of an earlier SetProfile, whose profile a touch would otherwise still open.
    _userSeq = Nobody;
    SetActiveProfileBtn(false);
}

void UserProfileUI::SetProfileAnonymous(GenderType gender) {
    DownLoadImageManager::ShowPicture(_profileImage, DownLoadImageManager::AnonymousUserProfileSprite(gender));
    UserProfileUtility::GetProfileFrameDefault(_frameImage);
    _levelGroupObject->SetActive(false);
    _isAnonymous = true;
    _userSeq = Nobody;
    SetActiveProfileBtn(false);
}

void UserProfileUI::SetProfileEmpty(bool useFrame) {
    DownLoadImageManager::ShowPicture(_profileImage, DownLoadImageManager::DefaultProfileSprite());
    ShowFrame(useFrame, UserProfileUtility::DefaultProfileFrameIndex);
    ShowLevel(/*useLevel=*/false, 1);
    _isAnonymous = false;
    _userSeq = Nobody;
}

void UserProfileUI::ShowFrame(bool useFrame, int64_t frameIndex) {
    _frameGroupObject->SetActive(useFrame);
    // A hidden frame is not loaded; the image keeps what it had.
    if (useFrame) UserProfileUtility::GetProfileFrame(_frameImage, frameIndex);
}

void UserProfileUI::ShowLevel(bool useLevel, int level) {
    _levelGroupObject->SetActive(useLevel);
    _levelText->SetText(std::to_string(level));
}

void UserProfileUI::SetLevel(int level) { ShowLevel(/*useLevel=*/true, level); }

void UserProfileUI::SetActiveProfileBtn(bool isActive, bool force) {
    // isActive=false hides the button whatever the rest says. With true, either the template or
    // force has to allow it.
    _profileInfoButtonObject->SetActive(isActive && (_activeButton || force));
}

void UserProfileUI::OnClickProfile() {
    // Nobody is -1, so the test for a positive number stops previews and empty profiles here.
    if (!_isAnonymous && _userSeq > 0) LoadProfileInfo();
}

void UserProfileUI::LoadProfileInfo() {
    // No popup may come back, and then the touch has no effect.
    if (Ref<PopCharacterInfo> popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(_userSeq);
}

void UserProfileUI::UpdateProfileUISize() {
    const Vector2 size = _root->Size();
    // Width and height scale apart: a 150 by 120 rectangle over a base of 100 by 100 gives 1.5 and
    // 1.2, and depth follows the width with 1.5. Neither side of _baseSize may be zero.
    _scaleGroup->SetLocalScale({size.x / _baseSize.x, size.y / _baseSize.y, size.x / _baseSize.x});
}
