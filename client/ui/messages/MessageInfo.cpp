/*
 * Describes both message enums by the names of their values.
 */
#include "client/ui/messages/MessageInfo.h"

DESCRIBE_ENUM(MessageBoxType, Type_None, Type_Confirm, Type_ConfirmCancel, Type_Waiting, Type_Confirm_TimeWait)
DESCRIBE_ENUM(BtnStringType, Confirm_Cancel, Yes_No, Change_Cancel)
