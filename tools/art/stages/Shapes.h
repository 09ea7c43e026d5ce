#pragma once

#include "tools/art/stages/Surface.h"

// What props are made of. All face -z and stand on their origin; discs, balls and cards lie around it.
//
//   box size=1,2,1           panel size=2,1          floor size=4,4          disc radius=3 sides=32
//   ball radius=.5           card size=1,1           turned to the viewer, for what glows
//   lathe | r y | r y …      from below; sides=12, arc=-60,60 (0 is behind), inside, flat
//   slab depth=.1 | x y | …  an outline, made thick
//   tube radius=.1,.05 | x y z | …
//   band width=.2 | x y z …  turned to the viewer, or across=1,0,0; core=.2 is white along its middle
namespace Shapes {

bool Has(std::string_view name);
bool TakesRows(std::string_view name);
std::vector<Surface> Make(const RecipeLine& line, Vector3 viewer);

} // namespace Shapes
