#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class TextLabel;

// The name and the grade of a dancer, where AvatarCanvas would be too much.
class AvatarHud : public CommonBehaviour {
    COMPONENT(AvatarHud, CommonBehaviour)
public:
    void SetAvatarInfo(const std::string& nickname, int level, int dancerGrade);
    void ShowAvatarInfo() { GetObject().SetActive(true); }
    void HideAvatarInfo() { GetObject().SetActive(false); }

private:
    Ref<TextLabel> _nicknameText, _levelText;
    Ref<Image> _dancerGradeImage;
};
