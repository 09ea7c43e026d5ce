#pragma once

#include "client/avatar/AvatarManager.h"

class AnimationClip;
class Renderer;
class Texture;

struct TestRidingTextures {
    RECORD(TestRidingTextures)
    Shared<Texture> main, mask;
};

// Spare: no screen uses it yet.
// Tries the colours and pictures of something to ride on, with an avatar on it.
class TestRidingObject : public CommonBehaviour {
    COMPONENT(TestRidingObject, CommonBehaviour)
public:
    void SetMaskColors();
    void SetTextures(int pair); // from 0 on

protected:
    void Start() override;
    void OnDestroyed() override;

private:
    void TakeAvatar();

    Ref<Renderer> _renderer;
    Color _maskRColor, _maskGColor, _maskBColor;
    std::vector<TestRidingTextures> _textures;

    GenderType _gender = GenderType::F;
    Ref<SceneObject> _avatarParent;
    Shared<AnimationClip> _clip; // may be none
    AvatarManager::Loan _avatar;

    Ref<SceneObject> _particleObject, _leftObject, _rightObject, _particleParent, _leftParent, _rightParent;
};
