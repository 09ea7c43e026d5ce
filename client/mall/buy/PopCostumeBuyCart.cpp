#include "client/mall/buy/PopCostumeBuyCart.h"

DESCRIBE(PopCostumeBuyCart)
DESCRIBE_ENUM(PopCostumeBuyCart::SubTabType, None, CartTab, EquipCostumeTab, CollectionTab)

void PopCostumeBuyCart::Open(const EquipAvatarInfo&, SubTabType, std::vector<int64_t>) { OpenPop(); }
void PopCostumeBuyCart::Open(const EquipCoupleAvatarInfo&, SubTabType, std::vector<int64_t>) { OpenPop(); }

void PopCostumeBuyCart::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) ClosePop();
}
