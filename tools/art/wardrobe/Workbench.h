#pragma once

#include "tools/art/wardrobe/Cut.h"
#include "tools/art/wardrobe/Swatches.h"

// A loft that lies around a place of the body.
struct Layer {
    Loft loft;
    Place place = Place::Torso;
    int shape = 0;

    // With room to spare at its ends and edges, where one might look in.
    bool Encloses(Vector3 local) const;
};

// What the tailors of lofts and sweeps share while they make one cut.
struct Workbench {
    static constexpr float Density = 10; // pixels of paint for a centimetre, where the sheet has room for them

    const Body& body;
    Swatches& swatches;
    float tolerance;
    Cut cut;
    int shape = 0;
    std::vector<Layer> layers;
    Layer cloth;        // the last loft, for what lies on it
    std::string fringe; // the outlines of the locks before the face

    float ToleranceFor(const RecipeLine& line) const { return tolerance * line.Number("coarse", 1); }
    // The vertices come with the local place and normal of each point of the shape. Those without weights get the ones
    // of their place.
    void Add(const RecipeLine& line, std::vector<CutVertex> vertices, const std::vector<std::array<int, 3>>& triangles);
};
