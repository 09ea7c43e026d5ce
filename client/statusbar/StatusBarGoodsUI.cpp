#include "client/statusbar/StatusBarGoodsUI.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarGoodsUI, _denText, _rubyText, OnClickDen, OnClickRuby)

void StatusBarGoodsUI::RefreshUI() {
    _denText->SetText(Format("{0:n0}", NetDataManager::PlayerData().Den()));
    _rubyText->SetText(Format("{0:n0}", NetDataManager::PlayerData().Ruby()));
}
