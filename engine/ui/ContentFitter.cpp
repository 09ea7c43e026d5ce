/*
 * Lists the two switches of ContentFitter with their keys.
 */
#include "engine/ui/ContentFitter.h"

DESCRIBE(ContentFitter, (_fitsWidth, Key("fitsWidth")), (_fitsHeight, Key("fitsHeight")))
