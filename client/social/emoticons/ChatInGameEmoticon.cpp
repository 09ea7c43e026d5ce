#include "client/social/emoticons/ChatInGameEmoticon.h"

DESCRIBE(ChatInGameEmoticon)
