#pragma once

#include "client/items/OwnObtainItemInfo.h"

// What somebody owns, in stacks. Money and points are stacks, too. Its lists keep the order in which things came.
class ItemInventoryInfo {
public:
    using Item = Shared<OwnObtainItemInfo>;

    // A count or a balance is always the new total; below 1 there is no such stack any more.
    void UpdateItem_NetData(const Messages::ItemInfo& serverItemInfo);
    void UpdateItem(const OwnObtainItemInfo& itemInfo);
    void SetValue(MonetaryType monetaryType, int value);
    void SetValue(MonetaryPointType pointType, int value);
    void AddValue(MonetaryType monetaryType, int addValue);
    void AddValue(MonetaryPointType pointType, int addValue);

    void RemoveItem(ObtainType obtainType, int64_t itemId, std::string_view uniqueKey);
    void RemoveItemList(ObtainType obtainType, int64_t itemId);
    void RemoveItemList(ObtainType obtainType);
    void Clear(std::initializer_list<ObtainType> ignoreType); // all other kinds
    void ClearAll() { Clear({}); }

    // The first stack of an item, or the one with that key. Expired ones, too; none when there is none.
    Item GetItem(ObtainType obtainType, int64_t itemId) const;
    Item GetItem(ObtainType obtainType, int64_t itemId, std::string_view uniqueKey) const;
    std::vector<Item> GetItemList(ObtainType obtainType, int64_t itemId) const;
    std::vector<Item> GetItemList_ObtainType(ObtainType obtainType) const;
    std::vector<Item> ItemList() const; // kind by kind
    int64_t GetItemTotalQty(ObtainType obtainType, int64_t itemId) const;
    int64_t GetItemTotalQty(const ObtainTableUtility::ItemRow& tableData) const; // 0 for none
    bool ContainsItem(ObtainType obtainType, int64_t itemId) const;
    bool HasForGood(ObtainType obtainType, int64_t itemId) const; // without an end
    int GetValue(MonetaryType monetaryType) const;
    int GetValue(MonetaryPointType pointType) const;

    // What kinds of items have in classes of their own: GetItem_Custom<OwnCostumeInfo>(ObtainType::Costume, index)
    template <class T> Shared<T> GetItem_Custom(ObtainType obtainType, int64_t itemId) const {
        return std::dynamic_pointer_cast<T>(GetItem(obtainType, itemId));
    }
    template <class T> std::vector<Shared<T>> GetItemList_Custom(ObtainType obtainType) const {
        std::vector<Shared<T>> found;
        for (const Item& item : GetItemList_ObtainType(obtainType))
            if (Shared<T> custom = std::dynamic_pointer_cast<T>(item)) found.push_back(std::move(custom));
        return found;
    }

    // By what an item does. The list has the usable stacks of every such item, the others look at the first row only.
    Item GetItem_GlobalFunc(ItemGlobalFuncType type) const;
    bool ContainsItem_GlobalFunc(ItemGlobalFuncType type) const;
    int64_t GetItemTotalQty_GlobalFunc(ItemGlobalFuncType type) const;
    std::vector<Item> GetItemList_GlobalFunc(ItemGlobalFuncType type) const;

private:
    // Screens ask for thousands of costumes whether they are owned.
    struct Group {
        std::vector<Item> Items;                               // in the order in which they came
        std::unordered_map<int64_t, std::vector<Item>> Stacks; // of each item
    };
    const Group& Find(ObtainType obtainType) const; // an empty one for what he has none of
    const std::vector<Item>& Stacks(ObtainType obtainType, int64_t itemId) const;
    Item FindOrAdd(ObtainType obtainType, int64_t itemId, const std::string& uniqueKey);
    template <class F> void RemoveStacks(ObtainType obtainType, int64_t itemId, F isWanted);

    std::map<ObtainType, Group> _itemGroupList;
};
