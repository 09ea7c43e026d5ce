/*
 * Loads one dance idle and up to nine reaction clips for each of two genders, and plays them on
 * the dancers during the audience's moment. Initialize has to come first: before it both sets are
 * empty and Next() gives null. A reaction that starts is followed by the idle in the animator's
 * queue.
 */
#include "client/stages/broadcast/show/game/ReactionMotionController.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/core/Format.h"

DESCRIBE(ReactionMotionController)

void ReactionMotionController::Initialize() {
    _male = LoadMotions(GenderType::M, "m");
    _female = LoadMotions(GenderType::F, "f");
}

ReactionMotionController::Motions ReactionMotionController::LoadMotions(GenderType gender, const char* letter) {
    constexpr int ReactionCount = 9;
    auto load = [gender](const std::string& name) {
        return AvatarUtility::GetAvatarAnimationClip(gender, name, AvatarUtility::AnimationSubFolderType::DefaultMotion,
                                                     /*isDefaultResource=*/false);
    };
    Motions motions{.idle = load(Format("animation_{0}_dance_idle01", letter))};
    // Clips that don't load are left out, so the list has no null entries and can be shorter than
    // nine.
    for (int number = 1; number <= ReactionCount; ++number)
        if (auto clip = load(Format("animation_{0}_reaction{1:00}", letter, number))) motions.reactions.push_back(clip);
    // Has to follow the loop: the range is the number of clips found, and Next() uses the draw as
    // an index.
    motions.random = UniqueRandom(0, static_cast<int>(motions.reactions.size()));
    return motions;
}

void ReactionMotionController::PlayReactionAnimationAll(
    std::vector<GameModeAvatarController::GameModeAvatarInfo>& dancers) {
    constexpr size_t DancerCount = 3;
    // first() must not ask for more than there are, so two dancers give two.
    for (auto& dancer : std::span(dancers).first(std::min(dancers.size(), DancerCount))) {
        dancer.ClearWaitTransitionCor();
        Ref<AvatarController> avatar = dancer.GameModeAvatar.Value();
        if (!avatar) continue;
        // Dancers of one gender draw from the same UniqueRandom.
        Motions& motions = dancer.GamelobbyAvatarData.userData.Gender == GenderType::M ? _male : _female;
        // Without a reaction he goes on with what he does.
        if (avatar->AvatarAnimator()->CrossFade(motions.Next(), /*blendTime=*/0))
            avatar->AvatarAnimator()->CrossFadeQueued(motions.idle, CommonAnimation::DEFAULT_BLEND_TIME);
    }
}
