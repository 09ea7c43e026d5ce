#include "client/social/minichat/MiniChatCoupleAccessUI.h"

DESCRIBE(MiniChatCoupleAccessUI)
