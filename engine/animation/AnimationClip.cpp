/*
 * Gets a clip ready for playing: it prepares the tracks, works out the length, and maps a running
 * time to a place within the clip.
 */
#include "engine/animation/AnimationClip.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE_ASSET(AnimationClip, length, (isLooping, Key("loop")), tracks, events)

void AnimationClip::Prepare(const std::string& place) {
    float end = 0;
    for (ClipTrack& track : tracks) {
        try {
            track.Prepare();
        } catch (const std::exception& error) {
            throw TemplateError(place + ": track \"" + track.target + "\" " + track.field + ": " + error.what());
        }
        end = std::max(end, track.Length());
    }
    for (const BoneTrack& bone : bones) end = std::max(end, bone.Length());
    for (const ClipEvent& event : events) end = std::max(end, event.time);
    // A length that was given stays, even if keys or events lie beyond it.
    if (length <= 0) length = end;
}

float AnimationClip::Wrap(double time) const {
    if (time < length) return static_cast<float>(time);
    // At a length of 2, time 5 becomes 1 in a looping clip and 2 in another. A looping clip at
    // exactly 2 is back at 0.
    return isLooping && length > 0 ? static_cast<float>(std::fmod(time, length)) : length;
}
