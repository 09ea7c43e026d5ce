#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class TextLabel;

// The card with which the practice dance begins.
class RehearsalIntroTitleUI : public CommonBehaviour {
    COMPONENT(RehearsalIntroTitleUI, CommonBehaviour)
public:
    void IntroTitleUIDirectionStart(int musicIndex, Action<void()> endAnimationCallback);

protected:
    void Wake() override;

private:
    void AnimationEndEvent(); // called by the animation

    Ref<SceneObject> _uiGroup; // the animation shows it
    Ref<TextLabel> _gameModeGroupTitleText, _musicNameAndArtistText;
    Ref<Animator> _animator;
    std::string _animationStateName;
    Action<void()> _endAnimationCallback;
};
