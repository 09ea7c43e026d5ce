#pragma once

#include "client/ui/lists/TableViewCell.h"
#include "protocol/PveWaiting.h"

class BaseItemSlotUI_Mini;
class Image;
class TextLabel;
class UserProfileUI;

// A friend who rests, and the item that ends it. His picture opens his profile.
class LordOfStarWaitTimeFriendScrollItem : public TableViewCell<Messages::LordOfStarFriendUserData> {
    COMPONENT(LordOfStarWaitTimeFriendScrollItem, TableViewCell<Messages::LordOfStarFriendUserData>)
public:
    void UpdateContent(const Messages::LordOfStarFriendUserData& user) override;

private:
    void OnClickUseItem();

    Ref<UserProfileUI> _userProfileUI;
    Ref<TextLabel> _nickNameText, _remainTimeText;
    Ref<Image> _gradeImage;
    Ref<BaseItemSlotUI_Mini> _itemSlot;
    int64_t _userSeq = 0;
};
