/*
 * Shows one possible supporter, either a friend or a dancer played by the computer, and passes
 * touches on to the list controller. The two kinds fill the same widgets from different sources,
 * and the mark of selection is drawn afterwards in the same way for both. The cell does not change
 * its own mark: it waits for the controller to send it new content.
 */
#include "client/stages/story/episode/LordOfStarSupportScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/player/NpcUtility.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/story/episode/LordOfStarSupportScrollController.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(LordOfStarSupportScrollItem, _userProfileUI, _nickNameText, _supportTypeText, _gradeImage, _bgImage,
         _selectObject, OnClickSelectSupporter)

void LordOfStarSupportScrollItem::UpdateContent(const LordOfStarSupportData& supporter) {
    // A copy is kept, because a later touch has to tell the controller who was meant.
    _currentData = supporter;
    if (supporter.supportType == LordOfStarSupportType::NPC)
        ShowNpc();
    else
        ShowFriend();
    // Must follow the copy above, since it reads IsSelect from there.
    UpdateSelect();
}

void LordOfStarSupportScrollItem::ShowFriend() {
    const Messages::LordOfStarFriendUserData& user = _currentData.UserData;
    _userProfileUI->SetProfile(user, /*useLevel=*/true);
    _nickNameText->SetText(user.UserNick);
    _supportTypeText->SetText(LanguageUtility::GetDescription("friend_ui_title"));
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, user.UserGrade);
}

void LordOfStarSupportScrollItem::ShowNpc() {
    constexpr int Grade = 1; // they all have the same
    // Needs a valid row, so this may run only for the NPC type.
    const NpcCSVData& npc = *_currentData.NpcData;
    _userProfileUI->SetProfile_Custom(NpcUtility::GetSprite(npc), /*useFrame=*/true, npc.ProfileFrameIndex,
                                      /*useLevel=*/true, npc.Level);
    _nickNameText->SetText(npc.NpcName());
    _supportTypeText->SetText(LanguageUtility::GetDescription("broadcast_support"));
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, Grade);
}

void LordOfStarSupportScrollItem::UpdateSelect() {
    constexpr float FreeAlpha = 0.3f;
    // The present colour is read first, so that only its opacity changes: 1 in the team, 0.3
    // outside it.
    Color color = _bgImage->GetColor();
    color.a = _currentData.IsSelect ? 1 : FreeAlpha;
    _bgImage->SetColor(color);
    _selectObject->SetActive(_currentData.IsSelect);
}

void LordOfStarSupportScrollItem::OnClickSelectSupporter() {
    // The copy still holds the old mark. The controller asks the popup to change the team and then
    // redraws the cells, which brings the new mark back through UpdateContent.
    GetComponentInParent<LordOfStarSupportScrollController>()->SelectSupporter(_currentData);
}
