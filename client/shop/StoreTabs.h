#pragma once

#include <cstdint>

// The tabs of the shop's categories. Those of the daily packages are made of the packages on offer.
namespace PackageStore_TabGroup {
enum TabType : int { Recommend, Event, Starter, Relay };
}
namespace GoodsStore_TabGroup {
enum TabType : int { Ruby, Gold, Gift };
}
namespace ItemStore_TabGroup {
enum TabType : int { Normal, Condition, Buff, Ticket };
}
namespace StarCoinStore_TabGroup {
enum TabType : int { Condition, TrainingMaterial };
}
