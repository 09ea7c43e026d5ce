#pragma once

#include "client/base/CommonBehaviour.h"

class Button;
class Image;
class TextLabel;

// A room skin to choose.
class RoomSkinUI : public CommonBehaviour {
    COMPONENT(RoomSkinUI, CommonBehaviour)
public:
    void SetRoomSkinUI(int64_t skinIndex);
    void SetSelectSkinUI(int64_t selectSkinIndex);

private:
    void OnClickSkin();

    Ref<Image> _skinThumbnailImage;
    Ref<TextLabel> _skinNameText;
    Ref<Button> _button;
    Ref<SceneObject> _fixMark, _freeMark; // whether those in the room can move
    int64_t _skinIndex = 0;
};
