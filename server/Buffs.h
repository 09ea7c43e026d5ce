#pragma once

#include "server/Caller.h"

struct ItemGlobalBuffCSVData;

// A user's timed buffs.
class Buffs {
public:
    explicit Buffs(Caller owner) : _owner(std::move(owner)) {}

    // One of the same kind ends; the very same one lasts longer.
    Messages::UserBuff Add(const ItemGlobalBuffCSVData& item);
    std::vector<Messages::UserBuff> List(); // those that are running
    bool IsConditionFree();

private:
    Caller _owner;
};
