#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class Animator;
class Image;
class TextLabel;

// The card with which a dance begins: which song, and which mode.
class IntroTitleUI : public CommonBehaviour {
    COMPONENT(IntroTitleUI, CommonBehaviour)
public:
    void IntroTitleUIDirectionStart(int musicIndex, GameCategory gameCategory, Gamemode gamemode, bool isShowDancer);

protected:
    void Wake() override;

private:
    Ref<SceneObject> _uiGroup; // the animation shows it
    Ref<TextLabel> _gameModeGroupTitleText, _noteTypeDifficultyText, _musicNameAndArtistText, _bpmText, _musicTimeText;
    Ref<Image> _categoryImage;
    Ref<SceneObject> _showDancerBarGroup; // makes it look like a broadcast
    Ref<Animator> _animator;
    std::string _animationStateName;
};
