#pragma once

#include "tools/art/wardrobe/Workbench.h"

// Trunk, arms and legs are divided into bands, which have tags: "arm4". A part covers those that it encloses all round,
// and skin, socks and what else lies "under" is left out where another part does. The bands "hem…" are covered by
// jackets that are wide enough for a waistband, which they hide in the same way.
namespace Zones {

Tags CoveredBy(const std::vector<Layer>& layers, const Body& body);
void MarkHidden(Cut& cut);

} // namespace Zones
