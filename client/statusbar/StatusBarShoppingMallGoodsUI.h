#pragma once

#include "client/base/CommonBehaviour.h"

class TextLabel;

// What the player can pay with in the costume mall.
class StatusBarShoppingMallGoodsUI : public CommonBehaviour {
    COMPONENT(StatusBarShoppingMallGoodsUI, CommonBehaviour)
public:
    void RefreshUI();
    void SetDen(int den);
    void SetRuby(int ruby);
    void SetFashion(int fashion);

    void AppearAction() { GetObject().SetActive(true); }
    void DisappearAction() { GetObject().SetActive(false); }

private:
    void OnClickRuby();

    Ref<TextLabel> _denText, _rubyText, _fashionText;
    int _denCount = 0, _rubyCount = 0, _fashionCount = 0;
};
