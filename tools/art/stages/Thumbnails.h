#pragma once

#include "tools/art/stages/Scenery.h"

#include <filesystem>

namespace Thumbnails {

// From where the recipe's heading says: eye=0,2,-6 aim=0,2,5.
Picture Take(const Scenery& scenery, int zoom = 1);
// Lays the PNG files one above the other; each is the sprite of its name. `atlas` has no extension.
void Gather(const std::vector<std::filesystem::path>& files, const std::string& atlas);

} // namespace Thumbnails

void WriteFile(const std::filesystem::path& file, const std::string& bytes); // makes its folder, too
