#pragma once

#include "tools/art/common/Gltf.h"
#include "tools/art/stages/Scenery.h"

// A node for each part, with a primitive for each of its materials; the light map is an image beside the others.
Gltf::File ToModel(const Scenery& scenery);

std::string NameOfPart(size_t index);
inline const std::string LightMapName = "LightMap";
