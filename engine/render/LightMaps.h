#pragma once

#include "engine/core/Describe.h"
#include "engine/render/Texture.h"

// Light and shade that were worked out beforehand. A pixel holds half the root of the light, so that there are fine
// steps in the dark and room for four times white: mid grey leaves a surface as it is.
struct LightMap {
    Shared<Texture> color;
    Shared<Texture> direction; // for shaders that bend normals; ours don't
};

// Those of the scene. A renderer names its own by its place in this list.
namespace LightMaps {

void Set(std::vector<LightMap> maps);
const LightMap* At(int index); // none outside the list

} // namespace LightMaps
