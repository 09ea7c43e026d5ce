/*
 * Describes the array of dance places, the record's one listed field.
 */
#include "client/social/emoticons/IngameEmoticonData.h"

DESCRIBE(IngameEmoticonData, _ingameEmoticonArr)
