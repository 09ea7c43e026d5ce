/*
 * Looks up animations and fades by name and works out durations that the data leave open. Prepare
 * has to run before the durations are used.
 */
#include "engine/animation/SkeletonData.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(SkeletonAnimation, name, frames, events, duration)
DESCRIBE(SkeletonMix, from, to, duration)
DESCRIBE_ASSET(SkeletonData, framesPerSecond, animations, mixes)

void SkeletonData::Prepare(const std::string& place) {
    if (framesPerSecond <= 0) throw TemplateError(place + ": framesPerSecond must be more than 0");
    // 24 frames at 12 a second last 2 seconds; without frames the duration is 0.
    for (SkeletonAnimation& animation : animations)
        if (animation.duration <= 0) animation.duration = static_cast<float>(animation.frames.size()) / framesPerSecond;
}

const SkeletonAnimation* SkeletonData::Find(std::string_view name) const {
    auto found = std::find_if(animations.begin(), animations.end(), [&](const auto& a) { return a.name == name; });
    // Points into the vector, so adding or removing animations can leave it dangling.
    return found == animations.end() ? nullptr : &*found;
}

static auto FindMix(auto& mixes, std::string_view from, std::string_view to) {
    return std::find_if(mixes.begin(), mixes.end(), [&](const SkeletonMix& m) { return m.from == from && m.to == to; });
}

float SkeletonData::Mix(std::string_view from, std::string_view to) const {
    auto found = FindMix(mixes, from, to);
    return found == mixes.end() ? 0 : found->duration;
}

void SkeletonData::SetMix(std::string_view from, std::string_view to, float seconds) {
    auto found = FindMix(mixes, from, to);
    // A known pair is changed in place: a second entry for it would never be found, as the search
    // stops at the first.
    if (found == mixes.end())
        mixes.push_back({std::string(from), std::string(to), seconds});
    else
        found->duration = seconds;
}
