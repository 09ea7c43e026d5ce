#pragma once

#include "engine/render/MeshRenderer.h"

// A 3D object as a lathe makes it: an outline that turns around the y axis. It fills a box from -1 to 1.
class TurnedShape : public MeshRenderer {
    COMPONENT(TurnedShape, MeshRenderer)
public:
    enum class Kind { Box, Cylinder, Ball, Gem };

protected:
    void Wake() override;

private:
    Kind _kind = Kind::Box;
    float _sparkle = 0; // how much the facets differ in brightness
};
DESCRIBED_ENUM(TurnedShape::Kind)
