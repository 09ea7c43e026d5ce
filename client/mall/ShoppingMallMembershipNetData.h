/*
 * Holds the memberships on offer, with their buying times already turned into DateTime and the
 * other values read from the kept message. SetEventMembership fills the list, and the two lookups
 * then search it by BuyItemType.
 */
#pragma once

#include "client/data/tables/ShoppingMallTables.h"
#include "protocol/ShoppingMall.h"

// The memberships that the costume mall sells.
struct ShoppingMallMembershipNetData {
    class EventMembershipInfo {
    public:
        explicit EventMembershipInfo(const Messages::ShoppingMallEventMembership& netData);
        // Const, so an entry can be copied but not assigned; a change means building a new one.
        const DateTime StartBuyTime, EndBuyTime;

        bool IsEnable() const; // it can be bought now
        int LimitQty() const { return _netData.LimitQty; }
        int64_t MembershipScheduleId() const { return _netData.MembershipScheduleId; }
        ItemShopFuncType BuyItemType() const { return static_cast<ItemShopFuncType>(_netData.ItemShopFuncType); }
        MonetaryType PriceType() const { return _netData.PriceType; }
        int Price() const { return _netData.Price; }

    private:
        Messages::ShoppingMallEventMembership _netData;
    };
    std::vector<EventMembershipInfo> MembershipEventList; // in the servers' order

    void Clear() { MembershipEventList.clear(); }
    void SetEventMembership(const std::vector<Messages::ShoppingMallEventMembership>& list);
    // Points into MembershipEventList, so the result mustn't be kept past the next
    // SetEventMembership or Clear.
    const EventMembershipInfo* GetEventMemebership(ItemShopFuncType membershipType) const; // may be none
    bool IsActiveEventMembership(ItemShopFuncType membershipType) const;
};
