#pragma once

#include "engine/scene/Transform.h"

// Keeps something over the head of an avatar, with its face to a camera: who it is, and how it has danced.
struct HeadTracker {
    RECORD(HeadTracker)
    bool freezeX = false, freezeY = false, freezeZ = false; // it keeps its own place on that axis
    Vector3 offSet;                                         // for an avatar of its usual size

    void Follow(Transform& display, const Transform& head, const Transform& avatar) const;
    static void Face(Transform& display, const Ref<Transform>& camera); // without one it stands straight
};
