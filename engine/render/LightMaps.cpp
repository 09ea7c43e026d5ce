/*
 * Holds the scene's list; pointers from At last until the next Set.
 */
#include "engine/render/LightMaps.h"

static std::vector<LightMap> maps;

void LightMaps::Set(std::vector<LightMap> newMaps) { maps = std::move(newMaps); }

const LightMap* LightMaps::At(int index) { return index >= 0 && index < std::ssize(maps) ? &maps[index] : nullptr; }
