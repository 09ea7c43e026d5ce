#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Board.h"

class AvatarWindow;
class Image;
class TextLabel;
class UserProfileUI;

// Who stands there.
class MagazineStatusUI : public CommonBehaviour {
    COMPONENT(MagazineStatusUI, CommonBehaviour)
public:
    void SetProfileUI(const Messages::UserSimple& userInfo);

private:
    Ref<TextLabel> _nicknameText;
    Ref<Image> _dancerGradeImage;
    Ref<UserProfileUI> _userProfileUI;
};

// A page of the magazine: a player, a couple or a fam, posing for the camera, and what they have to say.
class MagazineUI : public CommonBehaviour {
    COMPONENT(MagazineUI, CommonBehaviour)
public:
    MagazineType CurMagazineType() const { return _magazineType; }
    void Open(); // with what the servers have said of it
    void Close();

private:
    void ShowPeople(const std::vector<Messages::MagazineUserInfo>& people);
    std::string PoseOf(size_t place, GenderType gender) const;
    Task<> Type();
    void OnClickSelect();

    MagazineType _magazineType{};
    Ref<TextLabel> _titleText, _tabHeadText, _commentText;
    std::vector<Ref<AvatarWindow>> _avatarPositions;
    std::vector<Ref<MagazineStatusUI>>
        _magazineStatusUIs; // for as many of them; of a fam only its first member has one
    int64_t _seq = 0;       // of the player, the couple or the fam
};
