#include "client/player/AccountSettingClass.h"

DESCRIBE_ENUM(AccountSettingClass::ServerType, None, DEV, DEV2, DQ, LIVE, DEV_RJT, DEV_MNV, DEV3, Max)
