/*
 * Pair the names of four popups with lambdas that create and open them. What their Open needs
 * comes from the words passed in, from the player's data or from both.
 */
#include "client/avatar/wardrobe/decorations/PopCostumeDecoChange.h"
#include "client/avatar/wardrobe/decorations/PopCostumeDecoPiece.h"
#include "client/avatar/wardrobe/decorations/PopCostumeDecoPreview.h"
#include "client/avatar/wardrobe/outfits/PopMyCoordi.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/playing/Opener.h"

static const Opener decorations("PopCostumeDecoChange", [](Player&, Words& words) {
    // The outfit is the one worn at the moment of the call.
    PopCostumeDecoChange::CreatePopup()->Open(NetDataManager::PlayerData().EquipAvatar, words.TakeNumber());
});
static const Opener preview("PopCostumeDecoPreview", [](Player&, Words& words) {
    PopCostumeDecoPreview::CreatePopup()->Open(words.TakeNumber());
});
static const Opener pieces("PopCostumeDecoPiece", [](Player&, Words& words) {
    const UserInventory& bag = NetDataManager::PlayerData().ItemInventoryInfo();
    // This popup wants an item rather than a number, so the number is looked up among the
    // decoration pieces in the player's bag.
    PopCostumeDecoPiece::CreatePopup()->Open(bag.GetItem(ObtainType::Item_Costume_DecoPiece, words.TakeNumber()));
});
static const Opener outfits("PopMyCoordi",
                            [] { PopMyCoordi::CreatePopup()->Open(NetDataManager::PlayerData().EquipAvatar); });
