#include "client/statusbar/StatusBarShoppingMallGoodsUI.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarShoppingMallGoodsUI, _denText, _rubyText, _fashionText, OnClickRuby)

void StatusBarShoppingMallGoodsUI::RefreshUI() {
    SetDen(NetDataManager::PlayerData().Den());
    SetRuby(NetDataManager::PlayerData().Ruby());
    SetFashion(0);
}

void StatusBarShoppingMallGoodsUI::SetDen(int den) {
    _denCount = den;
    _denText->SetText(Format("{0:n0}", den));
}

void StatusBarShoppingMallGoodsUI::SetRuby(int ruby) {
    _rubyCount = ruby;
    _rubyText->SetText(Format("{0:n0}", ruby));
}

void StatusBarShoppingMallGoodsUI::SetFashion(int fashion) {
    _fashionCount = fashion;
    _fashionText->SetText(Format("{0:n0}", fashion));
}

void StatusBarShoppingMallGoodsUI::OnClickRuby() {}
