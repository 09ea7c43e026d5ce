#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Models.h"

class Image;
class Sprite;
class TextLabel;

// The picture of a user in its frame, on every screen that shows one. A touch opens the user's profile.
//
//     <Rect name="Profile" style="profile" size="96 96"/>     // Ref<UserProfileUI> _profile; size="…" as you like
//
//     _profile->SetProfile(friend.UserInfo, /*useLevel=*/false);
class UserProfileUI : public CommonBehaviour {
    COMPONENT(UserProfileUI, CommonBehaviour)
public:
    enum class SizeUpdateType : int { Fixed, Menual, Stretch }; // with the last one the art follows the rectangle

    void SetProfile(const Messages::UserSimple& userSimple, bool useLevel);
    void SetProfile(const Messages::ProfileInfo& profileData, int64_t userSn, GenderType gender, bool useFrame = true,
                    bool useLevel = false, int level = 0);
    void SetProfile_Custom(const Shared<Sprite>& profileSprite, bool useFrame, int64_t frameIndex,
                           bool useLevel = false,
                           int level = 0); // a preview, of nobody
    void SetProfileAnonymous(GenderType gender);
    void SetProfileEmpty(bool useFrame);
    void SetLevel(int level);
    // Whether a touch opens the profile. Where the template says no, only `force` makes it so.
    void SetActiveProfileBtn(bool isActive, bool force = false);

    void UpdateProfileUISize();
    const Ref<Image>& ProfileImage() const { return _profileImage; }
    const Ref<Image>& FrameImage() const { return _frameImage; }

protected:
    void Wake() override;
    void Update() override;
    virtual void LoadProfileInfo(); // what a touch opens
    int64_t UserSeq() const { return _userSeq; }

private:
    static constexpr int64_t Nobody = -1;

    void OnClickProfile();
    void ShowFrame(bool useFrame, int64_t frameIndex);
    void ShowLevel(bool useLevel, int level);

    SizeUpdateType _updateType = SizeUpdateType::Fixed;
    Ref<RectTransform> _root, _scaleGroup;
    Vector2 _baseSize{100, 100}; // for which the art was drawn
    Ref<Image> _profileImage;
    Ref<SceneObject> _frameGroupObject;
    Ref<Image> _frameImage;
    Ref<SceneObject> _levelGroupObject;
    Ref<TextLabel> _levelText;
    Ref<SceneObject> _profileInfoButtonObject;
    bool _activeButton = true;

    int64_t _userSeq = Nobody;
    bool _isAnonymous = false;
};
DESCRIBED_ENUM(UserProfileUI::SizeUpdateType)
