#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Models.h"

class Image;
class TextLabel;
class UserProfileUI;

// One of the two members of a couple, or of one that may come to be.
class CoupleUserUI : public CommonBehaviour {
    COMPONENT(CoupleUserUI, CommonBehaviour)
public:
    void SetUser(const Messages::UserSimple& user);

private:
    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _dancerGradeImage;
    Ref<TextLabel> _nickNameText;
};
