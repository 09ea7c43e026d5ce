#pragma once

#include "client/base/DontDestroyOnLoadObject.h"

// The windows in which players talk, in every scene.
class ChatManager : public DontDestroyOnLoadObject<ChatManager> {
    COMPONENT(ChatManager, DontDestroyOnLoadObject<ChatManager>)
public:
    void DeactivaAllChat();
    // The emoticons that a dancer can send during a dance.
    void SetActivePopChatInGameEmoticon(bool enable, Action<void()> onTouch);
};
