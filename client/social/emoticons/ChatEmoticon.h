#pragma once

#include "client/base/CommonBehaviour.h"

// The emoticons that the player owns.
class ChatEmoticon : public CommonBehaviour {
    COMPONENT(ChatEmoticon, CommonBehaviour)
public:
    void OpenUI(bool isInGameMiniPop) {}
    void CloseUI() {}
    bool IsOpen() const { return false; }
    // The one whose preview is open, and so would be sent; 0: none.
    int64_t CurrentEmoticonIndex() const { return 0; }
};
