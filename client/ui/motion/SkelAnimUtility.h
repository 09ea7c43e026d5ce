#pragma once

#include "engine/animation/SkeletonGraphic.h"

// Figures of the 2D interface. Nothing happens when the graphic is missing; its colour, speed and events are its own. A
// blend is the time in seconds in which the new animation takes over.
namespace SkelAnimUtility {

void SetAnimation(const Ref<SkeletonGraphic>& graphic, std::string_view animationName, bool loop, float blend = 0);
void AddAnimation(const Ref<SkeletonGraphic>& graphic, std::string_view animationName, bool loop, float blend = 0);
// Seconds at the speed of the graphic; 0 when it has no such animation.
float GetAnimationTime(const Ref<SkeletonGraphic>& graphic, std::string_view animationName);

} // namespace SkelAnimUtility
