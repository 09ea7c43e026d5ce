#pragma once

#include "client/app/scenes/SceneBase.h"

class ParticleSystem;
class SkeletonGraphic;
class TitleSceneUI;

// Every way out of trouble leads here, and each time the player signs in anew.
class TitleScene : public SceneBase {
    COMPONENT(TitleScene, SceneBase)
    SCENE_INFO(TitleScene, Title)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void ScreenSizeChangeCallback(float currentRatio) override {}

private:
    Task<> Open();
    void PlayMusic();

    Ref<ParticleSystem> _confettiParticle;
    Ref<TitleSceneUI> _titleUI;
    Ref<SkeletonGraphic> _logo;
};
