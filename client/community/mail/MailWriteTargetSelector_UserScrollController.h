/*
 * Lays out the users to pick from in three layers: a grid made of rows, a row made of cells, and a
 * cell that shows one user. Grid and row add nothing to their templates; the behaviour is in the
 * cell.
 */
#pragma once

#include "client/community/mail/PopMailWriteTargetSelector.h"
#include "client/ui/lists/TableViewGrid.h"

class Image;
class UserProfileUI;

// The users among whom the player picks, two in a row.
class MailWriteTargetSelector_UserScrollController : public TableViewGrid<PopMailWriteTargetSelector::Item> {
    COMPONENT(MailWriteTargetSelector_UserScrollController, TableViewGrid<PopMailWriteTargetSelector::Item>)
};

class MailWriteTargetSelector_UserScrollItem : public TableViewRow<PopMailWriteTargetSelector::Item> {
    COMPONENT(MailWriteTargetSelector_UserScrollItem, TableViewRow<PopMailWriteTargetSelector::Item>)
};

// Shows one user and keeps his item, so that a touch can name him to the window.
class MailWriteTargetSelector_UserScrollItemUI : public TableViewCell<PopMailWriteTargetSelector::Item> {
    COMPONENT(MailWriteTargetSelector_UserScrollItemUI, TableViewCell<PopMailWriteTargetSelector::Item>)
public:
    void UpdateContent(const PopMailWriteTargetSelector::Item& item) override;
    // Redraws only the mark of selection. Picking a user changes nothing else about him, so his
    // profile needn't be set again.
    void RefreshContent() override;

private:
    void OnClickSelect();

    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _userDancerGradeImage;
    Ref<TextLabel> _userNickText;
    Ref<SceneObject> _coupleMarkIcon, _selectIconObject;
    PopMailWriteTargetSelector::Item _curItemInfo;
};
