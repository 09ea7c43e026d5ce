#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/PopCostumeGachaObtainItem.h"
#include "client/mall/gacha/machine/PopCostumeGachaPointStore.h"
#include "client/net/NetDataManager.h"
#include "tests/playing/Opener.h"

static const Opener pointStore("PopCostumeGachaPointStore", [](Player&, Words& words) {
    PopCostumeGachaPointStore::CreatePopup()->Open(static_cast<int64_t>(words.TakeNumber()));
});
// What a draw from the arcade gives: a thing, a costume and a rare one.
static const Opener doors("PopCostumeGachaObtainItem", [] {
    constexpr auto Type = [](ObtainType type) { return static_cast<uint8_t>(type); };
    NetDataManager::CostumeGachaNetData().SetCostumeGachaMasterTableIndex(
        2, CostumeGachaUtility::CostumeGachaBuyType::Buy2);
    PopCostumeGachaObtainItem::CreatePopup()->Open({{Type(ObtainType::Monetary_Money), 2, 500},
                                                    {Type(ObtainType::Costume), 601, 1},
                                                    {Type(ObtainType::Costume), 621, 1}});
});
