#pragma once

#include "client/base/CommonBehaviour.h"

// Four emoticons within reach during a dance.
class ChatInGameEmoticon : public CommonBehaviour {
    COMPONENT(ChatInGameEmoticon, CommonBehaviour)
public:
    void OpenUI(Action<void()> onTouchEmoticon) {}
    void CloseUI() {}
};
