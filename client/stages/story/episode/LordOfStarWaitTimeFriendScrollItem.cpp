/*
 * Draws one resting friend and hands a tap on the item to the list's controller. Both the tap and
 * the end of the countdown go to the parent, which owns the task and the data.
 */
#include "client/stages/story/episode/LordOfStarWaitTimeFriendScrollItem.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/story/episode/LordOfStarWaitTimeFriendScrollController.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(LordOfStarWaitTimeFriendScrollItem, _userProfileUI, _nickNameText, _remainTimeText, _gradeImage, _itemSlot,
         OnClickUseItem)

void LordOfStarWaitTimeFriendScrollItem::UpdateContent(const Messages::LordOfStarFriendUserData& user) {
    // Kept for OnClickUseItem, which gets no argument. It has to change with each content the cell
    // is given, or the item would go to another friend.
    _userSeq = user.UserSeq;
    _nickNameText->SetText(user.UserNick);
    _userProfileUI->SetProfile(user, /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, user.UserGrade);
    _itemSlot->SetItemData(ObtainTableUtility::GetObtainItemTableData(ItemGlobalFuncType::Item_Friend_Reset_Ticket));
    // When the time is up the whole list is loaded again, not just this cell, so the empty sign is
    // brought up to date too.
    Countdown::Show(*_remainTimeText, {.end = DateTime(user.AvailableTime),
                                       .keys = {"event_mission_time_1", "event_mission_time_2", "event_mission_time_3",
                                                "event_mission_time_4"},
                                       .onEnd = {&*GetComponentInParent<LordOfStarWaitTimeFriendScrollController>(),
                                                 &LordOfStarWaitTimeFriendScrollController::LoadData}});
}

void LordOfStarWaitTimeFriendScrollItem::OnClickUseItem() {
    GetComponentInParent<LordOfStarWaitTimeFriendScrollController>()->AskUseItem(_userSeq);
}
