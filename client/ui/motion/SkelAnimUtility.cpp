/*
 * Passes animation requests on to a skeleton graphic if there is one, and works out how long an
 * animation takes on it.
 */
#include "client/ui/motion/SkelAnimUtility.h"

#include "engine/core/Clock.h"

void SkelAnimUtility::SetAnimation(const Ref<SkeletonGraphic>& graphic, std::string_view animationName, bool loop,
                                   float blend) {
    if (graphic) graphic->SetAnimation(animationName, loop, blend);
}

void SkelAnimUtility::AddAnimation(const Ref<SkeletonGraphic>& graphic, std::string_view animationName, bool loop,
                                   float blend) {
    if (graphic) graphic->AddAnimation(animationName, loop, blend);
}

float SkelAnimUtility::GetAnimationTime(const Ref<SkeletonGraphic>& graphic, std::string_view animationName) {
    if (!graphic || !graphic->Data()) return 0;
    const SkeletonAnimation* animation = graphic->Data()->Find(animationName);
    // An animation of 3 seconds at a time scale of 1.5 takes 2.
    return animation ? animation->duration / graphic->TimeScale() : 0;
}
