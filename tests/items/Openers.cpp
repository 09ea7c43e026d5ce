/*
 * Lets a player script open item windows by name, filled with enough data to look at. Each Opener
 * ties a name to a function that takes its arguments from the remaining words in order and then
 * opens the window. Some read the player's bag, others make up gifts, event entries or slot states
 * on the spot. SomeGifts serves both the obtain popup and the slot list.
 */
#include "client/data/CSVDataManager.h"
#include "client/events/EventNetData.h"
#include "client/items/InventoryUtility.h"
#include "client/items/boxes/PopEventBoxInfo.h"
#include "client/items/boxes/PopEventBoxSelect.h"
#include "client/items/combine/PopCombineGlobalMaterial.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/NetDataManager.h"
#include "engine/scene/ObjectTemplate.h"
#include "tests/playing/Opener.h"

// As many things as are wanted, of several kinds.
static std::vector<Messages::GiftItemInfo> SomeGifts(int count) {
    std::vector<Messages::GiftItemInfo> gifts;
    // Takes rows of one table until count is reached or a group of seven lacks just its last
    // entry; that place goes to the money pushed after the tables. With 14 wanted and six rows or
    // more in the tables, 6 + 1 + 6 + 1 come out.
    auto add = [&](const auto& table, int qty, int period) {
        for (auto row : table)
            if (std::ssize(gifts) < count && gifts.size() % 7 != 6)
                gifts.push_back({row->ObtainType, row->Index, qty, period});
    };
    // Starts over with the same tables when they hold too few rows; the push in each round makes
    // the loop end even with empty tables.
    while (std::ssize(gifts) < count) {
        add(CSVDataManager::MONETARY_MONEY, 1500, 0);
        add(CSVDataManager::ITEM_EVENTBOX, 1, 0);
        add(CSVDataManager::COSTUME, 1, 4320);
        add(CSVDataManager::ITEM_GLOBAL_MATERIAL, 12, 0);
        gifts.push_back({ObtainType::Monetary_Money, 1, 20, 0});
    }
    return gifts;
}

static const Opener obtained("PopObtainItem", [](Player&, Words& words) {
    PopObtainItem::CreatePopup()->Open(SomeGifts(static_cast<int>(words.TakeNumber())), PopObtainInfoType::Event);
});
// Of a "box", a "gacha", the "present" gacha, or the "den", "rock" or "roulette" of an event, with its number.
static const Opener odds("PopObtainProbInfo", [](Player&, Words& words) {
    const std::string draw = words.Take();
    // The kind has to be taken before the number, as each take uses up a word; a missing number
    // counts as 0.
    const int index = words.IsEmpty() ? 0 : static_cast<int>(words.TakeNumber());
    EventNetData& events = NetDataManager::EventData();
    if (draw == "gacha") return ObtainProbUtility::OpenCostumeGacha(index);
    if (draw == "present") return ObtainProbUtility::OpenPresentGacha();
    // The row is dereferenced at once, so the index must exist in the event box table.
    if (draw == "box")
        return ObtainProbUtility::OpenEventBox(
            *ObtainTableUtility::GetObtainItemTableData<ItemEventBoxCSVData>(ObtainType::Item_Event_Box, index));
    // The entries are written for whichever draw of an event is asked, replacing those of that
    // number, so the window finds one even if the server has sent none.
    events.EventDenGacha[index] = {};
    events.EventRockScissorPaperDic[index] = {.ObtainType = ObtainType::Monetary_Money, .ObtainItemId = 2};
    events.EventRouletteDic[index] = {};
    if (draw == "den") ObtainProbUtility::OpenEventDenGacha(index);
    if (draw == "rock") ObtainProbUtility::OpenEventRockScissorPaper(index);
    if (draw == "roulette") ObtainProbUtility::OpenEventRoulette(index);
});
static const Opener boxInfo("PopEventBoxInfo", [](Player&, Words& words) {
    PopEventBoxInfo::CreatePopup()->Open(static_cast<int64_t>(words.TakeNumber()), ObtainType::Item_Event_Box);
});
static const Opener boxSelect("PopEventBoxSelect", [](Player&, Words& words) {
    // Needs the item from the player's own bag, whereas the info popup above gets along with index
    // and kind.
    PopEventBoxSelect::CreatePopup()->Open(
        InventoryUtility::MyInventory().GetItem(ObtainType::Item_Event_Box, static_cast<int64_t>(words.TakeNumber())));
});
static const Opener combine("PopCombineGlobalMaterial", [](Player&, Words& words) {
    PopCombineGlobalMaterial::CreatePopup()->Open(InventoryUtility::MyInventory().GetItem(
        ObtainType::Item_Global_Material, static_cast<int64_t>(words.TakeNumber())));
});

// Slots in every state, small and large.
static void FillSlots(const std::vector<Ref<BaseItemSlotUI>>& slots) {
    using enum ObtainType;
    auto row = [](ObtainType type, int64_t index) { return ObtainTableUtility::GetObtainItemTableData(type, index); };
    // Makes an item outside the bag that ends some days from the server's now; a negative number
    // makes one that has already expired.
    auto owned = [](ObtainType type, int64_t index, double days) {
        auto item = OwnObtainItemInfo::Create(type, index);
        item->isInfinity = false;
        item->expireTime = NetDataManager::ServerTime().AddDays(days);
        return item;
    };
    // One entry dresses one slot, in this order. The entries hold row and owned by reference, so
    // they must run before this function returns.
    const std::vector<std::function<void(BaseItemSlotUI&)>> states{
        [&](BaseItemSlotUI& slot) { slot.SetItemData(row(Costume, 113), /*useOptionIconBtn=*/true, 4); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData_Own(owned(Costume, 107, -1)); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData(ObtainItemInfo(Costume, 109, 1, 43200), true); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData(ObtainItemInfo(Item_Event_Box, 1, 1'250'000), true); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData(row(Costume, 999)); },
        [&](BaseItemSlotUI& slot) {
            slot.SetItemData(row(Monetary_Money, 2));
            slot.SetObtainQtyText(ItemQtyViewType::Qty, 0, 0, /*isInfinity=*/false, /*useColor=*/true);
            slot.SetActiveSelectIcon(true);
        },
        [&](BaseItemSlotUI& slot) { slot.SetItemData_Own(owned(Costume, 301, 3)); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData(row(Item_GameRoom_Skin, 1)); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData(row(Item_GameRoom_Skin, 2)); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData_OnlySlotBg(row(Costume, 113)); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData(ObtainItemInfo(Item_Fam_Event_Box, 1, 1)); },
        [&](BaseItemSlotUI& slot) { slot.SetItemData(ObtainItemInfo(Couple_Costume, 1, 1, 1440)); },
        [&](BaseItemSlotUI& slot) {
            slot.SetItemData(row(Costume, 105));
            slot.SetObtainQtyText_Own();
        }};
    // Stops at the shorter list, so a layout with fewer slots shows the first states and spare
    // slots keep their template look.
    for (size_t i = 0; i < std::min(slots.size(), states.size()); ++i) states[i](*slots[i]);
}
static const Opener slots("ItemSlots", [] {
    SceneObject& screen = Instantiate(*ObjectTemplate::Load("Popup/ItemSlots"));
    // Both groups begin with the first state, so the same state can be compared in either size.
    for (const char* group : {"Small", "Large"})
        FillSlots(screen.Find("Rect/" + std::string(group))->GetComponentsInChildren<BaseItemSlotUI>());
    screen.GetComponentInChildren<ObtainItemListUI>()->SetItemList(ObtainItemInfo::ListOf(SomeGifts(14)));
});
