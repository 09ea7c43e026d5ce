/*
 * Keeps the memberships on offer as the servers sent them and tells by the server's clock which
 * can be bought. A lookup takes the first entry of a type, and the active check asks that entry
 * alone.
 */
#include "client/mall/ShoppingMallMembershipNetData.h"

#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"

using Messages::ShoppingMallEventMembership;

// A disabled entry gets both times from 0, so its span is empty whatever dates came with it.
ShoppingMallMembershipNetData::EventMembershipInfo::EventMembershipInfo(const ShoppingMallEventMembership& netData)
    : StartBuyTime(NetworkUtility::ToDateTime(netData.IsEnable ? netData.FrDt : 0)),
      EndBuyTime(NetworkUtility::ToDateTime(netData.IsEnable ? netData.ToDt : 0)),
      _netData(netData) {}

bool ShoppingMallMembershipNetData::EventMembershipInfo::IsEnable() const {
    const DateTime now = NetDataManager::ServerTime();
    // The start belongs to the span, the end doesn't; a quantity of 0 closes the sale even within
    // it.
    return _netData.IsEnable && LimitQty() > 0 && StartBuyTime <= now && now < EndBuyTime;
}

void ShoppingMallMembershipNetData::SetEventMembership(const std::vector<ShoppingMallEventMembership>& list) {
    // Builds a new vector and moves it in, because entries with const times can't be assigned one
    // by one.
    MembershipEventList = {list.begin(), list.end()};
}

const ShoppingMallMembershipNetData::EventMembershipInfo*
ShoppingMallMembershipNetData::GetEventMemebership(ItemShopFuncType membershipType) const {
    auto found = std::ranges::find(MembershipEventList, membershipType, &EventMembershipInfo::BuyItemType);
    return found == MembershipEventList.end() ? nullptr : &*found;
}

bool ShoppingMallMembershipNetData::IsActiveEventMembership(ItemShopFuncType membershipType) const {
    const EventMembershipInfo* membership = GetEventMemebership(membershipType);
    return membership && membership->IsEnable();
}
