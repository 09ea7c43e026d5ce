#pragma once

#include "tools/art/stages/Motion.h"
#include "tools/art/stages/Surface.h"

#include <algorithm>
#include <optional>

// From where a stage is mostly seen. Cards are turned to it, and floors mirror what is seen from there.
constexpr Vector3 Viewer(0, 1.7f, -7.5f);

// Surfaces that are switched and moved together: an object in the game.
struct Part {
    bool isDecoration = false;
    std::vector<std::string> when; // the directions in which it is shown; none: always
    Motion motion;
    std::optional<Vector3> pivot; // of one that moves
    // The picture that a screen shows for each direction.
    std::vector<std::pair<std::string, const Paint*>> changes;
    bool isMapped = false;

    bool IsAlwaysThere() const { return !isDecoration && when.empty(); } // so that it may leave marks on others
    bool IsSeenInPlay() const { return when.empty() || std::ranges::find(when, "Normal") != when.end(); }
    friend bool operator==(const Part&, const Part&) = default;
};

struct Lamp {
    Vector3 position;
    Color color;
    float reach = 0;
    Vector3 direction; // none: all around
    float cone = 0;    // degrees from there to the edge of its light
    float radius = 0;  // the larger, the softer its shadows; 0: it throws none
};

// A template that is put into the stage as it is, mostly particles.
struct Effect {
    std::string name;
    Vector3 position;
    bool isMirrored = false;
    std::vector<std::string> when, bursts; // the directions during which it runs, or which set it off
};

// All that a recipe says, in the world.
struct Scenery {
    RecipeLine head;
    Color sky, ground; // the light that comes from everywhere above and below
    std::vector<Part> parts;
    std::vector<Surface> surfaces;
    std::vector<Lamp> lamps;
    std::vector<Effect> effects;
    Picture lightMap;

    const std::string& Name() const { return head.words[1]; }
};
