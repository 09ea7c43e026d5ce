#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/task/Task.h"
#include "engine/tween/TweenHandle.h"

class Image;
class TextCountAnimation;

// The player's level, and how a dance fills its bar: once for every level that he rises.
class ResultLevelUI : public CommonBehaviour {
    COMPONENT(ResultLevelUI, CommonBehaviour)
public:
    void Initialize(); // as before the dance
    Task<> Show(int addExp);

private:
    struct Level;
    void Fill(const Level& start, const Level& end);

    Ref<TextCountAnimation> _levelText, _levelSliderPercentText;
    Ref<Image> _levelSliderImage;
    TweenHandle _fillTween;
};
