#include "client/avatar/AvatarHud.h"

#include "client/player/grade/DancerGradeUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(AvatarHud, _nicknameText, _dancerGradeImage, ShowAvatarInfo, HideAvatarInfo)

void AvatarHud::SetAvatarInfo(const std::string& nickname, int dancerGrade) {
    _nicknameText->SetText(nickname);
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, dancerGrade);
}
