/*
 * Fills the labels and the grade image of a dancer; the level goes through the text
 * "avatar_hud_level", so the wording around the number comes from the language data.
 */
#include "client/avatar/AvatarHud.h"

#include "client/app/language/LanguageUtility.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(AvatarHud, _nicknameText, _levelText, _dancerGradeImage, ShowAvatarInfo, HideAvatarInfo)

void AvatarHud::SetAvatarInfo(const std::string& nickname, int level, int dancerGrade) {
    _nicknameText->SetText(nickname);
    _levelText->SetText(LanguageUtility::GetDescriptionFormat("avatar_hud_level", level));
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, dancerGrade);
}
