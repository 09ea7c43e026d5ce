#include "engine/animation/AnimationClip.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(ClipEvent, time, call)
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
    std::stable_sort(events.begin(), events.end(), [](const auto& a, const auto& b) { return a.time < b.time; });
    if (!events.empty()) end = std::max(end, events.back().time);
    if (length <= 0) length = end;
}

float AnimationClip::Wrap(double time) const {
    if (time < length) return static_cast<float>(time);
    return isLooping && length > 0 ? static_cast<float>(std::fmod(time, length)) : length;
}

void AnimationClip::CollectEvents(double from, double to, std::vector<std::string>& due) const {
    if (events.empty() || from >= to) return;
    bool repeats = isLooping && length > 0;
    for (double round = repeats ? std::floor(from / length) * length : 0; round < to; round += length) {
        for (const ClipEvent& event : events)
            if (round + event.time >= from && round + event.time < to) due.push_back(event.call);
        if (!repeats) break;
    }
}
