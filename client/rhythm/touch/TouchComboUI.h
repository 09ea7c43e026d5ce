#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "protocol/Enums.h"

class TextCountAnimation;
class TextLabel;

// The run of Great and Perfect, with moments to celebrate. As long as everything was Perfect the number is golden; as
// long as the run has never broken it has another colour than later. An effect is an object that moves when it is
// switched on.
class TouchComboUI : public CommonBehaviour {
    COMPONENT(TouchComboUI, CommonBehaviour)
public:
    void SetEnableUI(bool enable);
    virtual void SetJudgeMentCombo(Judgement judgement, int comboCount); // after each note; Invalid hides the run

protected:
    void Wake() override;
    virtual void ShowEffects(int comboCount);
    virtual void HideParts(); // until the next note is judged

    // Shows the moment again when the count is one of those.
    void ShowMoment(const std::vector<int>& counts, int comboCount, SceneObject& effect, TextLabel& text) const;
    static void Restart(SceneObject& effect);

private:
    void CheckCombo(Judgement judgement, int comboCount);
    Color GetComboColor() const;

    Ref<SceneObject> _uiGroup, _comboUIGroup;
    Ref<TextCountAnimation> _comboTextCountAnimation;
    Color _allPerfectComboColor, _allComboColor, _defaultComboColor;
    int _comboOverCheckValue = 99;
    Ref<SceneObject> _comboOverEffect; // for each note of a run above that
    std::vector<int> _nComboEffectCount;
    Ref<SceneObject> _nComboEffect;
    Ref<TextLabel> _nComboEffectText;

    bool _isAllPerfectCombo = true, _isAllCombo = true;
};
