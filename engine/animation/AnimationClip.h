#pragma once

#include "engine/animation/BoneTrack.h"
#include "engine/animation/ClipEvent.h"
#include "engine/animation/ClipTrack.h"
#include "engine/core/Asset.h"

// What some objects do over time. Without a length it ends with its last key. An event calls the handler of that name:
// of the animated object, or of the nearest one above it that has it.
//
//     <AnimationClip>
//         <tracks>
//             <Item target="Title" field="CanvasGroup.alpha" keys="0: 0; 0.3: 1"/>
//             <Item target="Title" field="RectTransform.anchoredPosition" keys="0: 0 -80; 0.4 easeOutBack: 0 0"/>
//         </tracks>
//         <events><Item time="0.3" name="PlayParticle"/></events>
//     </AnimationClip>
class AnimationClip : public Asset {
public:
    RECORD(AnimationClip)

    float length = 0;
    bool isLooping = false;
    std::vector<ClipTrack> tracks;
    std::vector<ClipEvent> events;
    std::vector<BoneTrack> bones; // only of a clip from a model's file

    void Prepare(const std::string& place); // after its fields were set; errors name the place
    // Within the clip, for a time that may lie beyond its end.
    float Wrap(double time) const;
};
