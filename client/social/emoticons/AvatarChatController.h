#pragma once

#include "client/social/emoticons/AvatarBubble.h"

class TextLabel;

// Above an avatar: what its player says in a room or during a dance. The newest counts.
class AvatarChatController : public AvatarBubble {
    COMPONENT(AvatarChatController, AvatarBubble)
public:
    void Show(const std::string& message);
    void Show(int64_t costumeIndex); // an emoticon; anything else hides what is there

private:
    Ref<SceneObject> _messageGroupObject;
    Ref<TextLabel> _chatMessageText;
};
