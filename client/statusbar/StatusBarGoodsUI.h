#pragma once

#include "client/base/CommonBehaviour.h"

class TextLabel;

// The player's den and rubies. A tap leads to where one gets more.
class StatusBarGoodsUI : public CommonBehaviour {
    COMPONENT(StatusBarGoodsUI, CommonBehaviour)
public:
    void RefreshUI();
    void SetDen(int den);
    void SetRuby(int ruby);

    void AppearAction() { GetObject().SetActive(true); }
    void DisappearAction() { GetObject().SetActive(false); }

private:
    void OnClickDen();
    void OnClickRuby();

    Ref<TextLabel> _denText, _rubyText;
    int _denCount = 0, _rubyCount = 0;
};
