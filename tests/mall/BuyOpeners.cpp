#include "client/avatar/CostumeUtility.h"
#include "client/mall/buy/PopCostumeBuy.h"
#include "client/mall/buy/PopCostumeBuyCart.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/playing/Opener.h"

static const Opener buy("PopCostumeBuy", [](Player&, Words& words) {
    PopCostumeBuy::CreatePopup()->Open(CostumeUtility::GetCostumeTableData(words.TakeNumber()));
});

// With an outfit of these costumes.
static const Opener cart("PopCostumeBuyCart", [](Player&, Words& words) {
    EquipAvatarInfo outfit(NetDataManager::PlayerData().Gender);
    while (!words.IsEmpty()) outfit.EquipCostume(words.TakeNumber());
    PopCostumeBuyCart::CreatePopup()->Open(outfit, PopCostumeBuyCart::SubTabType::EquipCostumeTab);
});
