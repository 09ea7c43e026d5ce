#pragma once

#include "client/ui/PopUpBase.h"

class BaseItemSlotUI_Mini;
class Image;
class TextLabel;
class UserProfileUI;
namespace Messages {
struct UserSimple;
}

// One of the couple.
class PartyClearUserUI : public CommonBehaviour {
    COMPONENT(PartyClearUserUI, CommonBehaviour)
public:
    void SetUserUI(const Messages::UserSimple& userSimple);

private:
    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _gradeImage;
    Ref<TextLabel> _nickNameText;
};

// Back in the room, a couple is celebrated for its party. All who were there get a box.
class PartyClearPop : public PopUpBase {
    COMPONENT(PartyClearPop, PopUpBase)
public:
    static Ref<PartyClearPop> CreatePopup(bool isWedding) {
        return CreateFrom<PartyClearPop>(isWedding ? "Popup/Wedding/WeddingClearPop"
                                                   : "Popup/LoveParty/LovePartyClearPop");
    }
    void OpenPop(int64_t eventBoxItemIndex, const Messages::UserSimple& maleUserSimple,
                 const Messages::UserSimple& femaleUserSimple);

private:
    Ref<PartyClearUserUI> _leftUserUI, _rightUserUI;
    Ref<BaseItemSlotUI_Mini> _rewardItem;
};
