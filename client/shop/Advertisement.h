#pragma once

#include "engine/core/Action.h"
#include "engine/task/Task.h"
#include "protocol/Enums.h"

class TextLabel;

// Products that a player gets for watching a video advert:
//
//     Advertisement::Buy({.Type = StoreProductType::Ruby, .TableIndex = row->Index, .AdCoolTime_Min =
//     row->AdCoolTime_Min});
//
// Afterwards he has to wait before he can have the same one again.
namespace Advertisement {

struct Product {
    SharedDefine_Store::StoreProductType Type{};
    int TableIndex = 0;
    int AdCoolTime_Min = 0;       // how long he waits, unless the servers name a time
    bool IsServerLimited = false; // all players together have a stock of it
};

// Does nothing while he has to wait, and tells him when there are no adverts. It goes on when its screen closes; other
// screens hear of the purchase as of any other.
void Buy(const Product& product);
// The part after the advert: whether he has got the product.
Task<bool> DoAdReward(Product product);

// The words of the button: to watch an advert, or how long until then, counted down. `onEnd` is called when he needn't
// wait any longer. False when he needn't now.
bool ShowCoolTime(TextLabel& label, const Product& product, Action<void()> onEnd);

} // namespace Advertisement
