#include "client/social/minichat/ChatMacro.h"

DESCRIBE(ChatMacro)
