#include "client/shop/PopStore.h"
#include "client/shop/buy/PopStoreGameRoomSkinItemBuy.h"
#include "tests/playing/Opener.h"

// At its first tab, or at the one that follows: `open PopStore Goods 2`.
static const Opener shop("PopStore", [](Player&, Words& words) {
    auto category = PopStore::StoreCategory::Package;
    if (!words.IsEmpty()) category = ParseEnum<PopStore::StoreCategory>(words.Take()).value();
    PopStore::CreatePopupAndOpenStore(category, words.IsEmpty() ? 0 : static_cast<int>(words.TakeNumber()));
});

// A row of the store's rooms: `open PopStoreGameRoomSkinItemBuy 2`.
static const Opener roomSkin("PopStoreGameRoomSkinItemBuy", [](Player&, Words& words) {
    PopStoreGameRoomSkinItemBuy::CreatePopup()->Open(static_cast<int>(words.TakeNumber()));
});
