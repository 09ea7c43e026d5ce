/*
 * Names the two places to which CoupleWindow ties the partners' avatars.
 */
#include "client/community/AvatarCoupleObjectController.h"

DESCRIBE(AvatarCoupleObjectController, _femaleTransform, _maleTransform)
