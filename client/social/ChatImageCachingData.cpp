/*
 * Describes the cached picture list and the fields of its records.
 */
#include "client/social/ChatImageCachingData.h"

DESCRIBE(ChatImageCachingData::ChatimageDataClass, Hash, Path, Key)
DESCRIBE(ChatImageCachingData, _shareImageDataList)
