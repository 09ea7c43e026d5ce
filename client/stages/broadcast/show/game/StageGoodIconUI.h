#pragma once

#include "client/minigames/showpuzzle/LikeIconUI.h"

// Sends the viewers' "goods" for what was danced to the score. Those that still fly are missing in the next burst.
class StageGoodIconUI : public CommonBehaviour {
    COMPONENT(StageGoodIconUI, CommonBehaviour)
public:
    void SetActiveUI(bool isOn);
    // The call comes when the first one arrives, and never when no icon was free.
    void PlayGoodIconUI(int iconCount, Action<void()> directionAfterEvent);

protected:
    void Wake() override;

private:
    Ref<SceneObject> _uiGroup;
    int _spawnGoodIconCount = 20;
    Ref<LikeIconUI> _spawnGoodIconObject; // their template
    Ref<SceneObject> _spawnGoodIconParentTransform;
    Ref<Transform> _startPoint, _endPoint;
    std::vector<Ref<Transform>> _midPoints; // each one is drawn to one of them on its way
    float _spawnDelayTime = 0.1f;           // seconds from one to the next
    float _moveDurationTime = 1.5f;
    TweenEaseType _moveEaseType = TweenEaseType::linear;
    float _lightEffectTime = 0.5f, _bombEffectTime = 0.5f;
    float _iconLocalScale = 0.7f;

    std::vector<Ref<LikeIconUI>> _goodIconUIList;
};
