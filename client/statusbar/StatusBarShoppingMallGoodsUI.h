#pragma once

#include "client/statusbar/StatusBarGoodsUI.h"

// What the player can pay with in the costume mall: fashion, too, of which there is none so far.
class StatusBarShoppingMallGoodsUI : public StatusBarGoodsUI {
    COMPONENT(StatusBarShoppingMallGoodsUI, StatusBarGoodsUI)
protected:
    void Wake() override;

private:
    Ref<TextLabel> _fashionText;
};
