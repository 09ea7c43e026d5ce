#include "client/social/emoticons/ChatEmoticon.h"

DESCRIBE(ChatEmoticon)
