#pragma once

#include "client/base/CommonBehaviour.h"

class TextLabel;

// A prize of the game, which can be lit.
class ScissorsRockPaperRewardUI : public CommonBehaviour {
    COMPONENT(ScissorsRockPaperRewardUI, CommonBehaviour)
public:
    void SetActiveBoard(bool isLit) { _boardOnImage->SetActive(isLit); }
    void SetBoardQtyText(int qty);

private:
    Ref<SceneObject> _boardOnImage;
    Ref<TextLabel> _boardQtyText;
};
