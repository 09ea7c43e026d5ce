#pragma once

#include "engine/scene/SceneObject.h"

class Image;

// An image that pulses with every beat, from the least value to the greatest and back. It becomes white.
struct AlphaAniImage {
    RECORD(AlphaAniImage)
    Ref<Image> AniImage;
    float MinAlpha = 0, MaxAlpha = 1;

    void Pulse(float quarterBeat) const;
};

// The way of a cursor, over which it runs once in every bar. It is at the perfect mark between two bars.
class BeatTrack {
public:
    BeatTrack() = default;
    BeatTrack(const Transform& start, const Transform& end, const Transform& perfect);
    void Move(Transform& cursor, float beat) const;

private:
    float _judgeMentStartPosX = 0, _judgeMentEndPosX = 0;
    float _judgeMentOffSetRate = 0; // where the perfect mark is between them
};
