#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

class Image;
class Sprite;
class TextLabel;

// A viewer's words that pop up over the stage.
class StageShowDancerChatUIElement : public CommonBehaviour {
    COMPONENT(StageShowDancerChatUIElement, CommonBehaviour)
public:
    void Set(Vector2 pos, const Shared<Sprite>& sprite, const std::string& msg);
    Rect OverlapCheckRect() const;

private:
    Ref<RectTransform> _areaCheckRectTransform; // as large as the room that it needs
    Ref<Image> _imgThumb;
    Ref<TextLabel> _txtMsg;
};
