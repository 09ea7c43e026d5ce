/*
 * Shows the skins a room of the given category can have and keeps the index of the chosen one.
 * EnableUI builds the list, fills one view for each skin and then selects; a click in a view comes
 * back through SelectSkin, which updates the marks on the shown views.
 */
#include "client/rooms/settings/RoomSkinSettingUI.h"

#include "client/data/CSVDataManager.h"
#include "client/data/ItemDefine.h"
#include "client/items/InventoryUtility.h"

DESCRIBE(RoomSkinSettingUI, _roomSkinUI)

static bool IsOffered(const ItemGameRoomSkinCSVData& skin) {
    if (skin.SkinObtainType == SharedDefine_Store::GameRoomSkinObtainType::Default) return true;
    if (skin.SkinObtainType != SharedDefine_Store::GameRoomSkinObtainType::Sale) return false;
    // A skin for sale is offered only while the player owns it and CheckExpireTime accepts it.
    ItemInventoryInfo::Item own = InventoryUtility::MyInventory().GetItem(ObtainType::Item_GameRoom_Skin, skin.Index);
    return own && own->CheckExpireTime();
}

static std::vector<int64_t> GetSkinList(GameCategory category) {
    if (category == GameCategory::LoveParty) return {ItemDefine::LOVE_PARTY_GAMEROOM_SKIN_ITEM.Index};
    if (category == GameCategory::WeddingParty) return {ItemDefine::WEDDING_PARTY_GAMEROOM_SKIN_ITEM.Index};
    std::vector<int64_t> skins;
    for (TableRow<ItemGameRoomSkinCSVData> skin : CSVDataManager::ITEM_GAMEROOM_SKIN)
        if (IsOffered(*skin)) skins.push_back(skin->Index);
    return skins;
}

void RoomSkinSettingUI::EnableUI(bool enable, GameCategory selectGameCategory) {
    GetObject().SetActive(enable);
    if (!enable) return;
    const std::vector<int64_t> skins = GetSkinList(selectGameCategory);
    _skins.SetCount(_roomSkinUI, skins.size());
    for (size_t i = 0; i < skins.size(); ++i) _skins[i].SetRoomSkinUI(skins[i]);
    if (skins.empty()) return;
    // A choice that isn't in this list gives way to its first skin: with 3 and 5 on offer, 7
    // becomes 3, and the 7 is forgotten.
    const bool isOffered = std::ranges::find(skins, _selectSkinIndex) != skins.end();
    SelectSkin(isOffered ? _selectSkinIndex : skins.front());
}

void RoomSkinSettingUI::SelectSkin(int64_t selectSkinIndex) {
    _selectSkinIndex = selectSkinIndex;
    for (const auto& skin : _skins) skin->SetSelectSkinUI(selectSkinIndex);
}
