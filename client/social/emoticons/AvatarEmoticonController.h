#pragma once

#include "client/social/emoticons/AvatarBubble.h"

// Above an avatar: an emoticon that is being tried on.
class AvatarEmoticonController : public AvatarBubble {
    COMPONENT(AvatarEmoticonController, AvatarBubble)
public:
    void Show(int64_t costumeIndex, bool isActionEmoticonLoop); // one that moves stays as long as it moves
};
