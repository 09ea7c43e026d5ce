/*
 * Fills the popup that celebrates a couple after its party: a profile for each partner and the box
 * they have won. OpenPop hands each user to a PartyClearUserUI, which sets picture, name and
 * dancer grade, and then looks up the box by its number.
 */
#include "client/rooms/modes/couple/party/PartyClearPop.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using Messages::UserSimple;

DESCRIBE(PartyClearUserUI, _userProfileUI, _gradeImage, _nickNameText)
DESCRIBE(PartyClearPop, _leftUserUI, _rightUserUI, _rewardItem)

void PartyClearUserUI::SetUserUI(const UserSimple& userSimple) {
    _userProfileUI->SetProfile(userSimple, /*useLevel=*/true);
    _nickNameText->SetText(userSimple.UserNick);
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, userSimple.UserGrade);
}

// A box that the tables don't know leaves the slot empty.
void PartyClearPop::OpenPop(int64_t eventBoxItemIndex, const UserSimple& maleUserSimple,
                            const UserSimple& femaleUserSimple) {
    PopUpBase::OpenPop();
    // The man is always on the left and the woman on the right, so the order of the arguments
    // matters.
    _leftUserUI->SetUserUI(maleUserSimple);
    _rightUserUI->SetUserUI(femaleUserSimple);
    // The lookup gives something that tests false for an unknown number, and the slot is then
    // cleared explicitly, so no earlier item stays in it.
    if (auto box = ObtainTableUtility::GetObtainItemTableData(ObtainType::Item_Event_Box, eventBoxItemIndex))
        _rewardItem->SetItemData(box, /*useOptionIconBtn=*/true);
    else
        _rewardItem->SetItemData_Empty();
}
