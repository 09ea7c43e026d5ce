/*
 * Hangs the name tag of a ring below its own object, after removing the one shown before. _tag
 * stays null when there is nothing to show.
 */
#include "client/community/CoupleNameTag.h"

#include "client/community/CoupleStoreUtility.h"
#include "engine/scene/ObjectTemplate.h"

DESCRIBE(CoupleNameTag)

void CoupleNameTag::Show(int64_t ringIndex) {
    if (_tag) Destroy(_tag);
    _tag = nullptr;
    if (ringIndex <= CoupleStoreUtility::DEFAULT_COUPLECOSTUME_RING) return;
    if (Shared<ObjectTemplate> tag = CoupleStoreUtility::GetCoupleRingNameTag(ringIndex))
        _tag = &Instantiate(*tag, &GetObject());
}
