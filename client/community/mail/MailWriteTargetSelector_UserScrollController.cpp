/*
 * Fills the cells from which the player picks the users to write to. UpdateContent draws the whole
 * user, RefreshContent only the mark of selection, and a touch goes to PopMailWriteTargetSelector.
 * That window keeps the selection, and the cell just shows the state it finds in its item.
 */
#include "client/community/mail/MailWriteTargetSelector_UserScrollController.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MailWriteTargetSelector_UserScrollController)
DESCRIBE(MailWriteTargetSelector_UserScrollItem)
DESCRIBE(MailWriteTargetSelector_UserScrollItemUI, _userProfileUI, _userDancerGradeImage, _userNickText,
         _coupleMarkIcon, _selectIconObject, OnClickSelect)

void MailWriteTargetSelector_UserScrollItemUI::UpdateContent(const PopMailWriteTargetSelector::Item& item) {
    _curItemInfo = item;
    const Messages::UserSimple& user = item->userInfo;
    _userProfileUI->SetProfile(user, /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_userDancerGradeImage, user.UserGrade);
    _userNickText->SetText(user.UserNick);
    const auto& partner = NetDataManager::TargetSelectorNetData().CoupleInfo();
    // Without a partner the first half is false, so the mark is hidden and nothing is read from
    // him.
    _coupleMarkIcon->SetActive(partner && partner->UserSeq == user.UserSeq);
    // Draws the mark by the same path as a later change of selection. It reads _curItemInfo, which
    // is why that is set first.
    RefreshContent();
}

void MailWriteTargetSelector_UserScrollItemUI::RefreshContent() {
    _selectIconObject->SetActive(_curItemInfo->isSelect);
}

void MailWriteTargetSelector_UserScrollItemUI::OnClickSelect() {
    GetComponentInParent<PopMailWriteTargetSelector>()->SelectUserInfo(_curItemInfo);
}
