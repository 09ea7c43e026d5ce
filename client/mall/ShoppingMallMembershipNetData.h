#pragma once

#include "protocol/ShoppingMall.h"

// The memberships that the costume mall sells.
struct ShoppingMallMembershipNetData {
    std::vector<Messages::ShoppingMallEventMembership> MembershipEventList;

    void Clear() { *this = {}; }
};
