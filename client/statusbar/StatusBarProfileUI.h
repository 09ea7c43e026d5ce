#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class TextLabel;
class UserInfo;
class UserProfileUI;

// The player himself: picture, level, grade and name. A tap opens his profile.
class StatusBarProfileUI : public CommonBehaviour {
    COMPONENT(StatusBarProfileUI, CommonBehaviour)
public:
    void SetProfileUI(const UserInfo& userInfo);
    void SetNickname(const std::string& nickname);
    void SetDancerGrade(int dancerGrade);

    void AppearAction() { GetObject().SetActive(true); }
    void DisappearAction() { GetObject().SetActive(false); }

private:
    void OnClickCharacterInfo();

    Ref<TextLabel> _nicknameText;
    Ref<Image> _dancerGradeImage;
    Ref<UserProfileUI> _userProfileUI;
};
