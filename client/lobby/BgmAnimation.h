#pragma once

#include "client/base/CommonBehaviour.h"

// Keeps the animation of a room below it in step with the song of the music player. In silence it goes on by itself.
class BgmAnimation : public CommonBehaviour {
    COMPONENT(BgmAnimation, CommonBehaviour)
protected:
    void Update() override;

private:
    std::string _animationStateName = "Beat";
    float _madiCount = 4; // bars for one round of it
};
