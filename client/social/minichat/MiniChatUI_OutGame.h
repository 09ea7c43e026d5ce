#pragma once

#include "client/social/minichat/MiniChatUI.h"

class MiniChatUI_OutGame : public MiniChatUI {
    COMPONENT(MiniChatUI_OutGame, MiniChatUI)
public:
    void ActiveButtonGroup(bool isActive) {}
};
