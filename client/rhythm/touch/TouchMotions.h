#pragma once

#include "client/avatar/DanceMotionUtility.h"

// The moves to a song whose notes are touched: each report names the next one. They are drawn before the song, and from
// the same seed every client of a room gets the same ones. A list that is used up starts again.
class TouchMotions {
public:
    void Draw(int normalCount, int finishCount, int randomSeed);
    int Next(bool isFinish);                                     // -1 without any
    const Shared<AnimationClip>& GetClip(int motionIndex) const; // may be none

private:
    struct Moves {
        std::vector<int> indexes;
        size_t next = 0;
    };
    Moves _normal, _finish;
    std::map<int, Shared<AnimationClip>> _clips;
};
