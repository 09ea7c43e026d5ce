#pragma once

#include "client/base/UniqueRandom.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"

// What the dancers do while the audience has its moment.
class ReactionMotionController : public CommonBehaviour {
    COMPONENT(ReactionMotionController, CommonBehaviour)
public:
    void Initialize(); // loads the motions
    // Of the first three.
    void PlayReactionAnimationAll(std::vector<GameModeAvatarController::GameModeAvatarInfo>& dancers);

private:
    struct Motions {
        Shared<AnimationClip> idle;
        std::vector<Shared<AnimationClip>> reactions;
        UniqueRandom random{0, 0};

        Shared<AnimationClip> Next() { return reactions.empty() ? nullptr : reactions[random.Get()]; }
    };
    static Motions LoadMotions(GenderType gender, const char* letter);

    Motions _male, _female;
};
