#pragma once

#include "client/community/mail/PopMailBox.h"

class Image;
class ObtainItemListUI;
class ScrollView;
class TextLabel;
class UserProfileUI;

// The selected mail: who wrote it, what it says, and what can be done with it.
class MailBox_MailMessagePanel : public CommonBehaviour {
    COMPONENT(MailBox_MailMessagePanel, CommonBehaviour)
public:
    void SetMailInfo(const PopMailBox::Item& scrollItem);

private:
    void UpdateMailInfo();
    void UpdateSenderProfile();
    void UpdateObtainInfo();
    void UpdateBtnGroup();
    bool IsExpired(); // then the player is told, and the mail disappears

    void OnClickReply();
    void OnClickLocker();
    void OnClickDelete();
    void OnClickReport();
    void OnClickItemGet();

    Ref<TextLabel> _titleText, _senderText, _recvDateText, _remainTimeText, _msgText;
    Ref<Image> _senderSimbolImage; // in place of the profile, for the game or several users
    Shared<Sprite> _senderSimbolSprite_System, _senderSimbolSprite_ManyUser;
    Ref<UserProfileUI> _senderUserProfileUI;
    Ref<Image> _senderUserDancerGradeImage;
    Ref<ScrollView> _msgScroll; // reaches down to the gifts, or where they would be
    Ref<SceneObject> _obtainGroup, _obtainGetBtn, _obtainGetCompleteObject;
    Ref<ObtainItemListUI> _obtainList;
    Ref<SceneObject> _replyBtn, _lockerBtn, _deleteBtn, _reportBtn;

    PopMailBox::Item _curScrollItem;
};
