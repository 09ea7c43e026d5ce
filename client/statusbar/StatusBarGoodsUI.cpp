#include "client/statusbar/StatusBarGoodsUI.h"

#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarGoodsUI, _denText, _rubyText, OnClickDen, OnClickRuby)

void StatusBarGoodsUI::RefreshUI() {
    SetDen(0);
    SetRuby(0);
}

void StatusBarGoodsUI::SetDen(int den) {
    _denCount = den;
    _denText->SetText(Format("{0:n0}", den));
}

void StatusBarGoodsUI::SetRuby(int ruby) {
    _rubyCount = ruby;
    _rubyText->SetText(Format("{0:n0}", ruby));
}

void StatusBarGoodsUI::OnClickDen() {}
void StatusBarGoodsUI::OnClickRuby() {}
