#pragma once

#include "server/Caller.h"

struct ItemGlobalBuffCSVData;
enum class ItemGlobalBuffType : uint8_t;

// A user's timed buffs.
class Buffs {
public:
    explicit Buffs(Caller owner) : _owner(std::move(owner)) {}

    // One of the same kind ends; the very same one lasts longer.
    Messages::UserBuff Add(const ItemGlobalBuffCSVData& item);
    std::vector<Messages::UserBuff> List(); // those that are running, also the hot time of every evening
    int PercentOf(ItemGlobalBuffType kind); // by how much they raise it together
    bool IsConditionFree();

private:
    std::vector<Messages::UserBuff>& Running(); // of items that he has used
    bool Is(const Messages::UserBuff& buff, ItemGlobalBuffType kind);
    Caller _owner;
};
