/*
 * Declares the small panel for one dancer, which its row switches off when there is nobody to
 * show.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Models.h"

class Image;
class TextLabel;
class UserProfileUI;

// A dancer in the unfolded row of a room.
class RoomListUserInfoUI : public CommonBehaviour {
    COMPONENT(RoomListUserInfoUI, CommonBehaviour)
public:
    void SetEnableUI(bool enable) { GetObject().SetActive(enable); }
    // Doesn't switch the panel on; SetEnableUI does that.
    void SetUserInfo(const Messages::UserSimple& user);

private:
    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _gradeImage;
    Ref<TextLabel> _nickNameText;
};
