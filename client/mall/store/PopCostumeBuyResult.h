#pragma once

#include "client/ui/PopUpBase.h"

class CanvasGroup;
class TextCountAnimation;

// Tells in passing how many shopping points a purchase has brought.
class PopCostumeBuyResult : public PopUpBase {
    COMPONENT(PopCostumeBuyResult, PopUpBase)
public:
    static Ref<PopCostumeBuyResult> CreatePopup() {
        return CreateFrom<PopCostumeBuyResult>("Popup/Store/PopCostumeBuyResult");
    }
    void Open(int fashionPoint, int point);                               // without any it closes at once
    void ClosePopUp(bool isUnconditional) override { _clickSkip = true; } // it goes as it came

private:
    Task<> ResultAnimation();
    Task<> Fade(float from, float to, float seconds);

    Ref<SceneObject> _shoppingPointObject;
    Ref<TextCountAnimation> _pointText;
    Ref<CanvasGroup> _fadeGroup;
    float _waitTime = 1.5f, _appearTime = 0.15f, _disappearTime = 0.3f; // seconds
    bool _clickSkip = false;
};
