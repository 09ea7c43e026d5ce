#include "client/statusbar/StatusBarGoodsUI.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarGoodsUI, _denText, _rubyText, OnClickDen, OnClickRuby)

void StatusBarGoodsUI::RefreshUI() {
    SetDen(NetDataManager::PlayerData().Den());
    SetRuby(NetDataManager::PlayerData().Ruby());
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
