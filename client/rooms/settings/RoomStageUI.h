/*
 * Declares the view of one stage, which remembers its index so that the list can compare it with
 * the choice and a click can report it.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Asset.h"

class Button;
class Image;
class Sprite;
class TextLabel;

// A stage to choose.
class RoomStageUI : public CommonBehaviour {
    COMPONENT(RoomStageUI, CommonBehaviour)
public:
    void SetStageData(int stageIndex, const Shared<Sprite>& stageSprite, const std::string& stageName);
    void SetSelect(bool isSelect);
    int StageIndex() const { return _stageIndex; }

private:
    void OnClickStage();

    Ref<Image> _stageImage;
    Ref<TextLabel> _stageNameText;
    Ref<Button> _button;
    int _stageIndex = 0;
};
