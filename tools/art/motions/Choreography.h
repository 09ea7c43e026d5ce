#pragma once

#include "tools/art/motions/Space.h"
#include "tools/art/motions/Track.h"

#include <map>

template <class T> struct Sided {
    T left, right;

    T& operator[](Side side) { return side == Side::Left ? left : right; }
    const T& operator[](Side side) const { return side == Side::Left ? left : right; }
};

struct HandShape {
    std::array<float, Skeleton::FingerCount> curls = {}; // 1 is a fist
    float spread = 0;
};

// As for the left arm.
struct ArmKey {
    // What the wrist's place counts from, and moves with.
    enum class Anchor { Shoulder, Level, Head, Hips, Thigh, Room };

    Anchor anchor = Anchor::Shoulder;
    Vector3 wrist;
    Vector3 elbow, palm;            // where they point
    std::optional<Vector3> fingers; // without it, the hand goes on from the forearm by `bend`
    float bend = 0, shrug = 0;
    bool isSweeping = false; // the arm stays long on its way here
    HandShape hand;
};

// As for the left foot, from the place where the dancer is on the key's beat.
struct FootKey {
    Vector3 ball; // above the floor it goes along with the body
    float turnOut = 0, heel = 0, kneeOut = 0;
    bool staysPut = false; // only heel and knee move
    bool glides = false;   // isn't lifted on its way here
};

// A sine that is added to what the keys say.
struct Swing {
    enum class Part { Shift, Hips, Chest, Head, Hand, Wrist, Shoulder };
    using Target = std::pair<Part, Side>; // what has no side is on the left

    float from = 0, to = 0, every = 1, phase = 0;
    std::map<Target, Vector3> amplitudes;
};

struct Jump {
    float takeOff = 0, landing = 0, height = 0;
};

// All that a recipe says of one figure's motion.
struct Choreography {
    Track<Vector3> place;
    Track<float> turn, bounce;
    Track<Vector3> shift, hips, chest, head;
    Sided<Track<ArmKey>> arms;
    Sided<Track<FootKey>> feet;
    Track<std::string> mood;
    std::vector<Swing> swings;
    std::vector<Jump> jumps;

    Placement FrameAt(float beat) const; // the spot of the floor that the dancer is on, and where she faces
    Vector3 SwingAt(float beat, Swing::Part part, Side side = Side::Left) const;
    float FlightAt(float beat) const;  // the height of the whole figure
    float CrouchAt(float beat) const;  // how far the hips sink before and after a jump
    float StretchAt(float beat) const; // 1 while the toes are pointed for a jump
};
