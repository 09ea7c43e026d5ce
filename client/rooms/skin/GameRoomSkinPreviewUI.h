#pragma once

#include "client/base/CommonBehaviour.h"

class Button;
class Image;
class Sprite;

// One of the pictures of a room that is for sale. A touch asks to see it large.
class GameRoomSkinPreviewUI : public CommonBehaviour {
    COMPONENT(GameRoomSkinPreviewUI, CommonBehaviour)
public:
    void SetPreviewUI(int index, const Shared<Sprite>& previewSprite);
    void SetSelectUI(int selectPreviewIndex);
    Event<int> OnSelectPreview;

private:
    void OnClickPreview() { OnSelectPreview(_previewIndex); }

    Ref<Image> _previewImage;
    Ref<Button> _previewButton;
    int _previewIndex = 0;
};
