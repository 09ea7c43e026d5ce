#pragma once

#include "engine/animation/ClipEvent.h"
#include "engine/core/Asset.h"
#include "engine/core/Describe.h"
#include "engine/render/Sprite.h"

struct SkeletonAnimation {
    RECORD(SkeletonAnimation)
    std::string name;
    std::vector<Shared<Sprite>> frames;
    std::vector<ClipEvent> events;
    float duration = 0; // seconds; without it the frames follow each other at the speed of the data
};

struct SkeletonMix {
    RECORD(SkeletonMix)
    std::string from, to;
    float duration = 0;
};

// The animations of a figure: what SkeletonGraphics show.
//
//     <SkeletonData framesPerSecond="12">
//         <animations>
//             <Item name="start" frames="Logo/start0 Logo/start1 Logo/start2"/>
//             <Item name="idle" frames="Logo/idle0 Logo/idle1"/>
//         </animations>
//     </SkeletonData>
class SkeletonData : public Asset {
public:
    RECORD(SkeletonData)

    float framesPerSecond = 24;
    std::vector<SkeletonAnimation> animations;
    std::vector<SkeletonMix> mixes;

    void Prepare(const std::string& place); // after its fields were set
    const SkeletonAnimation* Find(std::string_view name) const;
    // How long one animation fades into another, for all who use these data. 0 unless it was set.
    float Mix(std::string_view from, std::string_view to) const;
    void SetMix(std::string_view from, std::string_view to, float seconds);
};
