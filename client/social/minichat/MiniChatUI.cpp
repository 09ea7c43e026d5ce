#include "client/social/minichat/MiniChatUI.h"

DESCRIBE(MiniChatUI)
