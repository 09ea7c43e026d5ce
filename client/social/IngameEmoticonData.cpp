/*
 * Names _ingameEmoticonArr as the described field of IngameEmoticonData.
 */
#include "client/social/IngameEmoticonData.h"

DESCRIBE(IngameEmoticonData, _ingameEmoticonArr)
