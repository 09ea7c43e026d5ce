#pragma once

#include "tools/art/common/Sweep.h"

// The paint of a lock of hair, 2 to each side of x = 0 and its length downward: from the colour of the roots to that of
// the tips, dark edges, fine strands, and its piece of the band of light around the head.
std::string PaintLock(const RecipeLine& line, const Sweep& lock, unsigned number);
