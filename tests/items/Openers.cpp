#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"
#include "client/items/boxes/PopEventBoxInfo.h"
#include "client/items/boxes/PopEventBoxSelect.h"
#include "client/items/combine/PopCombineGlobalMaterial.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "tests/playing/Opener.h"

// As many things as are wanted, of several kinds.
static std::vector<Messages::GiftItemInfo> SomeGifts(int count) {
    std::vector<Messages::GiftItemInfo> gifts;
    auto add = [&](const auto& table, int qty, int period) {
        for (auto row : table)
            if (std::ssize(gifts) < count && gifts.size() % 7 != 6)
                gifts.push_back({static_cast<uint8_t>(row->ObtainType), row->Index, qty, period});
    };
    while (std::ssize(gifts) < count) {
        add(CSVDataManager::MONETARY_MONEY, 1500, 0);
        add(CSVDataManager::ITEM_EVENTBOX, 1, 0);
        add(CSVDataManager::COSTUME, 1, 4320);
        add(CSVDataManager::ITEM_GLOBAL_MATERIAL, 12, 0);
        gifts.push_back({static_cast<uint8_t>(ObtainType::Monetary_Money), 1, 20, 0});
    }
    return gifts;
}

static const Opener obtained("PopObtainItem", [](Player&, Words& words) {
    PopObtainItem::CreatePopup()->Open(SomeGifts(static_cast<int>(words.TakeNumber())), PopObtainInfoType::Event);
});
static const Opener odds("PopObtainProbInfo", [](Player&, Words& words) {
    ObtainProbUtility::OpenEventBox(*CSVDataManager::ITEM_EVENTBOX.First(
        [index = words.TakeNumber()](const ItemEventBoxCSVData& box) { return box.Index == index; }));
});
static const Opener boxInfo("PopEventBoxInfo", [](Player&, Words& words) {
    PopEventBoxInfo::CreatePopup()->Open(static_cast<int64_t>(words.TakeNumber()), ObtainType::Item_Event_Box);
});
static const Opener boxSelect("PopEventBoxSelect", [](Player&, Words& words) {
    PopEventBoxSelect::CreatePopup()->Open(InventoryUtility::MyInventory().GetItem(
        ObtainType::Item_Event_Box, static_cast<int64_t>(words.TakeNumber())));
});
static const Opener combine("PopCombineGlobalMaterial", [](Player&, Words& words) {
    PopCombineGlobalMaterial::CreatePopup()->Open(InventoryUtility::MyInventory().GetItem(
        ObtainType::Item_Global_Material, static_cast<int64_t>(words.TakeNumber())));
});
