#pragma once

#include "client/base/CommonBehaviour.h"

class TextLabel;

// The player's den and rubies. A tap leads to where one gets more.
class StatusBarGoodsUI : public CommonBehaviour {
    COMPONENT(StatusBarGoodsUI, CommonBehaviour)
public:
    void RefreshUI();

    void AppearAction() { GetObject().SetActive(true); }
    void DisappearAction() { GetObject().SetActive(false); }

private:
    void OnClickDen();
    void OnClickRuby();

    Ref<TextLabel> _denText, _rubyText;
};
