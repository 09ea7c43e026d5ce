/*
 * Ties the general table view to the items of the mailbox: the controller holds the list, and a
 * cell draws one mail of it.
 */
#pragma once

#include "client/community/mail/PopMailBox.h"
#include "client/ui/lists/TableViewController.h"

class Image;
class TextLabel;

// The mails of a tab.
class MailBox_MailScrollController : public TableViewController<PopMailBox::Item> {
    COMPONENT(MailBox_MailScrollController, TableViewController<PopMailBox::Item>)
};

class MailBox_MailScrollItem : public TableViewCell<PopMailBox::Item> {
    COMPONENT(MailBox_MailScrollItem, TableViewCell<PopMailBox::Item>)
public:
    void UpdateContent(const PopMailBox::Item& item) override;
    // Draws the same item again, to show marks or states changed in it since. The copy keeps the
    // argument apart from the field that UpdateContent assigns.
    void RefreshContent() override { UpdateContent(PopMailBox::Item(_curScrollItem)); }

private:
    void OnClickSelect();

    Ref<Image> _mailTypeIconImage;
    Ref<TextLabel> _titleText, _senderText, _recvDateText;
    Ref<SceneObject> _giftObject, _selectIconObject, _noticeIconObject;
    // Empty until the first UpdateContent, which has to come before a refresh or a touch.
    PopMailBox::Item _curScrollItem;
};
