#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Fam.h"

class TextLabel;
class UserProfileUI;

// The posts of the fam's board, one below the other.
class FamSceneBoardScrollController : public TableViewController<Messages::FamDocData> {
    COMPONENT(FamSceneBoardScrollController, TableViewController<Messages::FamDocData>)
};

// A post. Its author changes it, he and those with the right delete it, and these pin one to the top.
class FamSceneBoardScrollItem : public TableViewCell<Messages::FamDocData> {
    COMPONENT(FamSceneBoardScrollItem, TableViewCell<Messages::FamDocData>)
public:
    void UpdateContent(const Messages::FamDocData& item) override;

private:
    bool IsMe() const;
    void SetPinned(bool isPinned);
    void OnClickBoardDelete();
    void OnClickBoardModify();
    void OnClickAlarmOffIcon(); // pins it
    void OnClickAlarmOnIcon();

    Ref<TextLabel> _msgText, _nameText;
    Ref<SceneObject> _msgBtn, _pinOnIconObject, _pinOffIconObject, _deleteIconObject, _meIconObject;
    Ref<UserProfileUI> _userProfile;
    Messages::FamDocData _curItem;
};
