#pragma once

#include "client/items/ItemInventoryInfo.h"

class Player;

// Made before a screen is opened, it tells the client odd numbers of all that the player owns more than one of: money,
// points, tickets, those of his fam, too. Then it tells the true ones and gives him another skin, without any message
// that the screen could wait for, and finds what still shows the old ones a moment later.
class OldNews {
public:
    OldNews();
    OldNews(const OldNews&) = delete;
    ~OldNews(); // all is as before

    std::vector<std::string> Find(Player& player);

private:
    struct Stack {
        ItemInventoryInfo& bag;
        ItemInventoryInfo::Item item;
        int owned, told;
        void Set(int count) const;
    };
    void FindOldCounts(std::vector<std::string>& found) const;

    std::vector<Stack> _stacks;
};
