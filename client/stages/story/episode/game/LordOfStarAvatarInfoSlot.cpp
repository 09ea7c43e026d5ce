/*
 * Draws one place of a team in one of two looks, empty with a text or filled with a person.
 * ClearUI sets the first and ShowPerson the second, and both switch the same five widgets, so
 * either can follow the other without a reset between them. Both ways of setting a person fill the
 * profile first and end in ShowPerson, except that a missing NPC row leaves the place empty.
 */
#include "client/stages/story/episode/game/LordOfStarAvatarInfoSlot.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/player/NpcUtility.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/story/episode/LordOfStarSupportData.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(LordOfStarAvatarInfoSlot, _bgImage, _bgSprite, _emptyText, _avatarNickName, _avatarProfile, _avatarGrade)

void LordOfStarAvatarInfoSlot::Open() { _bgImage->GetObject().SetActive(true); }

void LordOfStarAvatarInfoSlot::ClearUI(bool isEmpty) {
    // Entry 1 is the background without a person, entry 0 the one with. at() throws if the list is
    // shorter.
    _bgImage->SetSprite(_bgSprite.at(1));
    _emptyText->SetText(LanguageUtility::GetDescription(isEmpty ? "lordofstar_friend_des2" : "lordofstar_friend_des1"));
    _emptyText->GetObject().SetActive(true);
    _avatarNickName->GetObject().SetActive(false);
    _avatarGrade->GetObject().SetActive(false);
    _avatarProfile->GetObject().SetActive(false);
}

void LordOfStarAvatarInfoSlot::SetAvatarProile(const LordOfStarSupportData& support) {
    if (support.supportType == LordOfStarSupportType::NPC) return SetAvatarProile(support.NpcData);
    _avatarProfile->SetProfile(support.UserData, /*useLevel=*/true);
    ShowPerson(support.UserData.UserNick, support.UserData.UserGrade);
}

void LordOfStarAvatarInfoSlot::SetAvatarProile(const TableRow<NpcCSVData>& npcData) {
    // Clearing first settles the case of a missing row: the function can return at once, and
    // nothing of an earlier person stays visible.
    ClearUI(/*isEmpty=*/true);
    if (!npcData) return;
    NpcUtility::ShowProfile(*_avatarProfile, *npcData, npcData->ProfileFrameIndex);
    ShowPerson(npcData->NpcName(), npcData->DancerGrade);
}

void LordOfStarAvatarInfoSlot::ShowPerson(const std::string& name, int grade) {
    _bgImage->SetSprite(_bgSprite.at(0));
    _emptyText->GetObject().SetActive(false);
    _avatarNickName->SetText(name);
    _avatarNickName->GetObject().SetActive(true);
    _avatarProfile->GetObject().SetActive(true);
    DancerGradeUtility::SetSpriteDancerGrade(_avatarGrade, grade);
    _avatarGrade->GetObject().SetActive(true);
}
