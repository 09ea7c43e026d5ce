#pragma once

#include "tools/art/wardrobe/Cut.h"

#include <optional>

// How parts give way to each other: hair to what is worn on the head, skirts to jackets, trousers to boots, long hair
// to a pack. The part that presses says so ("presses=cap"); the one that gives way holds its triangles once more for
// each such case.
namespace Fittings {

enum class Yielding { Nothing, Hair, Legwear };

inline const std::string Pack = "pack"; // what is carried on the back

Tags TagsOfPressing(const RecipeLine& heading);
void AddVariants(Yielding what, const Body& body, Cut& cut);
// Long hair lies between the back and a pack. That goes with any hat, so it is a cut of its own; none for short hair.
std::optional<Cut> UnderPack(const Cut& hair);
std::vector<float> BootTops();

} // namespace Fittings
