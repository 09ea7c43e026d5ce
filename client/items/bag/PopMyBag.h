#pragma once

#include "client/items/InventoryManager.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class MyBag_ItemScrollController;
class MyBag_SelectItemPanel;
class MyBag_TabUIList;
class TextLabel;

// The bag, or the storage of the fam: its items by tabs, and the one that is selected with all that can be done to it.
class PopMyBag : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(PopMyBag, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(INVENTORY_MINOR::UseBuffItem, INVENTORY_MINOR::UseEventBox, INVENTORY_MINOR::UseApRecoveryItem,
                    INVENTORY_MINOR::UseLevelResetItem, INVENTORY_MINOR::CostumeDecoPieceCombine,
                    INVENTORY_MINOR::MaterialCombine, INVENTORY_MINOR::UseVipPointItem, AVATAR_MINOR::ChangeNick,
                    AVATAR_MINOR::ChangeSkinColor, SHOPPINGMALL_MINOR::UseMembership)
public:
    using Item = Shared<OwnObtainItemInfo>;

    static Ref<PopMyBag> CreatePopup();
    void Open(ItemInventoryType openType);
    void SetTab(ItemTabType tab);
    void SelectItem(const Item& item);
    void Use(const Item& item, int count);                   // one after the other
    void PacketResultCallback(PacketHeader, int) override {} // it follows the player; only a loss closes it

protected:
    void OnPlayerChanged(const PlayerChanges&) override { RefreshUI(); }

private:
    void RefreshUI(); // what is selected stays so while it is there
    Task<> LoadFamStorage();
    std::vector<ItemTabType> TabList() const;
    std::vector<Item> GetItemList_Type(ItemTabType tab) const;
    std::vector<Item> GetItemList_All() const;

    Ref<SceneObject> _popWindowObject;
    Ref<TextLabel> _titleText;
    Ref<MyBag_TabUIList> _tabUIListGroup;
    Ref<SceneObject> _emptyGroup, _itemScrollGroup;
    Ref<MyBag_ItemScrollController> _itemScrollController;
    Ref<MyBag_SelectItemPanel> _selectItemPanel;
    ItemInventoryType _openType{};
    ItemTabType _curTab = ItemTabType::All;
    Item _curSelectItem;
    TaskHandle _using;
};
