#pragma once

#include "client/lobby/options/OptionTabUIBase.h"
#include "client/ui/lists/TableViewController.h"

class Image;
class TextLabel;
class UserProfileUI;

// Somebody whom the player has blocked, by his number.
class BlockUserUI : public TableViewCell<int64_t> {
    COMPONENT(BlockUserUI, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t blockUserSeq) override;

private:
    void OnClickRemoveBlock();

    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _gradeImage;
    Ref<TextLabel> _nickNameText;
    int64_t _currentblockUserSeq = 0;
};

class BlockUserList : public TableViewController<int64_t> {
    COMPONENT(BlockUserList, TableViewController<int64_t>)
};

// The page of the options with those whom the player has blocked.
class OptionTabBlockUI : public OptionTabUIBase {
    COMPONENT(OptionTabBlockUI, OptionTabUIBase)
public:
    void SetOptionTabUI() override;

private:
    Ref<BlockUserList> _blockUserList;
    Ref<SceneObject> _emptyUIGroup;
};
