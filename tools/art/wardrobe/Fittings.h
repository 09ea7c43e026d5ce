#pragma once

#include "tools/art/wardrobe/Cut.h"

// How parts give way to each other: hair to what is worn on the head, skirts to jackets, trousers to boots. The part
// that presses says so ("presses=cap"); the one that gives way holds its triangles once more for each such case.
namespace Fittings {

enum class Yielding { Nothing, Hair, Legwear };

Tags TagsOfPressing(const RecipeLine& heading);
void AddVariants(Yielding what, const Body& body, Cut& cut);
std::vector<float> BootTops();

} // namespace Fittings
