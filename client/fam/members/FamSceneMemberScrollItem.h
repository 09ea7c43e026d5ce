/*
 * Declares the table row for one fam member, which holds his number and fetches everything else
 * from the store when it is drawn.
 */
#pragma once

#include "client/fam/FamUtility.h"
#include "client/ui/lists/TableViewCell.h"

class Button;
class FamSceneSubTab_MemberList;
class FamUserInfo;
class Image;
class TextLabel;
class UserProfileUI;

// A member of the player's fam, with what the player may do to him.
class FamSceneMemberScrollItem : public TableViewCell<int64_t> {
    COMPONENT(FamSceneMemberScrollItem, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t memberSeq) override;
    void RefreshContent() override { UpdateContent(_curMemberSeq); }

private:
    // The pointer leads into the store, so use it at once and do not keep it across packets.
    const FamUserInfo* Member() const; // none when he has left
    bool MayManage(FamUtility::ManagementType manage) const;
    void OnClickMemberPositionSetting();
    void OnClicMemberKick();
    void OnClickFamUserInfo();

    // The panel that owns the list; its IsManagement() picks what the row shows.
    Ref<FamSceneSubTab_MemberList> _listPanel;
    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _dancerGradeImage;
    Ref<TextLabel> _nickText, _famPositionText, _dailyFamPointText, _weeklyFamPointText, _connectStateText;
    Ref<SceneObject> _managementGroupObject;
    Ref<Button> _userSettingBtn, _userKickBtn;
    // Stays 0 until the first UpdateContent.
    int64_t _curMemberSeq = 0;
};
