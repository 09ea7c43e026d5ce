#pragma once

#include "client/app/scenes/SceneBase.h"
#include "client/player/AccountSettingClass.h"

class Button;
class ParticleSystem;
class SkeletonGraphic;
class TitleSceneUI;

// Every way out of trouble leads here, and each time the player signs in anew.
class TitleScene : public SceneBase {
    COMPONENT(TitleScene, SceneBase)
    SCENE_INFO(TitleScene, Title)
public:
    // For developers: asks to which of the operator's server environments the next sign-in shall go. Nothing in the
    // game does.
    Task<> SelectServer();
    void SceneExit() override;
    SceneType SceneAnew() const override { return SceneType::None; }

protected:
    void Wake() override;
    void Start() override;
    void ScreenSizeChangeCallback(float currentRatio) override {}

private:
    Task<> Open();
    void PlayMusic();
    void OnClickServer(AccountSettingClass::ServerType server);

    Ref<ParticleSystem> _confettiParticle;
    Ref<TitleSceneUI> _titleUI;
    Ref<SkeletonGraphic> _logo;
    Ref<SceneObject> _selectServerUI;
    std::vector<Ref<Button>> _serverButtons; // named as their environments are
};
