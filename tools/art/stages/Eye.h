#pragma once

#include "tools/art/stages/Tracer.h"

// Sees a lit scenery as the game draws it, but needs no graphics card: for what floors mirror, and for thumbnails.
class Eye {
public:
    enum class Sees { WhatStays, Play };
    Eye(const Scenery& scenery, Sees sees);

    Color See(Vector3 from, Vector3 direction) const;
    Picture Photograph(Vector3 from, Vector3 aim, float fieldOfView, int width, int height) const;

private:
    Color ColorOf(const Tracer::Hit& hit) const; // multiplied by its alpha

    const Scenery& _scenery;
    Tracer _solid, _seeThrough;
};
