/*
 * Writes both balances from the player data into their labels when RefreshUI is called, and opens
 * the store's goods category on the tab that belongs to the tapped one.
 */
#include "client/statusbar/StatusBarGoodsUI.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/PopStore.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarGoodsUI, _denText, _rubyText, OnClickDen, OnClickRuby)

void StatusBarGoodsUI::RefreshUI() {
    _denText->SetText(Format("{0:n0}", NetDataManager::PlayerData().Den()));
    _rubyText->SetText(Format("{0:n0}", NetDataManager::PlayerData().Ruby()));
}

static void OpenStore(GoodsStore_TabGroup::TabType tab) {
    // Without a popup the tap does nothing.
    if (Ref<PopStore> popup = PopStore::CreatePopup()) popup->Open(PopStore::StoreCategory::Goods, tab);
}
void StatusBarGoodsUI::OnClickDen() { OpenStore(GoodsStore_TabGroup::Gold); }
void StatusBarGoodsUI::OnClickRuby() { OpenStore(GoodsStore_TabGroup::Ruby); }
