#pragma once

#include "protocol/Avatar.h"

// The collection book. It outlasts a new login.
struct CollectionNetData {
    std::vector<Messages::CollectionBase> CompleteCollectionList;
    std::vector<Messages::CollectionInfo> CollectionList; // in progress
    int64_t CurrentRegistIndex = 0;                       // the one that was completed last
};
