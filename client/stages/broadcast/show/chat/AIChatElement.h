#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class LayoutElement;
class Sprite;
class TextLabel;

// A line of the viewers' chat.
class AIChatElement : public CommonBehaviour {
    COMPONENT(AIChatElement, CommonBehaviour)
public:
    void Set(const Shared<Sprite>& thumb, const std::string& nickname, const std::string& desc);
    void SetIgnore(bool ignore); // then it has no place among the lines, and isn't seen

private:
    Ref<Image> imgThumb;
    Ref<TextLabel> txtNickname, txtDesc;
    Ref<LayoutElement> layoutElement;
};
