/*
 * Lists the names of both camera enums in their declared order.
 */
#include "client/app/screen/UICamera.h"

DESCRIBE_ENUM(UICameraType, None, UIDefaultCamera, UIForwardCamera, UITopCamera, ObjectCamera)
DESCRIBE_ENUM(UICameraLayer, None, Default, Forward, Top)
