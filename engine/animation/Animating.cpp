#include "engine/animation/Animating.h"

#include "engine/core/Clock.h"
#include "engine/core/Errors.h"
#include "engine/tween/TweenRunner.h"

namespace {

std::vector<IAnimated*> all; // in the order in which they were enabled; removed ones leave a gap until the next step

} // namespace

void Animating::Add(IAnimated& animated) { all.push_back(&animated); }
void Animating::Remove(IAnimated& animated) { std::replace(all.begin(), all.end(), &animated, (IAnimated*)nullptr); }

void Animating::StepAll() {
    std::erase(all, nullptr);
    for (size_t i = 0; i < all.size(); ++i)
        if (IAnimated* animated = all[i]) Errors::Guard("an animation", [&] { animated->Animate(); });
}

float Animating::DeltaTime(bool isRealTime, int64_t beginFrame) {
    if (beginFrame == Clock::FrameCount() || TweenRunner::Instance().IsFirstFrameOfScene()) return 0;
    return isRealTime ? Clock::UnscaledDeltaTime() : Clock::DeltaTime();
}
