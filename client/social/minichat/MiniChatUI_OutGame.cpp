#include "client/social/minichat/MiniChatUI_OutGame.h"

DESCRIBE(MiniChatUI_OutGame)
