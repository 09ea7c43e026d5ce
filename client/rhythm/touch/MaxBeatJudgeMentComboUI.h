#pragma once

#include "client/rhythm/touch/TouchComboUI.h"
#include "engine/tween/TweenHandle.h"

class CanvasGroup;
class Image;
class Sprite;

struct MaxBeatJudgeMentSpriteInfo {
    RECORD(MaxBeatJudgeMentSpriteInfo)
    Judgement judgement{};
    Shared<Sprite> JudgeMentSprite;
};

// What the last falling note was worth, and the run.
class MaxBeatJudgeMentComboUI : public TouchComboUI {
    COMPONENT(MaxBeatJudgeMentComboUI, TouchComboUI)
public:
    void SetJudgeMentCombo(Judgement judgement, int comboCount) override;
    void HideRun(); // until the next note has been judged

protected:
    void ShowEffects(int comboCount) override;
    void HideParts() override;

private:
    Ref<CanvasGroup> _run;
    TweenHandle _hiding, _celebration;
    Ref<SceneObject> _judgeMent; // moves and goes by itself
    Ref<Image> _judgeMentImage;
    std::vector<MaxBeatJudgeMentSpriteInfo> _judgeMentSpriteInfo;
    std::vector<int> _centerComboEffectCount; // runs that are celebrated in the middle of the screen
    Ref<SceneObject> _centerCombo;
    Ref<TextLabel> _centerComboEffectText;
};
