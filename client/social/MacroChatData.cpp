/*
 * Describes a macro's index, text and motion, and the list of macros.
 */
#include "client/social/MacroChatData.h"

DESCRIBE(MacroChatData::MacroData, MacroIndex, MacroText, MotionIndex)
DESCRIBE(MacroChatData, _macroChatList)
