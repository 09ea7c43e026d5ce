/*
 * Names the popup's panel and confirm handler for the DESCRIBE macro.
 */
#include "client/login/PermissionPopup.h"

DESCRIBE(PermissionPopup, _permissionPopup, OnClickPermissionConfirm)
