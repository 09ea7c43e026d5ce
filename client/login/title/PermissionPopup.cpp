/*
 * Ties the popup's object to a confirm click that only hides it.
 */
#include "client/login/title/PermissionPopup.h"

DESCRIBE(PermissionPopup, _permissionPopup, OnClickPermissionConfirm)
