/*
 * Adds an amount of fashion to the goods, set to zero on waking.
 */
#include "client/statusbar/StatusBarShoppingMallGoodsUI.h"

#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarShoppingMallGoodsUI, _fashionText)

void StatusBarShoppingMallGoodsUI::Wake() {
    StatusBarGoodsUI::Wake();
    _fashionText->SetText("0");
}
