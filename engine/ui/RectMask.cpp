#include "engine/ui/RectMask.h"

DESCRIBE(RectMask)
