#pragma once

#include "engine/animation/ClipTrack.h"
#include "engine/core/Asset.h"

// Calls a handler by name: of the animated object or of the nearest one above it that has it.
struct ClipEvent {
    RECORD(ClipEvent)
    float time = 0;
    std::string call;
};

// What some objects do over time. Without a length it ends with its last key.
//
//     <AnimationClip>
//         <tracks>
//             <Item target="Title" field="CanvasGroup.alpha" keys="0: 0; 0.3: 1"/>
//             <Item target="Title" field="RectTransform.anchoredPosition" keys="0: 0 -80; 0.4 easeOutBack: 0 0"/>
//         </tracks>
//         <events><Item time="0.3" call="PlayParticle"/></events>
//     </AnimationClip>
class AnimationClip : public Asset {
public:
    RECORD(AnimationClip)

    float length = 0;
    bool isLooping = false;
    std::vector<ClipTrack> tracks;
    std::vector<ClipEvent> events; // by time

    void Prepare(const std::string& place); // after its fields were set; errors name the place
    // Within the clip, for a time that may lie beyond its end.
    float Wrap(double time) const;
    // Adds the handlers that are due from one time on to shortly before another.
    void CollectEvents(double from, double to, std::vector<std::string>& due) const;
};
