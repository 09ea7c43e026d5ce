/*
 * Picks, searches and orders the costumes that the mall lists, and tells which tabs have a sale. A
 * list goes through three steps: GetStoreCostumeList picks by shop, tab and gender, FindItemList
 * drops what the search doesn't match, and UpdateSortList orders the rest. Nothing is kept here
 * between calls. The tab enums are turned into shops and slots by their numbers, so the order of
 * their values matters.
 */
#include "client/mall/store/ShoppingMallStoreUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/StringFilterUtility.h"
#include "client/mall/ShoppingMallProductUtility.h"

using ShoppingMallUtility::BadgeType;
using ShoppingMallUtility::EventCostumeSaleTargetType;
using Sort = ShoppingMallUtility::CostumeSortType;

namespace ShoppingMallStoreUtility {

DESCRIBE_ENUM(CategoryTabType, None, Normal, Department, Luxury, All)
DESCRIBE_ENUM(CostumeTabType, None, New, Hot, Best, Hair, Jacket, Pants, Shoes, Face, Hand, Bag, HairAcc, FaceAcc,
              Necklace, Earring, Set, Emoticon, Motion)

CostumeShopType ConvertToShopType(CategoryTabType category) {
    // Shops are matched by number, so Department, 2 here, must be 2 there too. All, 4, becomes
    // None, which GetStoreCostumeList takes as no limit.
    return category == CategoryTabType::All ? CostumeShopType::None : static_cast<CostumeShopType>(category);
}

CostumeSlotType ConvertToCostumeSlotType(CostumeTabType tab) {
    if (tab < CostumeTabType::Hair) return CostumeSlotType::None;
    // The slots follow the badges: Hair is 4 - 3 = 1 and Motion 17 - 3 = 14. A value put in on one
    // side only would shift the slots behind it.
    return static_cast<CostumeSlotType>(static_cast<int>(tab) - static_cast<int>(CostumeTabType::Best));
}

// ---- What is listed

static bool IsBadgeOfTab(BadgeType badge, CostumeTabType tab) {
    switch (tab) {
    case CostumeTabType::New: return badge == BadgeType::new1 || badge == BadgeType::new2;
    case CostumeTabType::Hot: return badge == BadgeType::hot;
    case CostumeTabType::Best: return badge == BadgeType::best;
    // Also for None, whose list therefore stays empty.
    default: return false;
    }
}

ShoppingMallStoreScrollItemInfo MakeItem(const TableRow<CostumeCSVData>& costume, BadgeType badge,
                                         const Customer& customer) {
    // The price is that of the first period for the badge that Prices() knows, not for the badge
    // passed in, and there has to be at least one period.
    const MallPrices& prices = ShoppingMallProductUtility::Prices();
    return {.costumeTableData = costume,
            .badge = badge,
            .isMyGender = customer.IsPlayersGender,
            .isSelect = customer.Outfit.ContainsCostume(costume->Index),
            .sale = ShoppingMallProductUtility::GetSaleValue(*costume),
            .priceValue = prices.PriceOf(*costume, MallPrices::PeriodsFor(prices.BadgeOf(costume->Index)).front())};
}

ItemList GetStoreCostumeList(CategoryTabType category, CostumeTabType tab, const Customer& customer) {
    const CostumeShopType shop = ConvertToShopType(category);
    auto isListed = [&](const CostumeCSVData& costume) {
        return costume.IsStoreView() && costume.IsValidGender(customer.Gender) &&
               (shop == CostumeShopType::None || costume.CostumeGrade == shop);
    };
    ItemList list;
    const CostumeSlotType slot = ConvertToCostumeSlotType(tab);
    if (slot == CostumeSlotType::None) {
        // A badge tab reads the badge table and adds one item for each matching row; a row without
        // a costume is passed over before it is read.
        for (TableRow<CostumeStoreBadgeCSVData> row : CSVDataManager::COSTUMESTORE_BADGE)
            if (IsBadgeOfTab(row->BadgeType, tab) && row->CostumeTableData && isListed(*row->CostumeTableData))
                list.push_back(MakeItem(row->CostumeTableData, row->BadgeType, customer));
    } else {
        for (const TableRow<CostumeCSVData>& costume : CSVDataManager::COSTUME.Where(
                 [&](const CostumeCSVData& row) { return row.CostumeSlot == slot && isListed(row); }))
            list.push_back(MakeItem(costume, ShoppingMallProductUtility::GetCostumeBadge(costume->Index), customer));
    }
    return list;
}

// ---- Search and order

ItemList FindItemList(ItemList source, const std::string& findMsg) {
    // Names are compared without blanks, so the search text must have none either: "Blue Coat"
    // becomes "BlueCoat", which "eCo" matches and "e Co" doesn't.
    if (!findMsg.empty())
        std::erase_if(source, [&](const ShoppingMallStoreScrollItemInfo& item) {
            return StringFilterUtility::WithoutBlanks(item.costumeTableData->ItemName()).find(findMsg) ==
                   std::string::npos;
        });
    return source;
}

// What is paid with the wanted money comes first, by its price.
static std::pair<bool, int> PriceKey(Sort sortType, const ShoppingMallStoreScrollItemInfo& item) {
    // The same key for all, which leaves the choice to the later fields of OrderKey.
    if (sortType == Sort::None || sortType == Sort::Normal) return {};
    const bool isForRuby = sortType == Sort::Ruby_High || sortType == Sort::Ruby_Low;
    const bool isAscending = sortType == Sort::Ruby_Low || sortType == Sort::Den_Low;
    // False sorts before true. For Ruby_High, 300 and 500 in rubies and 900 in other money give
    // (false, -300), (false, -500) and (true, -900), so the order is 500, 300, 900.
    return {item.costumeTableData->PriceType != (isForRuby ? MonetaryType::Ruby : MonetaryType::Den),
            isAscending ? item.priceValue : -item.priceValue};
}

// Otherwise what is on sale, then what has a badge, and the finest of each.
static auto OrderKey(Sort sortType, const ShoppingMallStoreScrollItemInfo& item) {
    const CostumeCSVData& costume = *item.costumeTableData;
    const CostumeSlotType slot = costume.CostumeSlot;
    // Smaller comes first, so a minus puts the larger in front: a sale of 30 is -30 and beats -10.
    // With equal sale, badge and grade, the slots up to Shoes lead, then Set, then the others.
    return std::tuple(PriceKey(sortType, item), -item.sale, item.badge == BadgeType::None, item.badge,
                      -static_cast<int>(costume.CostumeGrade), slot > CostumeSlotType::Shoes,
                      slot != CostumeSlotType::Set, slot, costume.PriceType, -item.priceValue, -costume.Index);
}

ItemList UpdateSortList(Sort sortType, const ItemList& source) {
    using Key = decltype(OrderKey(sortType, source.front()));
    std::vector<std::pair<Key, size_t>> order; // each key is made once; equals keep their places
    order.reserve(source.size());
    // The place is the size before the pair is added: 0, 1, 2 and so on.
    for (const auto& item : source) order.emplace_back(OrderKey(sortType, item), order.size());
    std::ranges::sort(order);
    ItemList sorted;
    sorted.reserve(source.size());
    for (const auto& [key, place] : order) sorted.push_back(source[place]);
    return sorted;
}

const char* GetEmptyView_Text(CategoryTabType category, CostumeTabType tab) {
    using enum CostumeTabType;
    const bool isJewel = tab == Necklace || tab == Earring;
    // A range over the enum: Hand, 9, to Earring, 14, is in it; Face, 8, isn't.
    if (category == CategoryTabType::Normal && tab >= Hand && tab <= Earring) return "msg_roadshop_none";
    if (category == CategoryTabType::Department && isJewel) return "msg_department_none";
    return "msg_shoppingmall_none";
}

// ---- Sales

bool HasSale(CategoryTabType category) {
    if (category == CategoryTabType::None) return false;
    if (category == CategoryTabType::All)
        return ShoppingMallProductUtility::CheckSaleEvent_Store(/*newSalePass=*/false);
    return ShoppingMallProductUtility::CheckSaleEvent_Store(ConvertToShopType(category));
}

bool HasSale(CategoryTabType category, CostumeTabType tab) {
    using Target = EventCostumeSaleTargetType;
    auto hasSale = [category](Target target) {
        return category == CategoryTabType::All
                   ? ShoppingMallProductUtility::CheckSaleEvent_Target(target)
                   : ShoppingMallProductUtility::CheckSaleEvent_Target(ConvertToShopType(category), target);
    };
    switch (tab) {
    case CostumeTabType::None: return false;
    case CostumeTabType::New: return hasSale(Target::New1) || hasSale(Target::New2);
    case CostumeTabType::Hot: return hasSale(Target::Hot);
    case CostumeTabType::Best: return hasSale(Target::Best);
    // A slot tab asks for the slot's own target, without a badge.
    default: return hasSale(MallPrices::TargetOf(ConvertToCostumeSlotType(tab), BadgeType::None));
    }
}

} // namespace ShoppingMallStoreUtility
