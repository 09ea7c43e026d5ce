#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class TextLabel;

// Floats over a couple on the stage, and counts how often both danced a row perfectly.
class CoupleDanceSynchroPerfectCountUI : public CommonBehaviour {
    COMPONENT(CoupleDanceSynchroPerfectCountUI, CommonBehaviour)
public:
    void SetFollowTransform(const Ref<Transform>& followTransform);
    void SetCount(int count); // nothing shows for 0

protected:
    void LateUpdate() override;

private:
    void Follow();

    Ref<SceneObject> _group;
    Ref<TextLabel> _countText;
    Ref<Animator> _animator; // plays "Count" with each new one
    float _offSetY = 2;      // metres over the couple's place

    Ref<Transform> _followTransform;
};
