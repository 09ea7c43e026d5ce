#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "protocol/Enums.h"

class AnimationClip;

// Spare: no screen uses it yet.
// Holds what is to be tried; a scene's own tools read it.
class AnimationTest : public CommonBehaviour {
    COMPONENT(AnimationTest, CommonBehaviour)
public:
    Ref<SceneObject> root;
    GenderType gender = GenderType::F;
    Color skinColor{1, 0.87058824f, 0.80784315f};
    Shared<AnimationClip> clip;
    int index = 0;
};
